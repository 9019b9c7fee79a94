import { Switch } from 'react-native';

import { colorMainApp, colorRippleMainApp, colorTextGreyDark } from '../../theme/Colors';

type Props = {
  /** What a screen reader calls it. */
  label: string;
  isOn: boolean;
  isDisabled?: boolean;
  onChange: (isOn: boolean) => void;
};

/** An on/off switch. */
export const Toggle = ({ label, isOn, isDisabled, onChange }: Props) => (
  <Switch
    aria-label={label}
    value={isOn}
    disabled={isDisabled}
    onValueChange={onChange}
    thumbColor={isOn ? colorMainApp : colorTextGreyDark}
    trackColor={{ false: colorRippleMainApp, true: colorRippleMainApp }}
    // The browser's name for the colour while it is on.
    {...{ activeThumbColor: colorMainApp }}
  />
);
