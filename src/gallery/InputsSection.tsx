import { useState } from 'react';

import type { AccountRow } from '@/app/replies/accounts';
import { Strings } from '@/app/texts/Strings';
import { AccountSearchField } from '@/shared/accounts/AccountSearchField';
import { DashboardTextInput } from '@/ui/components/fields/DashboardTextInput';
import { DropdownTextInput } from '@/ui/components/fields/DropdownTextInput';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledPasswordInput } from '@/ui/components/fields/LabeledPasswordInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

import { Example } from './Example';

const accounts: AccountRow[] = Array.from({ length: 1000 }, (_, index) => ({
  OldAccountNo: `M${10000 + 37 * index}`,
  NewAccountNo: String(7000000000 + 7919 * index),
}));

export function InputsSection() {
  const [texts, setTexts] = useState<Record<string, string>>({});
  const bind = (name: string) => ({
    value: texts[name] ?? '',
    onTextChange: (text: string) => setTexts((all) => ({ ...all, [name]: text })),
  });
  const [account, setAccount] = useState<AccountRow>();
  return (
    <>
      <Example name="LabeledTextInput">
        <LabeledTextInput placeholder={Strings.customer_name} isMandatory {...bind('name')} />
      </Example>
      <Example name="LabeledTextInput, e-mail">
        <LabeledTextInput placeholder={Strings.email_id} isEmail {...bind('email')} />
      </Example>
      <Example name="LabeledTextInput, numeric">
        <LabeledTextInput placeholder={Strings.current_meter_reading} keyboardType="numeric" {...bind('reading')} />
      </Example>
      <Example name="LabeledTextInput, several lines">
        <LabeledTextInput
          placeholder={Strings.remarks}
          isMultiline
          maxLength={200}
          customTextInputStyle={{ height: 70, textAlignVertical: 'top' }}
          {...bind('remarks')}
        />
      </Example>
      <Example name="LabeledTextInput, read-only">
        <LabeledTextInput placeholder={Strings.customer_name_arabic} value="سالم بن حمد الحارثي" editable={false} />
      </Example>
      <Example name="LabeledTextInput, read-only input">
        <LabeledTextInput
          placeholder={Strings.email_id}
          value="individual@example.com"
          editable={false}
          isLabel={false}
        />
      </Example>
      <Example name="GsmNumberInput">
        <GsmNumberInput placeholder={Strings.gsm_number} isMandatory {...bind('gsm')} />
      </Example>
      <Example name="GsmNumberInput, read-only">
        <GsmNumberInput placeholder={Strings.alternate_contact_number} value="99123456" editable={false} />
      </Example>
      <Example name="LabeledPasswordInput">
        <LabeledPasswordInput placeholder={Strings.password} isMandatory {...bind('password')} />
      </Example>
      <Example name="DropdownTextInput, editable">
        <DropdownTextInput placeholder={Strings.reason_for_disconnection} {...bind('reason')} />
      </Example>
      <Example name="DashboardTextInput">
        <DashboardTextInput placeholder={Strings.account_number} onSearchIconPress={() => {}} {...bind('search')} />
      </Example>
      <Example name="AccountSearchField over 1,000 accounts">
        <AccountSearchField accounts={accounts} isMandatory chosen={account} onSelect={setAccount} />
      </Example>
    </>
  );
}
