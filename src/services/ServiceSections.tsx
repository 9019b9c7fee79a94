import { View } from 'react-native';

import { isSet } from '@/app/helpers/JsonHelpers';
import { serviceName, type ServiceCategory } from '@/app/navigation/serviceMenu';
import type { ServiceMenuItem } from '@/app/replies/information';
import { SectionHeading } from '@/ui/components/content/SectionHeading';
import { ServiceGrid } from '@/ui/components/content/ServiceGrid';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { pictureOf } from './menu';

const looks = {
  catalogue: { column: 'wideColumn', fewestColumns: 4, toHeading: (name: string) => name },
  // Beside the headings of the page, which are in capitals.
  prepaid: { column: 'column', fewestColumns: 3, toHeading: (name: string) => name.toUpperCase() },
} as const;

type Props = {
  place: keyof typeof looks;
  categories: ServiceCategory[];
  onService: (service: ServiceMenuItem) => void;
};

/** Rows of the menu as tiles, under the names of their categories. */
export function ServiceSections({ place, categories, onService }: Props) {
  const { column, fewestColumns, toHeading } = looks[place];
  return categories.map((category) => (
    <View key={category.MenuId} style={CommonStyles[column]}>
      <SectionHeading text={toHeading(serviceName(category))} />
      <ServiceGrid
        column={column}
        fewestColumns={fewestColumns}
        tiles={category.childMenu.map((service) => ({
          title: serviceName(service),
          picture: pictureOf(service),
          isOn: isSet(service.quickMenu),
          onPress: () => onService(service),
        }))}
      />
    </View>
  ));
}
