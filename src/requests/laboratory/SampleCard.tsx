/*
 * Draws one sample of a laboratory request as a card that folds, with its fields and tests inside.
 * Whether the request has a task decides the mode: without one the fields can be edited and
 * PickedTests offers the test buttons, with one the fields are locked and QuotedTest shows the
 * quoted prices. The card keeps no state of its own. Edits, and even folding, go up through
 * onChange as partial samples, and the new value comes back in the props.
 */
import { Pressable, View } from 'react-native';

import { roundToThirdDecimal, roundTothirdDecimalWithoutRoundOff } from '@/app/helpers/CommonUtils';
import { isSame } from '@/app/helpers/JsonHelpers';
import { Strings } from '@/app/texts/Strings';
import { SummaryBox } from '@/requests/common/blocks/SummaryBox';
import { GlyphButton } from '@/ui/components/buttons/GlyphButton';
import { IconButton } from '@/ui/components/buttons/IconButton';
import { AccordionCard } from '@/ui/components/content/Accordion';
import { FieldGroup } from '@/ui/components/fields/FieldGroup';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { SelectField } from '@/ui/components/fields/SelectField';
import { Text } from '@/ui/components/Text';
import { colorErrorRed } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { nameColumn, masterData, type LabRequestData } from './entries';
import { PriceRow } from './PriceRow';
import { sampleFields, type LabSample, type LabTest } from './samples';

/**
 * Shared by the description and the number of samples, since both get their limits from the input
 * helper.
 */
const LONGEST_TEXT = 50000;

type Props = {
  request: LabRequestData;
  value: LabSample;
  /**
   * Receives just the fields that changed, so the owner has to merge them into the sample rather
   * than replace it.
   */
  onChange: (change: Partial<LabSample>) => void;
  /**
   * Used for adding as well as editing: both buttons open the same choice of tests.
   */
  onPickTests: () => void;
  /** The first sample stays. */
  onRemove?: () => void;
};

/** One sample with its tests. Only a new request can change it. */
export function SampleCard(props: Props) {
  const { request, value, onChange, onRemove } = props;
  // Uses the sample's own ordinal, not its place in the list, so the titles of the other samples
  // stay the same when one is removed.
  const title = `${Strings.sample_no} ${value.ordinal}`;
  return (
    <View>
      <AccordionCard
        title={title}
        isOpen={value.isOpen}
        onPress={() => onChange({ isOpen: !value.isOpen })}
        renderBody={() => <SampleFields {...props} />}
      />
      {onRemove && !request.task && (
        <Pressable role="button" aria-label={`${Strings.cancel} ${title}`} onPress={onRemove} style={styles.remove}>
          <Text style={[CommonStyles.semiBoldText, styles.red]}>{Strings.cancel}</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The sample type is stored as the name in the current language, because the selected row is read
 * through nameColumn. The same column is the list's keyString, so the stored value and the listed
 * names match as long as the language does.
 */
function SampleFields(props: Props) {
  const { request, value, onChange } = props;
  const fields = sampleFields(value);
  // Builds the props that both text inputs have in common, so locking, limit and field key cannot
  // differ between them. The narrow type of name admits just the two fields that hold typed text.
  const input = (name: 'SampleTypeDesc' | 'NoOfSamples') => ({
    field: fields[name],
    value: value[name],
    // The computed key limits the change to one field: typing 3 into the number of samples sends {
    // NoOfSamples: '3' }. The value stays text; no number is parsed here.
    onTextChange: (text: string) => onChange({ [name]: text }),
    editable: !request.task,
    isMandatory: true,
    maxLength: LONGEST_TEXT,
  });
  return (
    <View style={styles.fields}>
      <SelectField
        field={fields.SampleType}
        label={Strings.sample_Type}
        title={Strings.service_type}
        isMandatory
        disabled={!!request.task}
        value={value.SampleType}
        items={masterData(request).SampleType ?? []}
        keyString={nameColumn('SampleType')}
        onSelect={(row) => onChange({ SampleType: row[nameColumn('SampleType')] })}
      />
      <LabeledTextInput
        {...input('SampleTypeDesc')}
        placeholder={Strings.description}
        keyboardType="default"
        isMultiline
        lines={2}
      />
      <LabeledTextInput {...input('NoOfSamples')} placeholder={Strings.number_Of_Samples} keyboardType="numeric" />
      <Text role="heading" style={CommonStyles.semiBoldText}>
        {Strings.test}
      </Text>
      {!value.LabtestDatas.length && <Text style={CommonStyles.normalText}>{Strings.no_test_added}</Text>}
      {request.task ? (
        value.LabtestDatas.map((test, i) => <QuotedTest key={i} request={request} test={test} />)
      ) : (
        <PickedTests {...props} />
      )}
    </View>
  );
}

/**
 * Lists the chosen tests with their prices and the buttons that change the choice. The delete
 * button empties the whole list in one step, without asking here; single tests are changed through
 * onPickTests. The group's value is the number of tests, so it changes whenever tests are added or
 * cleared.
 */
function PickedTests({ value, onChange, onPickTests }: Props) {
  const tests = value.LabtestDatas;
  return (
    <FieldGroup field={sampleFields(value).LabtestDatas} value={tests.length}>
      {tests.length > 0 && <PriceRow name={Strings.test_name} price={Strings.rate} isBold />}
      {tests.map((test) => (
        <PriceRow key={test.ID} name={test[nameColumn('CentralLabTest')]} price={roundToThirdDecimal(test.Price)} />
      ))}
      <View style={styles.buttons}>
        <IconButton
          btnText={Strings.add_test}
          iconName="ios-add-circle-outline"
          customWidth={rem(135)}
          marginTop={0}
          btnClickEvent={onPickTests}
        />
        {tests.length > 0 && (
          <View style={styles.glyphs}>
            <GlyphButton glyph="pencil" label={`${Strings.edit} ${Strings.test}`} onPress={onPickTests} />
            <GlyphButton
              glyph="delete"
              label={`${Strings.delete} ${Strings.test}`}
              color={colorErrorRed}
              onPress={() => onChange({ LabtestDatas: [] })}
            />
          </View>
        )}
      </View>
    </FieldGroup>
  );
}

/**
 * Shows a test with its price, highest discount rate and discounted price. These figures go
 * through the helper without rounding off, unlike the prices in PickedTests.
 */
function QuotedTest({ request, test }: { request: LabRequestData; test: LabTest }) {
  // Looks the test up by TestType to take its name from the lists. If the list is absent or has no
  // such row, listed is undefined and the name comes from the test itself.
  const listed = masterData(request).CentrallabTest?.find(({ TestType }) => isSame(TestType, test.TestType));
  return (
    <SummaryBox
      isInset
      lines={[
        [
          ['test_name', (listed ?? test)[nameColumn('CentralLabTest')]],
          ['rate', roundTothirdDecimalWithoutRoundOff(test.Price)],
        ],
        [
          ['max_discount_rate', roundTothirdDecimalWithoutRoundOff(test.MaxDiscRate)],
          ['discounted_Rate', roundTothirdDecimalWithoutRoundOff(test.DiscountedPrice)],
        ],
      ]}
    />
  );
}

/**
 * The glyphs style keeps pencil and delete together as one child; otherwise space-between would
 * spread the three buttons across the row.
 */
const styles = createStyles(() => ({
  fields: { gap: rem(12) },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: rem(8) },
  glyphs: { flexDirection: 'row' },
  remove: { alignSelf: 'flex-end', justifyContent: 'center', minHeight: 44, paddingHorizontal: rem(12) },
  red: { color: colorErrorRed },
}));
