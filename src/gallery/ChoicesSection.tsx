/*
 * Gallery section for the fields that let someone choose: radio rows, check boxes, dates, select
 * lists and a month picker. Each value sits in local state and is fed back into its field, so a
 * choice shows up at once. The sample lists carry English and Arabic names, and the current
 * language decides which of the two is displayed and stored.
 */
import { useState } from 'react';

import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { ListPickerDialog } from '@/ui/components/dialogs/ListPickerDialog';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { DateField } from '@/ui/components/fields/DateField';
import { MonthYearSelectBox } from '@/ui/components/fields/MonthYearSelectBox';
import { RadioCheckRow } from '@/ui/components/fields/RadioCheckRow';
import { SelectField } from '@/ui/components/fields/SelectField';

import { Example } from './Example';

/**
 * Rows with a null Code serve as headings, since the field below names "Code" as its disabling
 * key. "Supply" heads the two reasons after it and "Meter" heads the last one.
 */
const reasons = [
  { Code: null, name: 'Supply', nameAr: 'الإمداد' },
  { Code: '1', name: 'No water since yesterday', nameAr: 'انقطاع المياه عن العقار منذ يوم أمس بشكل كامل' },
  { Code: '2', name: 'Low pressure', nameAr: 'ضعف في الضغط' },
  { Code: null, name: 'Meter', nameAr: 'العداد' },
  { Code: '3', name: 'The meter is broken and shows no reading at all', nameAr: 'العداد مكسور' },
];
/**
 * Built once at module load, not per render. Index 0 gives "Way 1000" and index 999 gives "Way
 * 1999".
 */
const streets = Array.from({ length: 1000 }, (_, index) => ({
  name: `Way ${1000 + index}`,
  nameAr: `سكة ${1000 + index}`,
}));
const months = [{ monthYear: 'March 2024' }, { monthYear: 'February 2024' }, { monthYear: 'January 2024' }];

export function ChoicesSection() {
  // One boolean drives both radio rows: the second shows its negation, so exactly one of them is
  // on.
  const [answer, setAnswer] = useState(true);
  const [accepts, setAccepts] = useState(false);
  // Holds the displayed text, not the Code, so a value picked in one language is not translated if
  // the language changes later.
  const [reason, setReason] = useState('');
  const [street, setStreet] = useState('');
  // Starts on the first row, "March 2024", so the box is not empty before a choice.
  const [month, setMonth] = useState(months[0].monthYear);
  // Shared by the three date fields: a day picked in either active one also appears in the
  // disabled one.
  const [day, setDay] = useState<Date>();
  const [showsMonths, setShowsMonths] = useState(false);
  // Read on each render, and used both for the labels and for picking the chosen text out of the
  // item. The two must stay the same key, or the stored value would not match what was tapped.
  const keyString = byLanguage('name', 'nameAr');
  return (
    <>
      <Example name="RadioCheckRow">
        <RadioCheckRow labelText={Strings.owner} isOn={answer} onCheckChange={() => setAnswer(true)} />
        <RadioCheckRow labelText={Strings.tenant} isOn={!answer} onCheckChange={() => setAnswer(false)} isMandetory />
      </Example>
      <Example name="CheckBoxWithLabel">
        <CheckBoxWithLabel
          labelText={Strings.i_accept_the_terms_of_service}
          isOn={accepts}
          onCheckChange={() => setAccepts(!accepts)}
        />
        <CheckBoxWithLabel labelText={Strings.others} isOn isRoundRadioButton RadioDisabled onCheckChange={() => {}} />
      </Example>
      <Example name="DateField: with the calendar, with lists, disabled">
        <DateField label={Strings.date_of_inspection} value={day} onSelect={setDay} />
        <DateField label={Strings.date_of_reading} value={day} onSelect={setDay} lists="always" />
        <DateField label={Strings.date_of_fix} value={day} onSelect={setDay} disabled />
      </Example>
      <Example name="SelectField with headings">
        <SelectField
          label={Strings.type_of_complaint}
          isMandatory
          value={reason}
          items={reasons}
          keyString={keyString}
          showDisabledValues
          disableValueKey="Code"
          onSelect={(item) => setReason(item[keyString])}
        />
      </Example>
      <Example name="SelectField over 1,000 rows">
        <SelectField
          label={Strings.way_number}
          value={street}
          items={streets}
          keyString={keyString}
          onSelect={(item) => setStreet(item[keyString])}
        />
      </Example>
      <Example name="SelectField, disabled">
        <SelectField label={Strings.service_type} value={Strings.others} items={[]} disabled onSelect={() => {}} />
      </Example>
      <Example name="MonthYearSelectBox">
        <MonthYearSelectBox selectedMonthYear={month} onPress={() => setShowsMonths(true)} />
        <ListPickerDialog
          isVisible={showsMonths}
          title={Strings.select_month}
          arrayItems={months}
          keyString="monthYear"
          onItemClick={(item) => {
            // Choosing a month stores it and closes the list; a press on the backdrop closes the
            // list and keeps the former month.
            setMonth(item.monthYear);
            setShowsMonths(false);
          }}
          onBackdropPress={() => setShowsMonths(false)}
        />
      </Example>
    </>
  );
}
