/*
 * Explains how to read a meter, in texts and pictures parted by thin lines. MeterReadingRules
 * holds the content and is exported, so it can stand outside a dialog; MeterNumberHelpDialog puts
 * it into a scrolling card and adds one more picture as its children.
 */
import { Fragment, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { Text } from '@/ui/components/Text';
import { colorTextBoxGrey, colorTextHeavy } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { ModalCard } from './ModalCard';

type Props = { isVisible: boolean; onBackdropPress: () => void };

const MeterNumber = () => <Picture name="img_meter_number" width={rem(90)} height={rem(20)} />;

/** Which digits of a meter count, and which readings are accepted. Its children stand before the sample meter. */
export function MeterReadingRules({ children }: { children?: ReactNode }) {
  const parts = [
    <Message key="1" text={Strings.SMR_message1} />,
    <Fragment key="2">
      <Message text={Strings.SMR_message2} />
      <MeterNumber />
    </Fragment>,
    <Message key="3" text={Strings.SMR_message3} />,
    <Message key="4" text={Strings.SMR_message4} />,
    children,
    <Picture key="6" name="img_sample_meter_read" width={rem(140)} height={rem(140)} />,
  ];
  // Dropping absent children first keeps two lines from meeting: without children there are five
  // parts and four lines, with them six and five. The position can serve as key because the order
  // is fixed.
  return (
    <View style={styles.rules}>
      {parts.filter(Boolean).map((part, i) => (
        <Fragment key={i}>
          {i > 0 && <View style={styles.line} />}
          {part}
        </Fragment>
      ))}
    </View>
  );
}

export const MeterNumberHelpDialog = ({ isVisible, onBackdropPress }: Props) => (
  <ModalCard isVisible={isVisible} label={Strings.self_meter_read} onBackdropPress={onBackdropPress}>
    <ScrollView contentContainerStyle={styles.column}>
      <MeterReadingRules>
        <MeterNumber />
      </MeterReadingRules>
    </ScrollView>
  </ModalCard>
);

const Message = ({ text }: { text: string }) => <Text style={[CommonStyles.normalText, styles.text]}>{text}</Text>;

/**
 * `line` has to stretch itself, because `rules` centres its children and an empty view would
 * otherwise have no width.
 */
const styles = createStyles(() => ({
  column: { paddingVertical: rem(15) },
  rules: { alignItems: 'center' },
  line: { alignSelf: 'stretch', height: rem(1), marginVertical: rem(7), backgroundColor: colorTextBoxGrey },
  text: { paddingHorizontal: rem(15), paddingBottom: rem(4), color: colorTextHeavy, textAlign: 'center' },
}));
