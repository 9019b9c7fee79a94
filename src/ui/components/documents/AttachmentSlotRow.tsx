import { ActivityIndicator, Pressable, View } from 'react-native';

import { isStoredFile, type AttachmentSlot, type ChildAttachment } from '@/app/device/attachments';
import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { FieldGroup } from '@/ui/components/fields/FieldGroup';
import { Star } from '@/ui/components/fields/FieldLabel';
import { CustomIcon } from '@/ui/components/icons/CustomIcon';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { hasFile, slotFields } from '@/ui/forms/slots';
import {
  colorCountryCodeBox,
  colorLightestGrey,
  colorMainBlue,
  colorMainBlueTransparent,
  colorRippleMainApp,
  colorTextBlack,
  colorTextGreyDark,
  colorTextHeavy,
} from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { AttachmentUrlField } from './AttachmentUrlField';
import { FileBar } from './FileBar';

type Props = {
  slot: AttachmentSlot;
  /** A PDF that was picked for it is being checked. */
  isCounting?: boolean;
  showsCamera?: boolean;
  showsFileName?: boolean;
  onPick?: (slot: AttachmentSlot) => void;
  onOpen: (child: ChildAttachment) => void;
  onRemove?: (slot: AttachmentSlot, child: ChildAttachment) => void;
  onUrlChange?: (slot: AttachmentSlot, text: string) => void;
};

/** One kind of document: its title, the way to add a file, and the files that it holds. */
export function AttachmentSlotRow(props: Props) {
  const { slot, isCounting, showsCamera, showsFileName, onPick, onOpen, onRemove, onUrlChange } = props;
  const { attachmentTitle: title, attachmentFile: file, isMandatory } = slot;
  const isFilled = hasFile(slot);
  const fields = slotFields(slot);
  return (
    <View style={styles.slot}>
      <FieldGroup field={fields.files} value={file.uri} style={styles.head}>
        <View style={styles.titleColumn}>
          <Text style={CommonStyles.semiBoldText}>
            {title}
            {isMandatory !== false && <Star />}
          </Text>
          <FileBar isFilled={isFilled} slides={!slot.isAlreadyUploaded} />
          {showsFileName && 'fileName' in file && <Text style={styles.fileName}>{file.fileName}</Text>}
        </View>
        {onPick && (
          <View style={styles.tileColumn}>
            <Pressable
              role="button"
              aria-label={`${Strings.upload} ${title}`}
              onPress={() => onPick(slot)}
              style={({ pressed }) => [styles.tile, isFilled && styles.filledTile, pressed && styles.pressed]}
            >
              {showsCamera ? (
                <Picture name="img_camera_pick_image" width={rem(30)} height={rem(30)} />
              ) : (
                <CustomIcon name="ic_upload" size={rem(20)} color={colorTextBlack} />
              )}
            </Pressable>
          </View>
        )}
      </FieldGroup>

      <View style={styles.files}>
        {slot.arrayChildAttachments?.map((child) => (
          <View key={child.attachmentId} style={styles.half}>
            <View style={styles.chip}>
              <Pressable role="button" onPress={() => onOpen(child)} style={styles.chipText}>
                <Text numberOfLines={1} style={styles.chipTitle}>
                  {child.attachmentTitle}
                </Text>
                {!isStoredFile(child.attachmentFile) && (
                  <Text numberOfLines={1} style={styles.chipName}>
                    {child.attachmentFile.fileName}
                  </Text>
                )}
              </Pressable>
              {onRemove && (
                <Pressable
                  role="button"
                  aria-label={`${Strings.delete} ${child.attachmentTitle}`}
                  onPress={() => onRemove(slot, child)}
                  style={styles.remove}
                >
                  <View style={styles.removeFace}>
                    <Glyph name="close" size={rem(15)} color={colorMainBlue} />
                  </View>
                </Pressable>
              )}
            </View>
          </View>
        ))}
      </View>

      {isCounting && (
        <View role="status" style={styles.counting}>
          <ActivityIndicator aria-hidden color={colorMainBlue} />
          <Text style={styles.fileName}>{Strings.counting_pages}</Text>
        </View>
      )}

      {slot.showAttachmentUrlInput && (
        <AttachmentUrlField
          field={fields.url}
          value={slot.attachmentUrlInput ?? ''}
          isMandatory={slot.isUrlMandetory}
          maxLength={255}
          onTextChange={(text) => onUrlChange?.(slot, text)}
        />
      )}
    </View>
  );
}

const styles = createStyles(({ fontSemiBold, fontRegular }) => ({
  slot: { marginTop: rem(16) },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: rem(64) },
  titleColumn: { flex: 3, gap: rem(10) },
  fileName: { fontSize: rem(11), fontFamily: fontRegular, color: colorTextGreyDark },
  tileColumn: { flex: 1, alignItems: 'flex-end' },
  tile: {
    width: rem(50),
    height: rem(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rem(6),
    backgroundColor: colorLightestGrey,
  },
  filledTile: { backgroundColor: colorRippleMainApp },
  pressed: { opacity: 0.7 },

  counting: { flexDirection: 'row', alignItems: 'center', gap: rem(8), minHeight: 44 },
  files: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -rem(3) },
  half: { width: '50%', padding: rem(3) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderWidth: rem(1.3),
    borderColor: colorCountryCodeBox,
    borderRadius: rem(20),
  },
  chipText: { flex: 1, minHeight: 44, justifyContent: 'center', paddingStart: rem(10) },
  chipTitle: {
    fontSize: rem(11),
    fontFamily: fontSemiBold,
    color: colorTextHeavy,
  },
  chipName: {
    fontSize: rem(10),
    fontFamily: fontRegular,
    color: colorTextGreyDark,
  },
  // What a finger hits reaches under the end of the title.
  remove: { width: 44, height: 44, marginStart: -12, paddingEnd: 8, alignItems: 'flex-end', justifyContent: 'center' },
  removeFace: {
    width: rem(22),
    height: rem(22),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rem(11),
    backgroundColor: colorMainBlueTransparent,
  },
}));
