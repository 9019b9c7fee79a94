import { Image, Pressable, View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Picture } from '@/ui/art/Picture';
import { Glyph } from '@/ui/components/icons/Glyph';
import { Text } from '@/ui/components/Text';
import { colorMainBlue } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** A picture or document that a screen has collected. */
export type PhotoTileItem = {
  imageUri: string;
  /** The MIME type of a picked file, or the extension of a stored one. */
  type?: string;
  isPDF?: boolean;
  /** The server's handle of a stored file. */
  Token?: string;
  fileName?: string;
  imagePath?: string;
  base64String?: string;
};

type Props = {
  arrayImages: PhotoTileItem[];
  maxImageCount: number;
  /** For documents, whose tiles all look alike. */
  showsNames?: boolean;
  onImagePickClick: () => void;
  /** A tap on the tile at that position. */
  onOpen?: (position: number) => void;
  onImagesUpdated: (list: PhotoTileItem[], deletedToken: string) => void;
};

/** What a finger needs. */
const TARGET = 44;

/** A tile for each collected picture, and one to add another while there is room. */
export function PhotoTilePicker(props: Props) {
  const { arrayImages, maxImageCount, showsNames, onImagePickClick, onOpen, onImagesUpdated } = props;
  const remove = (item: PhotoTileItem) => {
    const position = arrayImages.indexOf(item);
    if (position < 0) return;
    arrayImages.splice(position, 1);
    onImagesUpdated(arrayImages, item.Token ?? '');
  };

  return (
    <View style={styles.tiles}>
      {arrayImages.map((item, i) => {
        const name = item.fileName ?? String(i + 1);
        return (
          <View key={item.imageUri + i} style={styles.cell}>
            <View style={styles.row}>
              {onOpen ? (
                <Pressable role="button" aria-label={name} onPress={() => onOpen(i)} style={styles.tile}>
                  <TilePicture item={item} />
                </Pressable>
              ) : (
                <View accessible role="img" aria-label={name} style={styles.tile}>
                  <TilePicture item={item} />
                </View>
              )}
              <Pressable
                role="button"
                aria-label={`${Strings.delete} ${name}`}
                onPress={() => remove(item)}
                style={styles.remove}
              >
                <Picture name="img_delete_cancel" width={rem(24)} height={rem(24)} />
              </Pressable>
            </View>
            {showsNames && (
              <Text aria-hidden numberOfLines={2} style={[CommonStyles.normalText, styles.name]}>
                {name}
              </Text>
            )}
          </View>
        );
      })}
      {arrayImages.length < maxImageCount && (
        <Pressable role="button" aria-label={Strings.upload} onPress={onImagePickClick}>
          <Picture name="img_camera_pick_image" width={rem(64)} height={rem(64)} />
        </Pressable>
      )}
    </View>
  );
}

function TilePicture({ item: { imageUri, type = '', isPDF } }: { item: PhotoTileItem }) {
  if (isPDF) return <Glyph name="picture-as-pdf" size={rem(36)} color={colorMainBlue} />;
  if (imageUri.includes('.doc') || type.includes('doc') || type.includes('word')) {
    return <Picture name="ic_dash_option_pay_plan_request" width={rem(62)} height={rem(62)} />;
  }
  return <Image source={{ uri: imageUri }} resizeMode="cover" style={styles.picture} />;
}

const styles = createStyles(() => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', rowGap: rem(12), paddingVertical: rem(8) },
  cell: { width: rem(64) + TARGET, alignItems: 'flex-start' },
  row: { flexDirection: 'row' },
  tile: {
    width: rem(64),
    height: rem(64),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: rem(1),
    borderColor: colorMainBlue,
    borderRadius: rem(7),
  },
  picture: { width: '100%', height: '100%' },
  // Beside the tile, so that no tap on the tile deletes it.
  remove: { width: TARGET, height: TARGET, alignItems: 'flex-start', paddingStart: rem(2) },
  name: { maxWidth: '92%', marginTop: rem(4), fontSize: rem(11) },
}));
