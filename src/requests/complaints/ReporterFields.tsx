import { Strings } from '@/app/texts/Strings';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

import { reporterFields, type Reporter } from './reporter';

type Props = {
  nameLabel: string;
  value: Reporter;
  onChange: (reporter: Reporter) => void;
  locked?: Partial<Record<keyof Reporter, boolean>>;
};

export function ReporterFields({ nameLabel, value, onChange, locked }: Props) {
  const input = (field: keyof Reporter) => ({
    field: reporterFields[field],
    value: value[field],
    editable: !locked?.[field],
    onTextChange: (text: string) => onChange({ ...value, [field]: text }),
  });
  return (
    <>
      <LabeledTextInput {...input('name')} placeholder={nameLabel} isMandatory maxLength={60} />
      <GsmNumberInput {...input('gsmNumber')} placeholder={Strings.gsm_number} isMandatory />
      <LabeledTextInput {...input('email')} placeholder={Strings.email_id} maxLength={60} isEmail />
    </>
  );
}
