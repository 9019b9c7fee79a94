import { Switch } from 'react-native';

import '@/platform/browserControls';
import { colorMainApp, colorRippleMainApp, colorTextGreyDark } from '@/ui/theme/Colors';

export type ToggleColors = Record<'on' | 'off', { thumb: string; track: string }>;

const usualColors: ToggleColors = {
  on: { thumb: colorMainApp, track: colorRippleMainApp },
  off: { thumb: colorTextGreyDark, track: colorRippleMainApp },
};

type Props = {
  /** What a screen reader calls it. */
  label: string;
  isOn: boolean;
  isDisabled?: boolean;
  colors?: ToggleColors;
  onChange: (isOn: boolean) => void;
};

/** An on/off switch. */
export const Toggle = ({ label, isOn, isDisabled, colors: { on, off } = usualColors, onChange }: Props) => (
  <Switch
    aria-label={label}
    value={isOn}
    disabled={isDisabled}
    onValueChange={onChange}
    thumbColor={isOn ? on.thumb : off.thumb}
    trackColor={{ false: off.track, true: on.track }}
    // The browser's name for the colour while it is on.
    {...{ activeThumbColor: on.thumb }}
  />
);
