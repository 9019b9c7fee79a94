import { useState } from 'react';
import { View } from 'react-native';

import { CommentsPanel } from '@/ui/components/comments/CommentsPanel';
import { CommentToggleButton } from '@/ui/components/comments/CommentToggleButton';
import { HtmlText } from '@/ui/components/content/HtmlText';

import { Example } from './Example';

const page = `
<h2>Required documents</h2>
<p>Please bring the <b>title deed</b> or the <i>krooki</i>; see
<a href="https://example.com/documents">the full list</a> or call <a href="tel:80001234">80001234</a>.</p>
<ol><li>A copy of the ID card</li><li>One of these:<ul><li>Title deed</li><li>Building permit, not older than
<span style="color:#B3261E">six months</span></li></ul></li></ol>
<table><tr><th>Service</th><th>Fee (OMR)</th></tr><tr><td>New connection</td><td>45.000</td></tr>
<tr><td colspan="2">Fees are paid <u>online</u>.</td></tr></table>
<p dir="rtl">يرجى إحضار <b>سند الملكية</b> أو الكروكي (Krooki) قبل الموعد.</p>
<script>alert('never')</script><img src="x" onerror="alert('never')">`;

const log = `<font color="#01474d" size="2">Officer, 12-03-2024 09:15</font><br/>The deed can't be read. Please upload it again.
<p><font color="#01474d" size="2">العميل، 13-03-2024 18:02</font><br/>تم إرفاق نسخة جديدة.</p>`;

export function HtmlSection() {
  const [isOpen, setOpen] = useState(false);
  const [comment, setComment] = useState('');
  const toggle = () => setOpen(!isOpen);
  return (
    <>
      <Example name="HtmlText">
        <HtmlText html={page} />
      </Example>
      <Example name="CommentToggleButton and CommentsPanel">
        <View style={{ height: 560 }}>
          <CommentToggleButton isEditTask clickCommentButton={toggle} />
          <CommentsPanel
            isVisible={isOpen}
            recentComments={log}
            addCommentTxt={comment}
            onAddCommentTextChange={setComment}
            isShowCommentSection={toggle}
          />
        </View>
      </Example>
    </>
  );
}
