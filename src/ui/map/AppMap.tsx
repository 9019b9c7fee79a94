import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { PROVIDER_GOOGLE } from 'react-native-maps';

import type { Region } from '@/app/device/mapLocation';

export type AppMapProps = {
  /** The map moves there each time it is given another object. */
  region: Region;
  mapType?: 'standard' | 'satellite';
  /** A picture of the place, which can't be moved. */
  isFixed?: boolean;
  onMove?: () => void;
  /** After opening, and after every move by hand or by itself. */
  onRegionRest?: (region: Region) => void;
};

/** A map that fills its parent and shows where the device is, if the app may know. */
export function AppMap({ region, mapType = 'standard', isFixed = false, onMove, onRegionRest }: AppMapProps) {
  const map = useRef<MapView>(null);
  const [firstRegion] = useState(region);
  const shownRegion = useRef(region);
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    if (!isReady || region === shownRegion.current) return;
    shownRegion.current = region;
    map.current?.animateToRegion(region, 500);
  }, [isReady, region]);

  return (
    <MapView
      ref={map}
      style={StyleSheet.absoluteFill}
      provider={PROVIDER_GOOGLE}
      initialRegion={firstRegion}
      mapType={mapType}
      showsUserLocation
      showsMyLocationButton={false}
      toolbarEnabled={false}
      // A tilted map has another point under its centre than it reports.
      pitchEnabled={false}
      rotateEnabled={!isFixed}
      scrollEnabled={!isFixed}
      zoomEnabled={!isFixed}
      onMapReady={() => setReady(true)}
      onRegionChangeStart={onMove}
      onRegionChangeComplete={onRegionRest}
    />
  );
}
