/*
 * Shows one picture, half as high as it is wide, in a modal card without buttons; the backdrop is
 * the only thing that calls back.
 */
import { useWindowDimensions } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { Picture, type PictureName } from '@/ui/art/Picture';
import { rem } from '@/ui/theme/stylesheet';

import { ModalCard } from './ModalCard';

type Props = {
  isVisible: boolean;
  sourceImage: PictureName;
  onBackdropPress: () => void;
};

/** Shows a sample picture, for instance where a bill has its account number. */
export function ImagePreviewDialog({ isVisible, sourceImage, onBackdropPress }: Props) {
  // With `rem(320)` at 320, a window 300 wide gives a picture of 276 by 138.
  const width = Math.min(rem(320), useWindowDimensions().width * 0.92);
  return (
    <ModalCard isVisible={isVisible} label={Strings.picture} width={320} onBackdropPress={onBackdropPress}>
      <Picture name={sourceImage} width={width} height={width / 2} label={Strings.picture} />
    </ModalCard>
  );
}
