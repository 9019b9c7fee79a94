import type { ReactNode } from 'react';

import { Strings } from '@/app/texts/Strings';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

import { contactFields, type Contact } from './contact';

type Props = {
  value: Contact;
  onChange: (contact: Contact) => void;
  locked?: boolean;
  /** Those that carry the star. */
  mandatory?: Partial<Record<keyof Contact, boolean>>;
  emailLabel?: string;
  /** Stands below the name, as the name in Arabic does. */
  children?: ReactNode;
};

/** Name, number and e-mail of a contact. */
export function ContactFields({ value, onChange, locked, mandatory, emailLabel, children }: Props) {
  const input = (field: keyof Contact) => ({
    field: contactFields[field],
    value: value[field],
    editable: !locked,
    isMandatory: mandatory?.[field],
    onTextChange: (text: string) => onChange({ ...value, [field]: text }),
  });
  return (
    <>
      <LabeledTextInput {...input('contactName')} placeholder={Strings.contact_name} maxLength={60} />
      {children}
      <GsmNumberInput {...input('contactNumber')} placeholder={Strings.contact_number} />
      <LabeledTextInput
        {...input('contactEmail')}
        placeholder={emailLabel ?? Strings.contact_email_id}
        maxLength={60}
        isEmail
      />
    </>
  );
}

type AlternateProps = { value: string; onChange: (number: string) => void; locked?: boolean };

/** All the contact that a request about an account asks for: a second number. */
export const AlternateNumberField = ({ value, onChange, locked }: AlternateProps) => (
  <GsmNumberInput
    field={contactFields.alternateNumber}
    placeholder={Strings.alternate_contact_number}
    value={value}
    editable={!locked}
    onTextChange={onChange}
  />
);
