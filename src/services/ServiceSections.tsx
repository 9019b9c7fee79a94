import { View } from 'react-native';

import { isSet } from '@/app/helpers/JsonHelpers';
import { serviceName, type ServiceCategory } from '@/app/navigation/serviceMenu';
import type { ServiceMenuItem } from '@/app/replies/information';
import { SectionHeading } from '@/ui/components/content/SectionHeading';
import { ServiceGrid } from '@/ui/components/content/ServiceGrid';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import { pictureOf } from './menu';

type Props = { categories: ServiceCategory[]; fewestColumns?: number; onService: (service: ServiceMenuItem) => void };

/** Rows of the menu as tiles, under the names of their categories. */
export const ServiceSections = ({ categories, fewestColumns, onService }: Props) =>
  categories.map((category) => (
    <View key={category.MenuId} style={CommonStyles.wideColumn}>
      <SectionHeading text={serviceName(category)} />
      <ServiceGrid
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
