import type { ComponentProps } from 'react';

import { Strings } from '@/app/texts/Strings';
import { DateField } from '@/ui/components/fields/DateField';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

import { readingFields, type Reading } from './reading';

type Props = {
  value: Reading;
  onChange: (reading: Reading) => void;
  figureLabel?: string;
  dateLabel?: string;
  maxLength?: number;
  /** Of the figure. */
  locked?: boolean;
  /** How the day is picked. Without it the day is only shown. */
  dateChoice?: Pick<ComponentProps<typeof DateField>, 'lists' | 'minimumDate' | 'maximumDate' | 'isMandatory'>;
};

/** The current reading of a meter and its day. */
export function ReadingFields({ value, onChange, figureLabel, dateLabel, maxLength = 10, locked, dateChoice }: Props) {
  return (
    <>
      <LabeledTextInput
        field={readingFields.figure}
        placeholder={figureLabel ?? Strings.current_meter_reading}
        isMandatory
        editable={!locked}
        value={value.figure}
        keyboardType="numeric"
        maxLength={maxLength}
        onTextChange={(figure) => onChange({ ...value, figure })}
      />
      <DateField
        {...dateChoice}
        field={readingFields.date}
        label={dateLabel ?? Strings.current_meter_reading_date}
        disabled={!dateChoice}
        value={value.date}
        onSelect={(date) => onChange({ ...value, date })}
      />
    </>
  );
}
