import { View } from 'react-native';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import type { Numeric } from '@/app/replies/Replies';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { Subheading } from '@/bookings/common/Block';
import { BOOKED, CANCELLED, RESCHEDULED, type BookingReceiptItem } from '@/bookings/common/items';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorMainApp, colorTextNormal, redshade } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

export type ReceiptRow = [label: TextKey, value?: Numeric];

const messages = new Map<number | undefined, TextKey>([
  [CANCELLED, 'your_appointment_has_cancelled'],
  [BOOKED, 'your_appointment_has_booked'],
  [RESCHEDULED, 'your_appointment_has_reschedule'],
]);

/** Ends a booking, its change or its cancellation. The only way on is the dashboard. */
export abstract class BookingReceipt extends Screen<{ item: BookingReceiptItem }> {
  abstract readonly numberLabel: TextKey;
  abstract rowsOf(item: BookingReceiptItem): ReceiptRow[];

  state = dialogState;

  componentDidMount() {
    this._onBackKey(() => {});
  }

  render() {
    const { item } = this.params;
    const isCancelled = item.status === CANCELLED;
    const color = isCancelled ? redshade : colorMainApp;
    const message = messages.get(item.status);
    return (
      <ScreenFrame screen={this} state={this.state} header={null}>
        <View style={styles.page}>
          <View style={[styles.icon, { borderColor: color }]}>
            <Glyph name={isCancelled ? 'close' : 'check'} size={rem(44)} color={color} />
          </View>
          <Text role="heading" style={[CommonStyles.boldText, FontSizes.fontSize24, styles.centred, { color }]}>
            {isCancelled ? Strings.cancelled : Strings.success_with_lines}
          </Text>
          {message && <Text style={[CommonStyles.normalText, styles.centred]}>{Strings[message]}</Text>}
          {message && !isCancelled && (
            <View style={styles.box}>
              <Text style={[CommonStyles.normalText, styles.centred]}>{Strings[this.numberLabel]}</Text>
              <Text selectable style={[CommonStyles.boldText, FontSizes.fontSize18, styles.centred, { color }]}>
                {item.appointmentNum}
              </Text>
            </View>
          )}
          <Subheading text={Strings.booking_details} />
          <View style={styles.box}>
            {this.rowsOf(item).map(([label, value]) => (
              <View key={label} style={styles.row}>
                <Text style={[CommonStyles.semiBoldText, CommonStyles.container]}>{Strings[label]}</Text>
                <Text style={[CommonStyles.normalText, styles.value]}>{value}</Text>
              </View>
            ))}
          </View>
          <RippleButton
            btnText={Strings.ok}
            btnClickEvent={() => MyNavigation.clearStackAndGoToDashboard(this.caller)}
            marginTop="20rem"
          />
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  page: { flexGrow: 1, justifyContent: 'center', gap: rem(10), padding: rem(20) },
  icon: { alignSelf: 'center', padding: rem(10), borderWidth: rem(3), borderRadius: rem(40) },
  centred: { textAlign: 'center' },
  box: {
    gap: rem(8),
    padding: rem(12),
    borderWidth: 1,
    borderStyle: 'dotted',
    borderColor: colorTextNormal,
    borderRadius: rem(5),
  },
  row: { flexDirection: 'row', gap: rem(10) },
  value: { flex: 1, color: colorMainApp },
}));
