import { View } from 'react-native';

import formatDate, { SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { CustomerInfo } from '@/app/replies/accounts';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import type { Fact } from '@/readings/FactGrid';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { knowsReadType, lastReadingDay, lastReadType } from './rules';

// What the entry of a reading only shows.

const readOnly = ([label, value]: Fact) => (
  <LabeledTextInput key={label} placeholder={Strings[label]} value={textOf(value)} editable={false} />
);

export function PreviousReading({ record, otherMeterNumber }: { record?: CustomerInfo; otherMeterNumber?: string }) {
  const facts: Fact[] = [
    ['previous_reading', record?.latestMeterRead],
    ['previous_reading_date', formatDate(lastReadingDay(record), SERVER_DATE_FORMAT)],
    ['last_bill_type', knowsReadType(record) ? lastReadType(record) : ''],
    ['water_meter_number', record?.meterNumber || otherMeterNumber],
  ];
  return (
    <Section>
      <View style={styles.pairs}>
        {facts.map((fact) => (
          <View key={fact[0]} style={styles.half}>
            {readOnly(fact)}
          </View>
        ))}
      </View>
    </Section>
  );
}

export const CustomerNames = ({ record }: { record?: CustomerInfo }) => (
  <>
    {readOnly(['customer_name', record?.personName])}
    {readOnly(['customer_name_arabic', record?.personNameArabic])}
  </>
);

export const ApplicantDetails = ({ saved }: { saved: SavedRequest }) => (
  <Section title={Strings.applicant_details}>
    {readOnly(['applicant_name', saved.CustomerName])}
    {readOnly(['applicant_nameArabic', saved.CustomerNameArabic])}
    {readOnly(['gsm_number', saved.GSMNumber])}
    {readOnly(['email_id', saved.EmailID])}
  </Section>
);

const styles = createStyles(() => ({
  pairs: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: rem(12) },
  half: { flexGrow: 1, flexBasis: '40%' },
}));
