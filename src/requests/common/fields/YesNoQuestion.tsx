import { Strings } from '@/app/texts/Strings';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';

type Props = {
  label: string;
  isMandatory?: boolean;
  locked?: boolean;
  value: boolean;
  onChange: (isYes: boolean) => void;
};

export const YesNoQuestion = ({ locked, value, onChange, ...question }: Props) => (
  <RadioQuestion
    {...question}
    answers={[
      ['yes', Strings.yes],
      ['no', Strings.no],
    ]}
    value={value ? 'yes' : 'no'}
    onChange={locked ? undefined : (answer) => onChange(answer === 'yes')}
  />
);
