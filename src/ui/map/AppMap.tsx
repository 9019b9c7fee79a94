import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';

import type { LatLng, Region } from '@/app/device/mapLocation';
import { Picture } from '@/ui/art/Picture';

export type AppMapProps = {
  /** The map moves there each time it is given another object. */
  region: Region;
  mapType?: 'standard' | 'satellite';
  marker?: LatLng & { title: string };
  /** A picture of the place, which can't be moved. */
  isFixed?: boolean;
  onMove?: () => void;
  /** After opening, and after every move by hand or by itself. */
  onRegionRest?: (region: Region) => void;
};

const MARKER_SIZE = 40;

/** A map that fills its parent and shows where the device is, if the app may know. */
export function AppMap({ region, mapType = 'standard', marker, isFixed = false, onMove, onRegionRest }: AppMapProps) {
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
    >
      {marker && (
        <Marker coordinate={marker} title={marker.title} anchor={{ x: 0.5, y: 1 }}>
          <Picture name="ic_marker_default_android" width={MARKER_SIZE} height={MARKER_SIZE} />
        </Marker>
      )}
    </MapView>
  );
}
