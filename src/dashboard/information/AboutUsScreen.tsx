/*
 * Shows a fixed page of texts about the utility, with no requests and no input. Two lists of text
 * keys at the top set which points appear and in which order, and render turns each key into a
 * ButterflyPoint between the paragraphs.
 */
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainBlue, colorTextBlack } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ButterflyPoint } from './ButterflyPoint';

/**
 * as const keeps the keys as literals, so that the compiler can check each one against Strings.
 * They also serve as React keys, so none may appear twice in a list.
 */
const roles = [
  'about_us_point_1',
  'about_us_point_2',
  'about_us_point_3',
  'about_us_point_4',
  'about_us_point_5',
  'about_us_point_6',
] as const;

/**
 * The order of this list is the order on the page, whatever the numbers in the names: point 3
 * comes before point 2.
 */
const themes = [
  'about_us_sub_point_1',
  'about_us_sub_point_3',
  'about_us_sub_point_2',
  'about_us_sub_point_4',
] as const;

/** Who the utility is. */
export class AboutUsScreen extends Screen {
  state = dialogState;

  /**
   * Texts are looked up here and not beside the lists, so each render takes them as Strings has
   * them then.
   */
  render() {
    return (
      <ScreenFrame screen={this} state={this.state} title={Strings.about_us}>
        <View style={styles.page}>
          <Text role="heading" aria-level={2} style={styles.heading}>
            {Strings.who_we_are}
          </Text>
          <Text style={styles.text}>{Strings.about_us_msg_heading}</Text>
          <Text style={styles.lead}>{Strings.about_us_points_heading}</Text>
          {roles.map((key) => (
            <ButterflyPoint key={key} text={Strings[key]} />
          ))}
          <Text style={styles.text}>{Strings.about_us_middle_heading_1}</Text>
          <Text style={styles.text}>{Strings.about_us_middle_heading_2}</Text>
          <Text style={styles.lead}>{Strings.about_us_middle_heading_3}</Text>
          {themes.map((key) => (
            <ButterflyPoint key={key} text={Strings[key]} />
          ))}
          <Text style={styles.text}>{Strings.about_us_last_msg}</Text>
        </View>
      </ScreenFrame>
    );
  }
}

/**
 * The page's gap adds to each top margin: a lead stands 8 + 6 = 14 below what comes before it, a
 * text 6 + 6 = 12.
 */
const styles = createStyles(({ fontRegular, fontSemiBold }) => ({
  page: { padding: rem(15), gap: rem(6) },
  heading: { fontSize: rem(15), color: colorMainBlue, fontFamily: fontSemiBold },
  lead: { marginTop: rem(8), fontSize: rem(13), color: colorMainBlue, fontFamily: fontSemiBold },
  text: { marginTop: rem(6), fontSize: rem(13), lineHeight: rem(20), color: colorTextBlack, fontFamily: fontRegular },
}));
