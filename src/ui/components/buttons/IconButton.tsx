/*
 * Draws a filled button with a white icon and a text in one row. It puts together the face, the
 * colours and the ripple, while `ButtonFace` handles presses, their feedback and the area that can
 * be hit. The icon comes from one of two components, chosen by `isCustomIcon`.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { GlyphName } from '@/ui/art/glyphs';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainApp, colorMainWhite, colorRippleBlue, colorRippleMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ButtonFace, type Size } from './ButtonFace';

/**
 * The union ties the name to its source: with `isCustomIcon` any string is accepted, and without
 * it only a `GlyphName`.
 */
type Props = {
  btnText: string;
  btnClickEvent: () => void;
  backgroundColor?: string;
  /** Merged over the usual face. */
  customStyle?: StyleProp<ViewStyle>;
  /** In points. */
  customWidth?: number;
  marginTop?: Size;
} & ({ isCustomIcon: true; iconName: string } | { isCustomIcon?: false; iconName: GlyphName });

/** A button with an icon before its text. */
export function IconButton(props: Props) {
  // Width and fill are placed after `customStyle` in the face, so a `width` or `backgroundColor`
  // inside that style has no effect; use the props for them.
  const { btnText, btnClickEvent, backgroundColor, customStyle, customWidth = rem(164), marginTop } = props;
  // Kept apart from `backgroundColor`, because the ripple's colour depends on whether the caller
  // gave one.
  const fill = backgroundColor ?? colorMainApp;
  const icon = { size: rem(26), color: colorMainWhite, style: styles.icon };
  return (
    <ButtonFace
      btnClickEvent={btnClickEvent}
      face={[styles.face, customStyle, { width: customWidth, backgroundColor: fill, shadowColor: fill }]}
      marginTop={marginTop}
      pressedOpacity={0.8}
      rippleColor={backgroundColor ? colorRippleBlue : colorRippleMainApp}
    >
      <View style={styles.row}>
        {props.isCustomIcon ? (
          <CustomIcon name={props.iconName} {...icon} />
        ) : (
          <Glyph name={props.iconName} {...icon} />
        )}
        <Text style={[CommonStyles.btnText, FontSizes.fontSize12, styles.text]}>{btnText}</Text>
      </View>
    </ButtonFace>
  );
}

/**
 * `ButtonFace` centres its children, so the row needs `alignSelf: 'stretch'` to span the face. The
 * text may shrink, which makes a long one wrap beside the icon.
 */
const styles = createStyles(() => ({
  face: {
    height: rem(36),
    borderRadius: rem(18),
    paddingVertical: rem(4),
    paddingHorizontal: rem(8),
    elevation: 1,
    shadowOpacity: 0.1,
    shadowOffset: { width: 0, height: 2 },
    shadowRadius: 2,
  },
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  icon: { marginEnd: 7 },
  text: { flexShrink: 1 },
}));
