import { useEffect, useRef, useState } from 'react';

import { Strings } from '@/app/texts/Strings';

import type { AppMapProps } from './AppMap';
import type { LeafletMap } from './LeafletMap';

export function AppMap(props: AppMapProps) {
  const { region, mapType = 'standard', isFixed } = props;
  const box = useRef<HTMLDivElement>(null);
  const latest = useRef(props);
  const [map, setMap] = useState<LeafletMap>();

  useEffect(() => {
    latest.current = props;
  });

  useEffect(() => {
    let built: LeafletMap | undefined;
    let isGone = false;
    import('./LeafletMap').then(({ LeafletMap }) => {
      if (isGone || !box.current) return;
      built = new LeafletMap(box.current, {
        region: latest.current.region,
        isFixed,
        onMove: () => latest.current.onMove?.(),
        onRest: (rested) => latest.current.onRegionRest?.(rested),
      });
      setMap(built);
    });
    return () => {
      isGone = true;
      built?.remove();
    };
  }, [isFixed]);

  useEffect(() => map?.moveTo(region), [map, region]);
  useEffect(() => map?.setType(mapType), [map, mapType]);

  return (
    <div
      ref={box}
      role="region"
      aria-label={Strings.map_location}
      // What a fixed map shows stands beside it as text.
      inert={isFixed}
      style={{ position: 'absolute', inset: 0 }}
    />
  );
}
