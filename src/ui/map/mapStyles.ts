import { colorMainWhite } from '@/ui/theme/Colors';
import { createStyles, rem } from '@/ui/theme/stylesheet';

const card = () => ({
  backgroundColor: colorMainWhite,
  borderWidth: 1,
  borderColor: colorMainWhite,
  borderRadius: rem(8),
  elevation: 3,
  boxShadow: '0 1px 4px rgba(42, 55, 78, 0.3)',
});

/** What lies over a map. */
export const mapStyles = createStyles(() => ({
  card: card(),
  searchBar: { ...card(), minHeight: 44, paddingHorizontal: rem(10) },
}));
