import { createStyles, rem } from './stylesheet';

type Small = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15 | 16 | 17 | 18 | 19 | 20;
type Step = Small | 25 | 30 | 35 | 40 | 45 | 50 | 55 | 60 | 65;

const steps = [...Array.from({ length: 20 }, (_, index) => index + 1), 25, 30, 35, 40, 45, 50, 55, 60, 65] as Step[];

/** `marginTop1` to `marginTop65`: space above, in rem. */
export const Margins = createStyles<`marginTop${Step}`>(
  () =>
    Object.fromEntries(steps.map((step) => [`marginTop${step}`, { marginTop: rem(step) }])) as Record<
      `marginTop${Step}`,
      object
    >,
);
