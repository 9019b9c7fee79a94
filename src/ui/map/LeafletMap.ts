import * as leaflet from 'leaflet';

import type { LatLng, Region } from '@/app/device/mapLocation';
import { settings } from '@/app/settings';
import { addStyle } from '@/platform/addStyle';
import { followPosition } from '@/platform/browserPosition';

import { leafletStyles } from './leafletStyles';

type Options = {
  region: Region;
  isFixed?: boolean;
  onMove: () => void;
  onRest: (region: Region) => void;
};

const MAX_ZOOM = 19;

const toPoint = ({ latitude, longitude }: LatLng) => leaflet.latLng(latitude, longitude);

addStyle(leafletStyles);

/** The browser's map. Its code is loaded when a map is first shown. */
export class LeafletMap {
  private map: leaflet.Map;
  private tiles: leaflet.TileLayer;
  private shownRegion: Region;
  /** It came while the map was hidden, and had no size to fit it into. */
  private isRegionDue = false;
  private stopFollowing: () => void;
  private resizing: ResizeObserver;

  constructor(box: HTMLElement, { region, isFixed = false, onMove, onRest }: Options) {
    const canMove = !isFixed;
    this.map = leaflet.map(box, {
      zoomControl: false,
      attributionControl: false,
      minZoom: 5,
      maxZoom: MAX_ZOOM,
      dragging: canMove,
      keyboard: canMove,
      scrollWheelZoom: canMove,
      doubleClickZoom: canMove,
      touchZoom: canMove,
      boxZoom: false,
    });
    leaflet.control.attribution({ prefix: false }).addTo(this.map);
    const tileOptions = { attribution: settings.mapCredit, maxZoom: MAX_ZOOM, type: 'standard' };
    this.tiles = leaflet.tileLayer(settings.mapTiles, tileOptions);
    this.tiles.addTo(this.map);

    this.map.on('movestart', onMove);
    this.map.on('moveend', () => onRest(this.region));
    this.shownRegion = region;
    this.map.setView(toPoint(region), this.zoomFor(region));

    this.resizing = new ResizeObserver(() => (this.isRegionDue ? this.showRegion() : this.map.invalidateSize()));
    this.resizing.observe(box);

    const dot = leaflet.circleMarker([0, 0], {
      radius: 7,
      color: '#fff',
      weight: 2,
      fillColor: '#1a73e8',
      fillOpacity: 1,
    });
    this.stopFollowing = followPosition((position) => dot.setLatLng(toPoint(position)).addTo(this.map));
  }

  private get region(): Region {
    const { lat, lng } = this.map.getCenter();
    const bounds = this.map.getBounds();
    return {
      latitude: lat,
      longitude: lng,
      latitudeDelta: bounds.getNorth() - bounds.getSouth(),
      longitudeDelta: bounds.getEast() - bounds.getWest(),
    };
  }

  private zoomFor({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) {
    const [halfHeight, halfWidth] = [latitudeDelta / 2, longitudeDelta / 2];
    return this.map.getBoundsZoom([
      [latitude - halfHeight, longitude - halfWidth],
      [latitude + halfHeight, longitude + halfWidth],
    ]);
  }

  moveTo(region: Region) {
    if (region === this.shownRegion) return;
    this.shownRegion = region;
    this.showRegion();
  }

  private showRegion() {
    // It may have come back into view just now.
    this.map.invalidateSize();
    this.isRegionDue = !this.map.getSize().x;
    if (!this.isRegionDue)
      this.map.setView(toPoint(this.shownRegion), this.zoomFor(this.shownRegion), { animate: true });
  }

  setType(type: 'standard' | 'satellite') {
    const options = this.tiles.options as { type?: string };
    if (options.type === type) return;
    options.type = type;
    this.tiles.redraw();
  }

  remove() {
    this.resizing.disconnect();
    this.stopFollowing();
    // A zoom under way would end after the map, by a timer that nothing else stops.
    Object.assign(this.map, { _animatingZoom: false });
    this.map.remove();
  }
}
