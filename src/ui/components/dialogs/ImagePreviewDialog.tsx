import { useWindowDimensions } from 'react-native';

import { Picture, type PictureName } from '../../art/Picture';
import { spoken } from '../../spoken';
import { rem } from '../../theme/stylesheet';
import { ModalCard } from './ModalCard';

type Props = {
  isVisible: boolean;
  sourceImage: PictureName;
  onBackdropPress: () => void;
};

/** Shows a sample picture, for instance where a bill has its account number. */
export function ImagePreviewDialog({ isVisible, sourceImage, onBackdropPress }: Props) {
  const width = Math.min(rem(320), useWindowDimensions().width * 0.92);
  return (
    <ModalCard isVisible={isVisible} label={spoken('picture')} width={320} onBackdropPress={onBackdropPress}>
      <Picture name={sourceImage} width={width} height={width / 2} label={spoken('picture')} />
    </ModalCard>
  );
}
