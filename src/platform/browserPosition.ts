import type { LatLng } from './geolocation';

/** Follows the device once the browser may tell its position; never asks for that by itself. */
export function followPosition(onMove: (position: LatLng) => void): () => void {
  let watch: number | undefined;
  let permission: PermissionStatus | undefined;
  const start = () => {
    if (permission?.state !== 'granted' || watch !== undefined) return;
    watch = navigator.geolocation.watchPosition(({ coords }) => onMove(coords));
  };
  const begin = async () => {
    permission = await navigator.permissions.query({ name: 'geolocation' });
    permission.addEventListener('change', start);
    start();
  };
  begin().catch(() => undefined);
  return () => {
    permission?.removeEventListener('change', start);
    if (watch !== undefined) navigator.geolocation.clearWatch(watch);
  };
}
