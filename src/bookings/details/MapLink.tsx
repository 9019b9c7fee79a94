import { textOf } from '@/app/helpers/JsonHelpers';
import type { BranchRow } from '@/app/replies/bookings';
import { Strings } from '@/app/texts/Strings';
import { linkTo } from '@/platform/text';
import { Text } from '@/ui/components/Text';
import { colorMainApp } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** Opens a place in the device's maps. A place without a web link has no button. */
export function MapLink({ place }: { place: BranchRow }) {
  const address = textOf(place.BranchGeoLocation).trim();
  if (!/^https?:\/\//i.test(address)) return null;
  return (
    <Text {...linkTo(address)} style={[CommonStyles.semiBoldText, styles.link]}>
      {Strings.view_map_location}
    </Text>
  );
}

const styles = createStyles(() => ({
  link: {
    alignSelf: 'flex-start',
    marginTop: rem(12),
    paddingHorizontal: rem(16),
    paddingVertical: rem(11),
    color: colorMainApp,
    borderWidth: 1,
    borderColor: colorMainApp,
    borderRadius: rem(22),
  },
}));
