import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { LocationHelper } from '@/app/device/LocationHelper';
import { latLng, placeAt } from '@/app/device/mapLocation';
import { LocationField } from '@/ui/map/LocationField';
import { FullMapScreen } from '@/ui/pages/FullMapScreen';

import { Example } from './Example';
import { PAGE, pageNavigation } from './pageNavigation';

/** The small map of a form, which opens the picker in its place. */
export function MapSection() {
  const [place, setPlace] = useState(placeAt(latLng, '', ''));
  const [isOpen, setOpen] = useState(false);

  useEffect(() => LocationHelper.initGeocoder(), []);

  if (isOpen) {
    const params = { stateParams: place, onReturnData: setPlace };
    return (
      <View style={{ height: 600 }}>
        <FullMapScreen navigation={pageNavigation(() => setOpen(false))} route={{ key: PAGE, name: PAGE, params }} />
      </View>
    );
  }
  return (
    <>
      <Example name="LocationField, opens FullMapScreen">
        <LocationField {...place} onPress={() => setOpen(true)} />
      </Example>
      <Example name="LocationField, disabled">
        <LocationField {...place} onPress={() => setOpen(true)} disabled />
      </Example>
    </>
  );
}
