import { Picture } from '@/ui/art/Picture';
import { createStyles, rem } from '@/ui/theme/stylesheet';

const SIZE = 40;

/** Lies over a map and marks its centre with its tip. */
export const CentrePin = () => (
  <Picture name="ic_marker_default_android" width={rem(SIZE)} height={rem(SIZE)} style={styles.pin} />
);

const styles = createStyles(() => ({
  pin: {
    position: 'absolute',
    top: '50%',
    start: '50%',
    marginTop: -rem(SIZE),
    marginStart: -rem(SIZE / 2),
    pointerEvents: 'none',
  },
}));
