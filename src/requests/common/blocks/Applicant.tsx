import { textOf } from '@/app/helpers/JsonHelpers';
import { UserManager } from '@/app/session/UserManager';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { isPerson, type WizardRequest } from '@/requests/common/wizard';
import { GsmNumberInput } from '@/ui/components/fields/GsmNumberInput';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';

type Line = 'name' | 'id' | 'gsm' | 'localGsm' | 'email';

type Props = { request: WizardRequest; order?: Line[] };

/** Who asks, as the profile has it. */
export function Applicant({ request, order = ['name', 'id', 'gsm', 'email'] }: Props) {
  const { UserName, NationalID, CRNumber, MobileNumber, EmailID } = request.profile;
  const lines: Record<Line, [label: TextKey, value: unknown, hint?: string]> = {
    name: ['customer_name', UserName],
    id: isPerson(request) ? ['national_id', NationalID] : ['cr_number', CRNumber],
    gsm: ['gsm_number', MobileNumber],
    localGsm: ['gsm_number', UserManager.getMobileNumberWithoutCountryCode(MobileNumber)],
    email: ['email_id', EmailID, Strings.email_id],
  };
  return order.map((line) => {
    const [label, value, hint] = lines[line];
    const Input = line === 'localGsm' ? GsmNumberInput : LabeledTextInput;
    return (
      <Input
        key={line}
        placeholder={Strings[label]}
        differentHintPlaceholder={hint}
        value={textOf(value)}
        editable={false}
      />
    );
  });
}
