import { parseHtml, type Block } from './parseHtml';

/** The blocks as plain lines: what a reader sees, without its look. */
const linesOf = (blocks: Block[]): string[] =>
  blocks.flatMap((block) => {
    if (block.kind === 'paragraph') return block.runs.map(({ text }) => text).join('');
    if (block.kind === 'item') return [`${block.marker} ${linesOf(block.blocks).join(' / ')}`];
    return block.rows.map((cells) => cells.map((cell) => linesOf(cell.blocks).join(' / ')).join(' | '));
  });

const read = (html: string) => linesOf(parseHtml(html));
const runsOf = (html: string) => parseHtml(html).flatMap((block) => (block.kind === 'paragraph' ? block.runs : []));

test.each([
  [
    'paragraphs and line breaks',
    '<p>One<br/>two</p>\n<p>&nbsp;</p>\n<div>Three</div> four',
    ['One\ntwo', 'Three', 'four'],
  ],
  ['blanks between and inside tags', ' <b> A </b>\n  b<i>c</i> ', ['A bc']],
  ['entities', 'Tom &amp; Jerry &lt;b&gt; &#1593;&#x0645; 5&nbsp;m&sup3;', ['Tom & Jerry <b> عم 5\u00a0m³']],
  ['lists', '<ol start="3"><li>a<ul><li>b</li></ul></li><li>c</li></ol>', ['3. a / • b', '4. c']],
  [
    'tables',
    '<table><thead><tr><th>X</th><th>Y</th></tr></thead><tr><td>1</td><td><p>2</p><p>3</p></td></tr></table>',
    ['X | Y', '1 | 2 / 3'],
  ],
  ['tags left open', '<p>a <b>b<p>c</i></div>', ['a b', 'c']],
  ['no text', '<p> </p><table></table><br>', []],
])('reads %s', (_, html, lines) => expect(read(html)).toEqual(lines));

test('an officer’s note keeps its colour and its usual size', () => {
  expect(runsOf('<font color="#01474d" size="2">Send the <b>deed</b></font> please')).toEqual([
    { text: 'Send the ', look: { color: '#01474d', scale: 1 } },
    { text: 'deed', look: { color: '#01474d', scale: 1, bold: true } },
    { text: ' please', look: {} },
  ]);
});

test.each([
  ['https://example.com/a?b=c&amp;d', 'https://example.com/a?b=c&d'],
  ['MAILTO:a@example.com', 'MAILTO:a@example.com'],
  ['tel:+96880001234', 'tel:+96880001234'],
  ['javascript:alert(1)', undefined],
  [' java\tscript&colon;alert(1)', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  ['intent://scan/#Intent;end', undefined],
  ['file:///etc/hosts', undefined],
  ['//example.com', undefined],
])('the link %s leads to %s', (href, link) => {
  expect(runsOf(`<a href="${href}">x</a>`)).toEqual([{ text: 'x', look: link ? { link } : {} }]);
});

test.each([
  '<script>alert(1)</script>',
  '<SCRIPT src=//evil.example></SCRIPT>',
  '<style>*{display:none}</style>',
  '<iframe src="https://evil.example">frame</iframe>',
  '<svg><script>alert(1)</script><text>x</text></svg>',
  '<img src=x onerror=alert(1)>',
  '<template><b>x</b></template>',
  '<object data="a"><embed src="b">x</object>',
  '<!-- <b>x</b> -->',
  '<scr<script>ipt></script>',
])('%s draws nothing', (html) => expect(read(`a ${html}`).join()).toMatch(/^a( ipt>)?$/));

test('a style can’t carry anything but a plain colour and size', () => {
  const hostile = 'color:red}body{display:none;background:url(https://evil.example);font-size:9999px;position:fixed';
  expect(runsOf(`<span style="${hostile}" onclick="alert(1)">x</span>`)).toEqual([{ text: 'x', look: { scale: 1.6 } }]);
  expect(runsOf('<span style="COLOR: Red ; background-color:rgb(1, 2, 3)">x</span>')[0].look).toEqual({
    color: 'red',
    background: 'rgb(1, 2, 3)',
  });
});

test('endless nesting neither breaks nor hides the text around it', () => {
  for (const tag of ['div', 'b', 'ul><li', 'table><tr><td']) {
    expect(read(`before${`<${tag}>`.repeat(5000)}deep`)[0]).toBe('before');
  }
});
