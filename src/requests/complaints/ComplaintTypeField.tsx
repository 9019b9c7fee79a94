import type { ListRow } from '@/app/replies/lists';
import { Strings } from '@/app/texts/Strings';
import { ListField } from '@/requests/common/fields/ListField';
import type { WizardRequest } from '@/requests/common/wizard';
import { fieldsOf, type Check } from '@/ui/forms/checks';

const field = fieldsOf<{ complaintType: ListRow }>().complaintType;

export const complaintTypeCheck = (chosen?: ListRow): Check => [!chosen, Strings.err_msg_select_complaint_type, field];

type Props = { request: WizardRequest; value?: ListRow; onChange: (row: ListRow) => void };

export const ComplaintTypeField = ({ request, value, onChange }: Props) => (
  <ListField
    field={field}
    label={Strings.type_of_complaint}
    title={Strings.complaint_type}
    isMandatory
    rows={request.lists['Type of Complaints']}
    code={value?.Code}
    onChange={(_, row) => onChange(row)}
  />
);
