import { colorLightestGrey, colorMainApp, colorMainWhite, colorTextHeavy, errorColorRed } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FONTS_EN } from '@/ui/theme/Fonts';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** The look of the boxes that people type in or choose with. */
export const fieldStyles = createStyles(() => {
  const text = { fontSize: rem(13), color: colorTextHeavy, fontFamily: FONTS_EN.FONT_NORMAL };
  const height = Math.max(44, rem(44));
  const box = { ...CommonStyles.inputBoxNormal, minHeight: height, backgroundColor: colorMainWhite };
  const lineHeight = rem(18);
  return {
    text,
    box,
    /** A text in a box of its own, which grows with a long one. */
    value: {
      ...box,
      ...text,
      lineHeight,
      paddingHorizontal: CommonStyles.inputBoxTextPadding.paddingHorizontal,
      paddingVertical: (height - lineHeight) / 2 - rem(1),
      overflow: 'hidden',
    },
    /** For buttons next to a box, which may be higher than they are. */
    beside: { flexDirection: 'row', alignItems: 'center', height },
    readOnly: { backgroundColor: colorLightestGrey },
    focused: { borderColor: colorMainApp },
    invalid: { borderColor: errorColorRed },
    /** Takes no room, so that nothing moves. */
    invalidGroup: {
      borderRadius: rem(5),
      outlineWidth: rem(1),
      outlineOffset: rem(4),
      outlineStyle: 'solid',
      outlineColor: errorColorRed,
    },
  };
});
