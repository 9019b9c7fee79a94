import { Fragment } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { Strings } from '../../../app/Strings';
import { Picture } from '../../art/Picture';
import { colorTextBoxGrey, colorTextHeavy } from '../../theme/Colors';
import { CommonStyles } from '../../theme/CommonStyles';
import { createStyles, rem } from '../../theme/stylesheet';
import { ModalCard } from './ModalCard';

type Props = { isVisible: boolean; onBackdropPress: () => void };

/** Explains which digits of a meter count and which readings are accepted. */
export function MeterNumberHelpDialog({ isVisible, onBackdropPress }: Props) {
  const meterNumber = <Picture name="img_meter_number" width={rem(90)} height={rem(20)} />;
  const parts = [
    <Message key="1" text={Strings.SMR_message1} />,
    <Fragment key="2">
      <Message text={Strings.SMR_message2} />
      {meterNumber}
    </Fragment>,
    <Message key="3" text={Strings.SMR_message3} />,
    <Message key="4" text={Strings.SMR_message4} />,
    meterNumber,
    <Picture key="6" name="img_sample_meter_read" width={rem(140)} height={rem(140)} />,
  ];
  return (
    <ModalCard isVisible={isVisible} label={Strings.self_meter_read} onBackdropPress={onBackdropPress}>
      <ScrollView contentContainerStyle={styles.column}>
        {parts.map((part, i) => (
          <Fragment key={i}>
            {i > 0 && <View style={styles.line} />}
            {part}
          </Fragment>
        ))}
      </ScrollView>
    </ModalCard>
  );
}

const Message = ({ text }: { text: string }) => <Text style={[CommonStyles.normalText, styles.text]}>{text}</Text>;

const styles = createStyles(() => ({
  column: { alignItems: 'center', paddingVertical: rem(15) },
  line: { alignSelf: 'stretch', height: rem(1), marginVertical: rem(7), backgroundColor: colorTextBoxGrey },
  text: { paddingHorizontal: rem(15), paddingBottom: rem(4), color: colorTextHeavy, textAlign: 'center' },
}));
