import { Image, Pressable, ScrollView, View } from 'react-native';

import { Strings } from '../../../app/Strings';
import { Picture } from '../../art/Picture';
import { colorMainBlue } from '../../theme/Colors';
import { createStyles, rem } from '../../theme/stylesheet';
import { Glyph } from '../icons/Glyph';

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
  onImagePickClick: () => void;
  onImagesUpdated: (list: PhotoTileItem[], deletedToken: string) => void;
};

/** A strip of tiles, one for each collected picture, with a tile to add another while there is room. */
export function PhotoTilePicker({ arrayImages, maxImageCount, onImagePickClick, onImagesUpdated }: Props) {
  const remove = (item: PhotoTileItem) => {
    const position = arrayImages.indexOf(item);
    if (position < 0) return;
    arrayImages.splice(position, 1);
    onImagesUpdated(arrayImages, item.Token ?? '');
  };

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      {arrayImages.map((item, i) => (
        <View key={item.imageUri + i} style={styles.cell}>
          <View style={styles.tile}>
            <TilePicture item={item} />
          </View>
          <Pressable
            role="button"
            aria-label={`${Strings.delete} ${item.fileName ?? i + 1}`}
            onPress={() => remove(item)}
            style={styles.remove}
          >
            <Picture name="img_delete_cancel" width={rem(24)} height={rem(24)} />
          </Pressable>
        </View>
      ))}
      {arrayImages.length < maxImageCount && (
        <Pressable role="button" aria-label={Strings.upload} onPress={onImagePickClick} style={styles.cell}>
          <Picture name="img_camera_pick_image" width={rem(64)} height={rem(64)} />
        </Pressable>
      )}
    </ScrollView>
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
  cell: { width: rem(90), height: rem(90), paddingTop: rem(8), alignItems: 'center' },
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
  // The mark is small, what a finger hits is not.
  remove: { position: 'absolute', top: 0, end: 0, width: 44, height: 44, alignItems: 'flex-end' },
}));
