import { Image, Pressable, View } from 'react-native';

import { DISPLAY_DATE_TIME_FORMAT } from '@/app/helpers/DateFormatter';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { SmrHistoryRow } from '@/app/replies/readings';
import { photoAddress } from '@/app/session/UserManager';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { FactGrid } from '@/readings/FactGrid';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { sheetDate, SmrSheet, type SheetProps } from './SmrSheet';

export type SmrInfo = { row: SmrHistoryRow; SMRImagePath: string };

type Props = SheetProps & { smrInfo?: SmrInfo; onImageClick: (imageData: string) => void };

export const statusOf = ({ StatusEn, StatusAR }: SmrHistoryRow) => byLanguage(StatusEn, StatusAR);

/** One reading, with the photo of its meter. */
export const SmrDetailsSheet = ({ smrInfo, onImageClick, ...sheet }: Props) => (
  <SmrSheet {...sheet} title={Strings.view_smr_details}>
    {smrInfo && <Details {...smrInfo} onImageClick={onImageClick} />}
  </SmrSheet>
);

function Details({ row, SMRImagePath, onImageClick }: SmrInfo & Pick<Props, 'onImageClick'>) {
  const uri = photoAddress(SMRImagePath);
  return (
    <View style={styles.details}>
      <FactGrid
        columns={2}
        facts={[
          ['account_number', row.AccountNumber],
          ['group_name', row.GroupName],
          ['water_meter_reading', row.Reading],
          ['water_meter_number', row.WaterMeterNo],
          ['reading_date', sheetDate(row.ReadingDate)],
          ['smr_creation_date', sheetDate(row.CreatedDateTime, DISPLAY_DATE_TIME_FORMAT)],
          ['status', statusOf(row)],
        ]}
      />
      <LabeledTextInput placeholder={Strings.remarks} value={textOf(row.Remarks)} editable={false} />
      <Pressable
        role="button"
        aria-label={Strings.smr_photo}
        onPress={() => onImageClick(uri)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Image aria-hidden source={{ uri }} resizeMode="contain" style={styles.photo} />
      </Pressable>
    </View>
  );
}

const styles = createStyles(() => ({
  details: { gap: rem(12) },
  photo: { width: '100%', height: rem(160) },
  pressed: { opacity: 0.6 },
}));
