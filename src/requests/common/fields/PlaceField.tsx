import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';
import { View } from 'react-native';

import { LocationHelper } from '@/app/device/LocationHelper';
import { isAddress } from '@/app/device/mapLocation';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Strings } from '@/app/texts/Strings';
import { FieldLabel } from '@/ui/components/fields/FieldLabel';
import { Text } from '@/ui/components/Text';
import { locateDevice } from '@/ui/map/locateDevice';
import { LocationField } from '@/ui/map/LocationField';
import type { Screen } from '@/ui/screen/Screen';
import { colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { placeField, withFound, type Place } from './place';
import { completePlace, lookUp, type Waiting } from './placeLookUp';

/** The screen has come to rest before the device asks for its permission. */
const BEFORE_LOCATING = 1500;

export type PlaceFieldHandle = { complete: () => Promise<void> };

type Props = {
  /** Through its `placeField`, a screen has the place completed before it judges it. */
  screen: Waiting & Pick<Screen, 'caller' | '_showPermissionPrompt'> & { placeField?: Ref<PlaceFieldHandle> };
  label: string;
  /** Stands in for the address while there is none. */
  hint?: string;
  value: Place;
  onChange: (place: Place) => void;
  /** Takes the place that was chosen on the full map, in place of `onChange`. */
  onPick?: (place: Place) => void;
  locked?: boolean;
  /** The label has no star. */
  isOptional?: boolean;
  /** An open field without a place begins where the device is. */
  startsAtDevice?: boolean;
  /** The search for the device has ended, with a place or without. */
  onLocated?: () => void;
  /** Asked before the full map opens. False keeps it closed. */
  mayOpen?: () => boolean;
  /** The full map opens with the zoom that it was left with. */
  keepsZoom?: boolean;
};

/** A place on a small map, with its address. A press leads to the full map. */
export function PlaceField(props: Props) {
  const { screen, label, hint, value, onChange, onPick = onChange, locked } = props;
  const { curLatLng, curAddress, origin, isUnset } = value;
  const hasOpenedMap = useRef(false);

  useEffect(() => LocationHelper.initGeocoder(), []);

  useImperativeHandle(screen.placeField, () => ({
    async complete() {
      const completed = await completePlace(screen, value);
      if (completed !== value) onChange(completed);
    },
  }));

  const toLookUp = origin && !isUnset && !isAddress(curAddress) ? value : undefined;
  const takeAddress = useEffectEvent(onChange);
  useEffect(() => {
    if (!toLookUp) return;
    let isWanted = true;
    lookUp(toLookUp).then((place) => isWanted && place !== toLookUp && takeAddress(place));
    return () => void (isWanted = false);
  }, [toLookUp]);

  const seeksDevice = props.startsAtDevice && !locked && !origin && isUnset && !isAddress(curAddress);
  const locate = useEffectEvent(() => locateDevice(curLatLng));
  const takeDevice = useEffectEvent((found: Awaited<ReturnType<typeof locateDevice>>) => {
    if (typeof found === 'object') onChange(withFound(value, found));
    // Who has gone to the full map is choosing by hand.
    else if (found === 'denied' && !hasOpenedMap.current)
      screen._showPermissionPrompt(Strings.err_msg_location_permission);
    props.onLocated?.();
  });
  useEffect(() => {
    if (!seeksDevice) return;
    let isWanted = true;
    const timer = setTimeout(() => locate().then((found) => isWanted && takeDevice(found)), BEFORE_LOCATING);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [seeksDevice]);

  const openMap = () => {
    if (props.mayOpen?.() === false) return;
    hasOpenedMap.current = true;
    const zoomValue = props.keepsZoom ? value.zoomValue : undefined;
    // The address of a site without a point is not that of the pin.
    const start = { ...value, zoomValue, curAddress: isUnset ? '' : curAddress };
    MyNavigation.goToFullMapScreen(screen.caller, start, (found) => onPick(withFound(value, found)));
  };

  const words = curAddress || (!locked && hint);
  return (
    <View>
      <FieldLabel text={label} isMandatory={!props.isOptional} />
      <LocationField {...value} field={placeField} disabled={locked} onPress={openMap} />
      {!!words && <Text style={[CommonStyles.normalText, styles.address, !curAddress && styles.hint]}>{words}</Text>}
    </View>
  );
}

const styles = createStyles(() => ({
  address: { marginTop: rem(6) },
  hint: { color: colorTextGreyDark },
}));
