import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { textOf } from '@/app/helpers/JsonHelpers';
import { isNumeric } from '@/app/helpers/Validators';
import { Strings } from '@/app/texts/Strings';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Note } from '@/ui/components/content/Note';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { colorMainBlue, colorTextGreyDark, errorColorRed } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import type { HoldFigures } from './VisitorHold';

type Props = Pick<ComponentProps<typeof LabeledTextInput>, 'field' | 'value' | 'onTextChange'> &
  HoldFigures & { onUpdate: () => void };

/** The number of visitors, the button that holds their places, and how many places are left. */
export function VisitorCount({ availableVisitors, lastBookedCount, onUpdate, ...input }: Props) {
  const isIdle = !isNumeric(input.value) || !Number(input.value) || input.value === lastBookedCount;
  return (
    <>
      <View style={styles.row}>
        <View style={styles.asked}>
          <FieldLabel text={Strings.no_of_visitores} isMandatory />
          <View style={styles.entry}>
            <View style={styles.count}>
              <LabeledTextInput
                {...input}
                hidePlaceholder
                isMandatory
                placeholder={Strings.no_of_visitores}
                differentHintPlaceholder="00"
                keyboardType="number-pad"
                maxLength={2}
              />
            </View>
            <RippleButton
              btnText={Strings.update}
              btnClickEvent={onUpdate}
              isClickDisabled={isIdle}
              backgroundColor={isIdle ? colorTextGreyDark : colorMainBlue}
              customStyle={styles.update}
              marginTop={0}
            />
          </View>
        </View>
        <View style={styles.available}>
          <LabeledTextInput placeholder={Strings.avail_visitors} value={textOf(availableVisitors)} editable={false} />
        </View>
      </View>
      <Note text={Strings.err_number_of_visitors} color={errorColorRed} />
    </>
  );
}

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: rem(15) },
  asked: { flex: 3 },
  available: { flex: 2 },
  entry: { flexDirection: 'row', gap: rem(8) },
  count: { width: rem(56) },
  update: { flex: 1, width: 'auto', alignSelf: 'stretch' },
}));
