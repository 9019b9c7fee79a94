import { Strings } from '@/app/texts/Strings';
import type { Channel, Transfer } from '@/shared/paying/taskUpdates';
import { Section } from '@/ui/components/content/Section';
import { DocumentSlots } from '@/ui/components/documents/DocumentSlots';
import { DateField } from '@/ui/components/fields/DateField';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';
import { hasFile, slotFields } from '@/ui/forms/slots';
import type { AnyScreen } from '@/ui/screen/Screen';

export const LONGEST_ENTRY = 60;

const fields = fieldsOf<Transfer>('transfer');

export const noTransfer = (): Transfer => ({
  channel: 'online',
  accountHolder: '',
  bankName: '',
  receiptNumber: '',
  receipt: { id: 'receipt', attachmentTitle: Strings.payment_receipt, attachmentFile: {}, isMandatory: true },
});

export const transferChecks = ({ accountHolder, receiptNumber, transferedDate, receipt }: Transfer): Check[] => [
  [isBlank(accountHolder), Strings.err_msg_enter_account_holder, fields.accountHolder],
  [isBlank(receiptNumber), Strings.err_msg_enter_receipt_number, fields.receiptNumber],
  [!transferedDate, Strings.err_msg_select_transfered_date, fields.transferedDate],
  [!hasFile(receipt), Strings.err_msg_upload_documents, slotFields(receipt).files],
];

type Props = { value: Transfer; onChange: (change: Partial<Transfer>) => void };

const typed = ({ value, onChange }: Props, name: 'accountHolder' | 'bankName' | 'receiptNumber') => ({
  field: fields[name],
  value: value[name],
  onTextChange: (text: string) => onChange({ [name]: text }),
  maxLength: LONGEST_ENTRY,
});

export const ChannelChoice = ({ value, onChange }: Props) => (
  <RadioQuestion<Channel>
    label={Strings.select_your_payment_method.toUpperCase()}
    answers={[
      ['online', Strings.online],
      ['bank_transfer', Strings.bank_transfer],
      ['mof', Strings.mof],
    ]}
    value={value.channel}
    onChange={(channel) => onChange({ channel })}
  />
);

export const AccountHolderField = (props: Props) => (
  <LabeledTextInput
    {...typed(props, 'accountHolder')}
    placeholder={Strings.account_holder}
    keyboardType="default"
    isMandatory
  />
);

/** What proves a payment that was made at a bank or through the Ministry of Finance. */
export function TransferFields(props: Props & { screen: AnyScreen; amount: string }) {
  const { screen, amount, value, onChange } = props;
  const keepReceipt = ([receipt]: Transfer['receipt'][]) => onChange({ receipt });
  return (
    <>
      <Section>
        <LabeledTextInput {...typed(props, 'bankName')} placeholder={Strings.bank_name} keyboardType="default" />
        <LabeledTextInput {...typed(props, 'receiptNumber')} placeholder={Strings.receipt_number} isMandatory />
        <LabeledTextInput placeholder={Strings.transfered_amt_omr} value={amount} editable={false} />
        <DateField
          field={fields.transferedDate}
          label={Strings.transfered_Date}
          value={value.transferedDate}
          onSelect={(transferedDate) => onChange({ transferedDate })}
          maximumDate={new Date()}
          lists="on iOS"
          isMandatory
        />
      </Section>
      <Section title={Strings.attachment.toUpperCase()}>
        <DocumentSlots
          screen={screen}
          arrayAttachments={[value.receipt]}
          isAllowFourMbDoc
          onDocumentPickedSuccess={keepReceipt}
          onChildItemDeleted={keepReceipt}
        />
      </Section>
    </>
  );
}
