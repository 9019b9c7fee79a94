/*
 * Lets the user choose a place by moving a map under a fixed pin, searching by text, or asking for
 * the device's own position. Each way ends in a point with an address and country code, which
 * _updatePlace writes to the state and Confirm hands to the caller. Lookups run asynchronously, so
 * a newer request makes an older one stale under the keys 'place', 'search' and 'own place', and
 * callbacks check this before they act. The field pinned remembers which point is already dealt
 * with, so that a map coming to rest there starts no second lookup. Code that sends the map
 * somewhere must therefore set pinned first.
 */
import { Keyboard, Pressable, View } from 'react-native';

import { LocationHelper, type PlaceDetails, type PlacePrediction } from '@/app/device/LocationHelper';
import { isAddress, OMAN, placeAt, type LatLng, type MapLocationState, type Region } from '@/app/device/mapLocation';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import { isNetConnected } from '@/app/server/ApiClient';
import { ErrorMessages } from '@/app/server/ErrorMessages';
import { Strings } from '@/app/texts/Strings';
import type { GlyphName } from '@/ui/art/glyphs';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Glyph } from '@/ui/components/icons/Glyph';
import { AppMap } from '@/ui/map/AppMap';
import { CentrePin } from '@/ui/map/CentrePin';
import { locateDevice } from '@/ui/map/locateDevice';
import { MapSearchBar } from '@/ui/map/MapSearchBar';
import { mapStyles } from '@/ui/map/mapStyles';
import { dialogState, Screen, type DialogState } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { colorErrorRed, colorMainBlue, colorMainWhite, colorTextGreyDark, colorTextHeavy } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

/** The name and, after a dash, the rest of the address. */
export function addressOf({ name, formatted_address }: PlaceDetails) {
  // Only the first occurrence of the name is taken out of the address. With "Muscat" as both name
  // and address, "Muscat - " is trimmed to "Muscat -", and the next line cuts the dash.
  const address = `${name} - ${formatted_address.replace(name, '')}`.trim();
  return address.endsWith('-') ? address.slice(0, -1) : address;
}

/**
 * Each halving of the visible width adds one level: a span of 360 degrees gives 0, and 0.35
 * degrees gives log2(1028.6), rounded to 10.
 */
const zoomLevelOf = ({ longitudeDelta }: Region) => Math.round(Math.log2(360 / longitudeDelta));

/** Whether a map that shows `region` has the point under its pin, to the eye. */
const isUnderPin = (region: Region, { latitude, longitude }: LatLng) =>
  Math.abs(region.latitude - latitude) < region.latitudeDelta / 200 &&
  Math.abs(region.longitude - longitude) < region.longitudeDelta / 200;

/**
 * The inherited fields (region, curLatLng, curAddress, countryCode) hold the last place that got
 * an address, or the one passed in. They may differ from what the map shows while a lookup is
 * running.
 */
type State = MapLocationState & {
  searchText: string;
  arraySearchItems: PlacePrediction[];
  errMsgSearchItems: string;
  isSearchOffline: boolean;
  isLoadingSearch: boolean;
  mapType: 'standard' | 'satellite';
  /** Where the map was last sent. */
  view: Region;
  /** What the map showed when it last came to rest. */
  changeRegionFinal: Region;
  isMapMoving: boolean;
  /** The point under the pin has no address yet. */
  isPlacePending: boolean;
};

/**
 * Spread into the state to empty the result list and end its spinner. The typed text is not part
 * of it, so clearing the results leaves the search bar as it is.
 */
const noSearch = { arraySearchItems: [], errMsgSearchItems: '', isSearchOffline: false, isLoadingSearch: false };

/** The map moves under a fixed pin; where it comes to rest is the chosen place. */
export class FullMapScreen extends Screen<ParamsOf<'FullMapScreen'>, State> {
  /**
   * Must stay above pinned, whose initializer reads this.state; fields are set up in the order
   * they are written.
   */
  state = this.firstState();

  /** The point whose address is known or being looked up. */
  private pinned: LatLng = this.state.region;
  /**
   * Timer ids stay here after their timers have fired, until stopSearches empties the list. A list
   * with entries therefore means that somebody has typed since then, which _showAddress relies on.
   */
  private waitingSearches: ReturnType<typeof setTimeout>[] = [];
  /**
   * Set once and never reset, so a second press on Confirm neither returns the data nor goes back
   * again.
   */
  private isConfirmed = false;

  /**
   * Starts as loading and pending because componentDidMount looks up an address at once. A missing
   * curLatLng falls back to the region's centre, and a text that isAddress refuses becomes empty,
   * so it shows neither in the search bar nor as the chosen address.
   */
  private firstState(): State & DialogState {
    const {
      region,
      curLatLng = region,
      curAddress = '',
      countryCode = '',
    } = this.params.stateParams as MapLocationState;
    const address = isAddress(curAddress) ? curAddress : '';
    return {
      ...dialogState,
      ...noSearch,
      isLoading: true,
      region,
      curLatLng,
      curAddress: address,
      countryCode,
      searchText: address,
      mapType: 'standard',
      view: region,
      changeRegionFinal: region,
      isMapMoving: false,
      isPlacePending: true,
    };
  }

  componentDidMount() {
    const { region } = this.state;
    // A missing or zero zoomValue becomes 10, so the division below never meets zero. With 10, a
    // region 0.5 degrees wide is shown 0.05 degrees wide.
    const zoomValue = this.params.stateParams?.zoomValue || 10;
    const { latitudeDelta, longitudeDelta } = region;
    const view = { ...region, latitudeDelta: latitudeDelta / zoomValue, longitudeDelta: longitudeDelta / zoomValue };
    // The map starts with the whole region and is sent closer half a second later. The centre
    // stays the same, so coming to rest there counts as under the pin and starts no further
    // lookup.
    setTimeout(() => this.setState({ view }), 500);
    this._lookUpAddress(region);
  }

  componentWillUnmount() {
    super.componentWillUnmount();
    // Clears the timers that are still waiting, so none of them starts a search after the screen
    // is gone.
    this.stopSearches();
  }

  /** Whoever moves the map no longer waits to see where he is. */
  _onMapMove = () => {
    this.replaceEarlier('own place');
    this.setState({ isMapMoving: true });
  };

  /**
   * The tolerance is 1/200 of the visible span: on a map 0.02 degrees high, a shift below 0.0001
   * degrees of latitude asks for no new address.
   */
  _onMapRest = (changeRegionFinal: Region) => {
    this.setState({ changeRegionFinal, isMapMoving: false });
    // While the loading dialog is up, a place is on its way that the map will go to.
    if (!this.state.isLoading && !isUnderPin(changeRegionFinal, this.pinned)) this._lookUpAddress(changeRegionFinal);
  };

  /**
   * Begins a new choice: Confirm is blocked, and earlier lookups become stale. The returned
   * function tells a callback whether its choice is still the newest. Whoever calls this must end
   * in _updatePlace or _returnToPlace, which lift the block.
   */
  private choosePlace() {
    this.setState({ isPlacePending: true });
    return this.replaceEarlier('place');
  }

  _lookUpAddress = (point: LatLng) => {
    const isNewest = this.choosePlace();
    // Set before the answer arrives, so that the map resting again at this point does not ask
    // twice.
    this.pinned = point;
    this._dropSearches();
    LocationHelper.getAddressFromLatLng(
      point.latitude,
      point.longitude,
      (address, countryCode) => isNewest() && this._updatePlace(placeAt(point, address, countryCode)),
      () => {
        // A late failure must not pull the map away from a place chosen since.
        if (!isNewest()) return;
        this._returnToPlace();
        this._showError(Strings.address_not_available);
      },
    );
  };

  /**
   * Takes over the whole place in one step, so address, point and country code belong together,
   * and makes Confirm available again.
   */
  _updatePlace = (place: MapLocationState) => {
    this.setState({ ...place, isPlacePending: false, isLoading: false, isErrorDialogVisible: false });
    this._showAddress(place.curAddress);
  };

  /** In the search bar, unless somebody has begun to type there meanwhile. */
  _showAddress = (searchText: string) => {
    if (this.waitingSearches.length === 0) this.setState({ ...noSearch, searchText });
  };

  _goToPlace = (place: MapLocationState) => {
    // Comes before the view changes. When the map arrives, _onMapRest finds the point under the
    // pin and does not replace the found address with one looked up from coordinates.
    this.pinned = place.curLatLng;
    this._updatePlace(place);
    this.setState({ view: place.region });
  };

  /** Without an address for the new point, map and search bar go back to the place that is still chosen. */
  _returnToPlace = () => {
    const { region, curLatLng, curAddress } = this.state;
    this.pinned = curLatLng;
    // The chosen point overrides the region's centre while the region's span is kept. With pinned
    // already set back, the map's return starts no lookup that could fail again.
    this.setState({ isPlacePending: false, isLoading: false, view: { ...region, ...curLatLng } });
    this._showAddress(curAddress);
  };

  _onSearchTextChange = (searchText: string) => {
    this.setState({ searchText });
    // Blank text also empties the timer list, so an address that arrives later may fill the bar
    // again.
    if (!searchText.trim()) return this._dropSearches();
    this.setState({ isLoadingSearch: true });
    // Every text typed gets its own timer of 1.5 seconds; _search lets only the newest one show
    // its results.
    this.waitingSearches.push(setTimeout(() => this._search(searchText), 1500));
  };

  /**
   * Stops both kinds of search: a request under way becomes stale, and timers not yet fired are
   * cleared. It leaves the state alone, which lets componentWillUnmount use it too.
   */
  private stopSearches() {
    this.replaceEarlier('search');
    this.waitingSearches.forEach(clearTimeout);
    this.waitingSearches = [];
  }

  _dropSearches = () => {
    this.stopSearches();
    this.setState(noSearch);
  };

  _search = async (text: string) => {
    // Taken before the connection check is awaited, so a search that is overtaken during that wait
    // shows nothing, not even the offline message.
    const isNewest = this.replaceEarlier('search');
    const show = (arraySearchItems: PlacePrediction[], errMsgSearchItems: string, isSearchOffline = false) => {
      if (isNewest()) this.setState({ arraySearchItems, errMsgSearchItems, isSearchOffline, isLoadingSearch: false });
    };
    if (await isNetConnected()) LocationHelper.apiCallFetchPlaceResults(text, show);
    else show([], ErrorMessages.connectionError, true);
  };

  /**
   * Needs two answers in a row, first the place's details and then its country code, and checks
   * after each that no newer choice was made. The loading state keeps _onMapRest from looking up
   * another point meanwhile.
   */
  _onPlacePress = ({ place_id }: PlacePrediction) => {
    Keyboard.dismiss();
    const isNewest = this.choosePlace();
    // The predictions stay listed for now; _showAddress clears them once the place is settled.
    // Emptying the timer list is what allows it to write the address into the bar.
    this.stopSearches();
    this._showLoading();
    LocationHelper.apiCallFetchPlaceDetails(place_id, (place, errorText) => {
      if (!isNewest()) return;
      // Details without a geometry count as a failure: there is no point to go to, so the earlier
      // place is restored before the error is shown.
      if (!place.geometry) {
        this._returnToPlace();
        this._showErrorDialog(false, errorText);
        return;
      }
      const { lat, lng } = place.geometry.location;
      const point = { latitude: lat, longitude: lng };
      const address = addressOf(place as PlaceDetails);
      // The search finds only places in Oman.
      LocationHelper.getCountryFromLatLng(
        lat,
        lng,
        (code) => isNewest() && this._goToPlace(placeAt(point, address, code || OMAN)),
      );
    });
  };

  _onMyLocationPress = async () => {
    // Nothing is marked as pending yet, so the present place can still be confirmed while the
    // device is being located. Moving the map makes this request stale.
    const isNewest = this.replaceEarlier('own place');
    this._dropSearches();
    const place = await locateDevice(this.state.curLatLng);
    // Comes before the check for staleness, so the permission prompt appears even if the map was
    // moved meanwhile.
    if (place === 'denied') return this._showPermissionPrompt(Strings.err_msg_location_permission);
    if (place === 'declined' || !isNewest()) return;
    // Called for its effect on others: an address lookup still running can no longer overwrite the
    // device's place.
    this.choosePlace();
    this._goToPlace(place);
  };

  _onMapTypePress = () => {
    // Works from the state at the time the timer fires, so two quick presses switch there and back
    // instead of setting the same type twice.
    const change = ({ mapType }: State) => ({ mapType: mapType === 'standard' ? 'satellite' : 'standard' }) as const;
    setTimeout(() => this.setState(change), 150);
  };

  _onConfirmPress = () => {
    const { region, curLatLng, curAddress, countryCode, changeRegionFinal } = this.state;
    // An unblocked button is not enough: when the very first lookup fails, the address may still
    // be empty. This check precedes isConfirmed, so a refused press can be repeated.
    if (!isAddress(curAddress)) {
      this._showErrorDialog(false, Strings.err_msg_confirm_location);
      return;
    }
    if (this.isConfirmed) return;
    this.isConfirmed = true;
    // Measured from what the map last showed at rest, so the user's own zooming counts and not
    // just the view the map was sent to.
    const zoomValue = zoomLevelOf(changeRegionFinal);
    this.params.onReturnData?.({ region, curLatLng, curAddress, countryCode, zoomValue });
    MyNavigation.goBack(this.caller);
  };

  render() {
    const { state } = this;
    const isSatellite = state.mapType === 'satellite';
    // While the map moves or an address is awaited, the stored place may not be the one under the
    // pin, so Confirm is grey and disabled. Cancel stays available.
    const isWaiting = state.isMapMoving || state.isPlacePending;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        isWide
        header={null}
        scrolls={false}
        footer={
          <View style={[CommonStyles.column, styles.footer]}>
            <RippleButton
              btnText={Strings.cancel}
              btnClickEvent={() => MyNavigation.goBack(this.caller)}
              customStyle={styles.footerButton}
            />
            <RippleButton
              btnText={Strings.confirm}
              btnClickEvent={this._onConfirmPress}
              backgroundColor={isWaiting ? colorTextGreyDark : colorMainBlue}
              isClickDisabled={isWaiting}
              customStyle={styles.footerButton}
            />
          </View>
        }
      >
        <View style={styles.map}>
          <AppMap region={state.view} mapType={state.mapType} onMove={this._onMapMove} onRegionRest={this._onMapRest} />
          <CentrePin />
          <View style={styles.top}>
            <View style={[CommonStyles.column, styles.search]}>
              <MapSearchBar
                text={state.searchText}
                onTextChange={this._onSearchTextChange}
                predictions={state.arraySearchItems}
                onChoose={this._onPlacePress}
                isWaiting={state.isLoadingSearch}
                message={state.errMsgSearchItems}
                isOffline={state.isSearchOffline}
              />
            </View>
          </View>
          <View style={styles.bottom}>
            <MapButton
              name={Strings.satellite_map}
              icon="satellite-uplink"
              color={isSatellite ? colorErrorRed : colorTextHeavy}
              isPressed={isSatellite}
              onPress={this._onMapTypePress}
            />
            <MapButton
              name={Strings.my_location}
              icon="my-location"
              color={colorTextHeavy}
              onPress={this._onMyLocationPress}
            />
          </View>
        </View>
      </ScreenFrame>
    );
  }
}

type MapButtonProps = { name: string; icon: GlyphName; color: string; isPressed?: boolean; onPress: () => void };

/**
 * A button that is no toggle leaves isPressed out, and aria-pressed then has no value.
 */
const MapButton = ({ name, icon, color, isPressed, onPress }: MapButtonProps) => (
  <Pressable
    role="button"
    aria-label={name}
    {...{ 'aria-pressed': isPressed }}
    onPress={onPress}
    style={({ pressed }) => [mapStyles.card, styles.mapButton, pressed && styles.pressed]}
  >
    <Glyph name={icon} size={rem(22)} color={color} />
  </Pressable>
);

/**
 * The box-none layers over the map let touches between their children through, so the map can
 * still be dragged there. The search area ends rem(70) above the bottom, just clear of the round
 * buttons, which reach up to rem(24) + rem(44) = rem(68).
 */
const styles = createStyles(() => ({
  map: { flex: 1, overflow: 'hidden' },
  top: { position: 'absolute', top: 0, start: 0, end: 0, bottom: rem(70), padding: rem(12), pointerEvents: 'box-none' },
  search: { flexShrink: 1, pointerEvents: 'box-none' },
  bottom: {
    position: 'absolute',
    start: rem(12),
    end: rem(12),
    bottom: rem(24),
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  mapButton: { width: rem(44), height: rem(44), borderRadius: rem(22), alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  footer: {
    flexDirection: 'row',
    gap: rem(10),
    paddingHorizontal: rem(16),
    paddingBottom: rem(12),
    backgroundColor: colorMainWhite,
  },
  footerButton: { flex: 1, width: undefined },
}));
