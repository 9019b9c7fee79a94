import dayjs from 'dayjs';
import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import type { LabMasterData } from '@/app/replies/laboratory';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { DateField } from '@/ui/components/fields/DateField';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { recordFields, samplingMethodOf, type CustodyRecord } from './custody';
import { nameColumn } from './entries';

type Props = { lists: LabMasterData; value: CustodyRecord; onChange: (change: Partial<CustodyRecord>) => void };

/** How, when and in what one sample was taken. */
export function CustodyFields({ lists, value, onChange }: Props) {
  const fields = recordFields(value);
  return (
    <View style={styles.fields}>
      <SelectField
        field={fields.SamplingMethodEN}
        label={Strings.sampling_method}
        title={Strings.select_sampling_method}
        isMandatory
        value={textOf(samplingMethodOf(value))}
        items={lists.SampleMethod ?? []}
        keyString={nameColumn('SampleMethod')}
        onSelect={(row) => onChange({ SamplingMethodEN: row.SampleMethodEN, SamplingMethodAR: row.SampleMethodAR })}
      />
      <DateField
        field={fields.SampleTime}
        label={Strings.sampling_time}
        isMandatory
        withTime
        value={value.SampleTime}
        onSelect={(time) => onChange({ SampleTime: dayjs(time).startOf('minute').toDate(), savedTime: undefined })}
      />
      <LabeledTextInput placeholder={Strings.description} value={textOf(value.SampleTypeDesc)} editable={false} />
      <LabeledTextInput placeholder={Strings.sample_Type} value={textOf(value.SampleType)} editable={false} />
      <SelectField
        label={Strings.size_of_container}
        title={Strings.select_size_of_containers}
        value={textOf(value.ContainerTypeAR ? value[nameColumn('ContainerType')] : value.SizeOfContainer)}
        items={lists.SizeofContainer ?? []}
        keyString={byLanguage('SizeOfContainer', 'SizeOfContainerAR')}
        onSelect={(row) => onChange({ ContainerTypeEN: row.SizeOfContainer, ContainerTypeAR: row.SizeOfContainerAR })}
      />
      <LabeledTextInput
        field={fields.NumberOfContainer}
        placeholder={Strings.number_of_container}
        keyboardType="numeric"
        value={textOf(value.NumberOfContainer)}
        onTextChange={(NumberOfContainer) => onChange({ NumberOfContainer })}
      />
    </View>
  );
}

const styles = createStyles(() => ({ fields: { gap: rem(12) } }));
