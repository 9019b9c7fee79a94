import { useState } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { Text } from '@/ui/components/Text';
import { colorMainBlue, colorMainWhite, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { FontSizes } from '@/ui/theme/FontSizes';
import { createStyles, rem } from '@/ui/theme/stylesheet';

type Props = {
  title: string;
  arrayData: { title: string; value: string }[];
  /** Adds a remarks field. */
  isCustomerDetails?: boolean;
};

/** Read-only rows of titles and values under a title bar. */
export function TitleValueCard({ title, arrayData, isCustomerDetails = false }: Props) {
  const [remarks, setRemarks] = useState('');
  const cell = [CommonStyles.semiBoldText, FontSizes.fontSize12];
  return (
    <View style={styles.card}>
      <View style={styles.titleBar}>
        <Text role="heading" aria-level={2} style={[CommonStyles.semiBoldText, styles.title]}>
          {title}
        </Text>
      </View>
      <View style={styles.body}>
        {arrayData.map((row, index) => (
          <View key={index} style={styles.row}>
            <Text style={[cell, styles.rowTitle]}>{row.title}</Text>
            <Text style={[cell, styles.rowValue]}>{row.value}</Text>
          </View>
        ))}
        {isCustomerDetails && (
          <View style={styles.remarks}>
            <LabeledTextInput
              placeholder={Strings.remarks}
              isMandatory={false}
              isMultiline
              maxLength={200}
              customTextInputStyle={styles.remarksInput}
              value={remarks}
              onTextChange={setRemarks}
            />
          </View>
        )}
      </View>
      <View style={styles.bottomBar} />
    </View>
  );
}

const styles = createStyles(() => ({
  card: { flex: 1, marginHorizontal: rem(15) },
  titleBar: {
    minHeight: rem(36),
    justifyContent: 'center',
    paddingHorizontal: rem(15),
    borderTopStartRadius: rem(6),
    borderTopEndRadius: rem(6),
    backgroundColor: colorMainBlue,
  },
  title: { color: colorMainWhite },
  body: {
    flexGrow: 1,
    paddingHorizontal: rem(18),
    paddingTop: rem(1),
    paddingBottom: rem(20),
    backgroundColor: colorMainWhite,
  },
  row: { flexDirection: 'row', marginTop: rem(9) },
  rowTitle: { width: '45%', paddingEnd: rem(8) },
  rowValue: { width: '55%', color: colorTextGreyDark },
  remarks: { marginTop: rem(15) },
  remarksInput: { height: rem(70), textAlignVertical: 'top' },
  bottomBar: {
    height: rem(8),
    borderBottomStartRadius: rem(6),
    borderBottomEndRadius: rem(6),
    backgroundColor: colorMainBlue,
  },
}));
