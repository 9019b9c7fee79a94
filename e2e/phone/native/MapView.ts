import { Component, createElement } from 'react';
import type { Region } from 'react-native-maps';

type Props = {
  initialRegion: Region;
  onMapReady?: () => void;
  onRegionChangeStart?: () => void;
  onRegionChangeComplete?: (region: Region) => void;
};

const LOADING = 50;

export const PROVIDER_GOOGLE = 'google';

/** A map without a picture: it gets ready, and comes to rest where it is sent. */
export default class MapView extends Component<Props> {
  private timer?: ReturnType<typeof setTimeout>;

  componentDidMount() {
    this.timer = setTimeout(() => {
      this.props.onMapReady?.();
      this.props.onRegionChangeComplete?.(this.props.initialRegion);
    }, LOADING);
  }

  componentWillUnmount() {
    clearTimeout(this.timer);
  }

  animateToRegion(region: Region, duration: number) {
    clearTimeout(this.timer);
    this.props.onRegionChangeStart?.();
    this.timer = setTimeout(() => this.props.onRegionChangeComplete?.(region), duration);
  }

  render() {
    return createElement('MapView', this.props);
  }
}
