import { useEffect } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, ScrollView, useWindowDimensions, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { HtmlText } from '@/ui/components/content/HtmlText';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import { colorLightestGrey, colorMainBlue, colorMainWhite } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { CommentsTab } from './CommentsTab';

type Props = {
  isVisible: boolean;
  /** The comments of customer and officers so far, as HTML. */
  recentComments?: string | null;
  addCommentTxt?: string;
  onAddCommentTextChange?: (text: string) => void;
  /** Given with whatever value, it leaves out the field for a comment. */
  isShowComment?: unknown;
  isShowCommentSection: () => void;
};

/** The comments on a request that was sent back, over two thirds of its screen. */
export function CommentsPanel(props: Props) {
  const { width } = useWindowDimensions();
  useEffect(() => {
    // The panel makes room only for a keyboard that comes after it.
    if (props.isVisible) Keyboard.dismiss();
  }, [props.isVisible]);
  if (!props.isVisible) return null;
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.panel, { width: width / 1.5 }]}>
      <View style={styles.tab}>
        <CommentsTab isOpen onPress={props.isShowCommentSection} />
      </View>
      <ScrollView style={styles.sheet} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Heading text={Strings.comments_log} />
        <View style={styles.divider} />
        {props.isShowComment === undefined && (
          <>
            <Heading text={Strings.add_a_comment} />
            <LabeledTextInput
              accessibilityLabel={Strings.add_a_comment}
              value={props.addCommentTxt}
              onTextChange={props.onAddCommentTextChange}
              isMultiline
              maxLength={200}
              customTextInputStyle={styles.comment}
            />
          </>
        )}
        <View style={styles.divider} />
        <Heading text={Strings.recemt_comments} />
        <View style={styles.log}>
          <HtmlText html={props.recentComments} />
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

function Heading({ text }: { text: string }) {
  return (
    <Text role="heading" style={[CommonStyles.semiBoldText, FontSizes.fontSize14, styles.heading]}>
      {text.toUpperCase()}
    </Text>
  );
}

const styles = createStyles(() => ({
  panel: {
    position: 'absolute',
    // Over the header of a wizard's step, which throws its shadow on the content.
    zIndex: 2,
    elevation: 4,
    top: Platform.OS === 'ios' ? rem(50) : 0,
    bottom: 0,
    end: 0,
    flexDirection: 'row',
  },
  tab: { position: 'absolute', top: '43%', start: 0 },
  sheet: {
    flex: 1,
    marginStart: rem(30),
    backgroundColor: colorMainWhite,
    borderTopStartRadius: rem(5),
    borderBottomStartRadius: rem(5),
    boxShadow: '0 0 12px rgba(0, 0, 0, 0.25)',
  },
  content: { padding: rem(10), gap: rem(10) },
  heading: { color: colorMainBlue },
  divider: { height: rem(1.3), marginHorizontal: rem(-10), backgroundColor: colorLightestGrey },
  comment: { height: rem(70), textAlignVertical: 'top' },
  log: {
    minHeight: rem(150),
    padding: rem(8),
    borderWidth: rem(1),
    borderColor: colorLightestGrey,
    borderBottomStartRadius: rem(5),
    borderBottomEndRadius: rem(5),
  },
}));
