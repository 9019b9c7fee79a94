import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { Text } from '@/ui/components/Text';
import type { Field } from '@/ui/forms/checks';
import { CommonStyles } from '@/ui/theme/CommonStyles';

type Props = { field: Field; isOn: boolean; onChange: (isOn: boolean) => void };

/** Who has no water account yet promises to name it later. */
export const Undertaking = ({ field, isOn, onChange }: Props) => (
  <View role="group" aria-label={Strings.water_account_undertaken}>
    <FieldLabel text={Strings.water_account_undertaken} isMandatory />
    <CheckBoxWithLabel field={field} labelText={Strings.i_agree} isOn={isOn} onCheckChange={() => onChange(!isOn)} />
    <Text style={CommonStyles.normalText}>{Strings.i_understood_sewage}</Text>
  </View>
);
