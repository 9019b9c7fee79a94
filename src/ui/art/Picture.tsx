import { Drawing, type DrawingProps } from './Drawing';
import { pictures } from './pictures';

export type PictureName = keyof typeof pictures;

/** Loads every picture: what the first screens show stands in `startPictures` and is drawn with `Drawing`. */
export function Picture({ name, ...drawing }: DrawingProps & { name: PictureName }) {
  return <Drawing svg={pictures[name]} {...drawing} />;
}
