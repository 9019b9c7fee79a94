/*
 * Lays out the filter fields for requests: service, reference number, two dates, and buttons to
 * clear or finish. It holds no state: each value comes in as a prop and each change goes straight
 * out through a callback, so the parent filters while the panel is still open.
 */
import { View } from 'react-native';

import { SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import type { ServiceNameRow } from '@/app/replies/tracking';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { DateField } from '@/ui/components/fields/DateField';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import { colorLightestGrey } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/**
 * The service name is the text already chosen for the language, while onService hands back the
 * whole row, with both names.
 */
type Props = {
  services: ServiceNameRow[];
  serviceName: string;
  referenceNumber: string;
  fromDate?: Date;
  toDate?: Date;
  onService: (service: ServiceNameRow) => void;
  onReference: (text: string) => void;
  /**
   * Each date field sends an object with its own key only, which lets the receiver keep the other
   * date.
   */
  onDate: (chosen: { fromDate?: Date; toDate?: Date }) => void;
  /**
   * Given to the select field as mayOpen, to settle whether the list of services can be opened.
   */
  ensureServices: () => Promise<boolean>;
  onClear: () => void;
  onOk: () => void;
};

/**
 * Shared by both date fields so that they look and read alike. The const assertion keeps the
 * literal types, which would otherwise widen to string.
 */
const asDay = { lists: 'on iOS', pattern: SERVER_DATE_FORMAT } as const;

/**
 * The select field gets the name of a property, not a text: byLanguage picks which of the two
 * names in each row is listed.
 */
export const RequestFilterPanel = (props: Props) => (
  <View style={styles.panel}>
    <SelectField
      label={Strings.services}
      hint={Strings.select_service_names}
      value={props.serviceName}
      items={props.services}
      keyString={byLanguage('ServiceName', 'ArabicName')}
      mayOpen={props.ensureServices}
      onSelect={props.onService}
    />
    <LabeledTextInput
      placeholder={Strings.reference_number}
      value={props.referenceNumber}
      keyboardType="ascii-capable"
      onTextChange={props.onReference}
    />
    <View style={styles.pair}>
      <View style={styles.half}>
        <DateField
          {...asDay}
          label={Strings.from_date}
          value={props.fromDate}
          onSelect={(fromDate) => props.onDate({ fromDate })}
        />
      </View>
      <View style={styles.half}>
        <DateField
          {...asDay}
          label={Strings.to_date}
          value={props.toDate}
          onSelect={(toDate) => props.onDate({ toDate })}
        />
      </View>
    </View>
    <View style={[styles.pair, styles.buttons]}>
      <AppButton btnText={Strings.clear_filter} isOutlineButton btnClickEvent={props.onClear} marginTop={0} />
      <AppButton btnText={Strings.ok} btnClickEvent={props.onOk} marginTop={0} />
    </View>
  </View>
);

/**
 * Each half has flex 1, so the two dates share the row equally.
 */
const styles = createStyles(() => ({
  panel: { gap: rem(10), padding: rem(15), backgroundColor: colorLightestGrey },
  pair: { flexDirection: 'row', gap: rem(12) },
  half: { flex: 1 },
  buttons: { justifyContent: 'center' },
}));
