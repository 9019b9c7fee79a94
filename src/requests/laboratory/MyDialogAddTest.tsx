import { useState } from 'react';
import { View } from 'react-native';

import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { searchFor } from '@/app/helpers/search';
import { Strings } from '@/app/texts/Strings';
import { ModalCard } from '@/ui/components/dialogs/ModalCard';
import { CheckBoxWithLabel } from '@/ui/components/fields/CheckBoxWithLabel';
import { DashboardTextInput } from '@/ui/components/fields/DashboardTextInput';
import { useChecks } from '@/ui/components/fields/FormArea';
import { Text } from '@/ui/components/Text';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';

import { nameColumn } from './entries';
import { PriceRow } from './PriceRow';
import { priceOf, type LabSample, type LabTest } from './samples';
import { SheetForm } from './SheetForm';

type Props = {
  arrayOfTests: LabTest[];
  sample: LabSample;
  onBackdropPress: () => void;
  onSubmit: (tests: LabTest[]) => void;
};

/** Picks the tests of one sample. Each opening begins with those that the sample has. */
export const MyDialogAddTest = ({
  isVisible,
  sample,
  ...picker
}: Omit<Props, 'sample'> & { isVisible: boolean; sample?: LabSample }) => (
  <ModalCard isVisible={isVisible} label={Strings.add_test} placement="bottom">
    {sample && <TestPicker key={sample.ordinal} sample={sample} {...picker} />}
  </ModalCard>
);

function TestPicker({ arrayOfTests, sample, onBackdropPress, onSubmit }: Props) {
  const [tickedIds, setTickedIds] = useState(sample.LabtestDatas.map(({ ID }) => ID));
  const [searchText, setSearchText] = useState('');
  const { passes, faults } = useChecks();

  const ticked = arrayOfTests.filter(({ ID }) => tickedIds.includes(ID));
  const isNamed = searchFor(searchText);
  const found = arrayOfTests.filter((test) => isNamed(test.CentralLabTestEN, test.CentralLabTestAR));
  // A sample can't be left without tests here, so without a tick it keeps its total.
  const total = Number(sample.NoOfSamples) * priceOf(ticked.length ? ticked : sample.LabtestDatas);
  const toggleItem = ({ ID }: LabTest) =>
    setTickedIds((ids) => (ids.includes(ID) ? ids.filter((other) => other !== ID) : [...ids, ID]));

  return (
    <SheetForm
      title={Strings.add_test}
      faults={faults}
      footer={
        <View>
          <Text style={[CommonStyles.normalText, FontSizes.fontSize11]}>{Strings.selected_test}</Text>
          <PriceRow name={Strings.total_Amount} price={`${roundToThirdDecimal(total)} ${Strings.omr}`} isBold />
        </View>
      }
      submitText={sample.LabtestDatas.length ? Strings.update : Strings.continue}
      onSubmit={() => passes([[!ticked.length, Strings.err_select_at_least_one]]) && onSubmit(ticked)}
      onCancel={onBackdropPress}
    >
      <DashboardTextInput
        placeholder={Strings.type_to_search}
        hidePlaceholder
        keyboardType="default"
        maxLength={50}
        value={searchText}
        onTextChange={setSearchText}
      />
      <View>
        <PriceRow name={Strings.test_name} price={Strings.price} isBold />
        {found.map((test) => (
          <PriceRow
            key={test.ID}
            name={
              <CheckBoxWithLabel
                labelText={test[nameColumn('CentralLabTest')]}
                isOn={ticked.includes(test)}
                onCheckChange={() => toggleItem(test)}
              />
            }
            price={roundToThirdDecimal(test.Price)}
          />
        ))}
      </View>
      {!found.length && <Text style={CommonStyles.normalText}>{Strings.no_data_found}</Text>}
    </SheetForm>
  );
}
