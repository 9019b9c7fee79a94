import { createStyles, rem } from './stylesheet';

type Step = 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15 | 16 | 17 | 18 | 19 | 20 | 21 | 22 | 23 | 24 | 25 | 26 | 27 | 28;
type Name = `fontSize${Step}`;

/** `fontSize8` to `fontSize28`: the size of a text, in rem. */
export const FontSizes = createStyles<Name>(
  () =>
    Object.fromEntries(
      Array.from({ length: 21 }, (_, index) => [`fontSize${index + 8}`, { fontSize: rem(index + 8) }]),
    ) as Record<Name, object>,
);
