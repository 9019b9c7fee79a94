/*
 * Gallery section that shows the button components in their variants, with short, long and
 * disabled examples. All of them share one press handler, and the counter at the top shows whether
 * a tap got through.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { IconButton } from '@/ui/components/buttons/IconButton';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { Text } from '@/ui/components/Text';
import { colorErrorRed, colorTextGreyDark } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { rem } from '@/ui/theme/stylesheet';

import { Example } from './Example';

export function ButtonsSection() {
  // Lives as long as the section is mounted; a new mount starts again at 0.
  const [presses, setPresses] = useState(0);
  // Counts from the latest value, so two presses handled before a render still add 2.
  const press = () => setPresses((count) => count + 1);
  // The disabled button gets the same handler on purpose: after three presses elsewhere the text
  // reads "Presses: 3", and tapping the disabled one should leave it there. A new example has to
  // use this handler too, or its taps will not show up in the count.
  return (
    <>
      <Text style={CommonStyles.normalText}>{`Presses: ${presses}`}</Text>
      <Example name="AppButton">
        <View style={{ flexDirection: 'row', justifyContent: 'center', gap: rem(5) }}>
          <AppButton btnText={Strings.previous} btnClickEvent={press} isOutlineButton />
          <AppButton btnText={Strings.submit} btnClickEvent={press} />
        </View>
      </Example>
      <Example name="AppButton, long text">
        <AppButton btnText={Strings.report_a_water_leak} btnClickEvent={press} />
      </Example>
      <Example name="RippleButton">
        <RippleButton btnText={Strings.continue} btnClickEvent={press} />
        <RippleButton btnText={Strings.delete_account} btnClickEvent={press} backgroundColor={colorErrorRed} />
      </Example>
      <Example name="RippleButton, long text">
        <RippleButton btnText={Strings.request_re_submited_complete_msg} btnClickEvent={press} />
      </Example>
      <Example name="RippleButton, disabled">
        <RippleButton
          btnText={Strings.submit}
          btnClickEvent={press}
          backgroundColor={colorTextGreyDark}
          isClickDisabled
        />
      </Example>
      <Example name="IconButton">
        <IconButton btnText={Strings.add_self_meter_read} btnClickEvent={press} iconName="ios-add-circle-outline" />
        <IconButton
          btnText={Strings.add_test}
          btnClickEvent={press}
          iconName="ios-add-circle-outline"
          customWidth={rem(120)}
        />
        <IconButton btnText={Strings.home} btnClickEvent={press} isCustomIcon iconName="ic_home" />
      </Example>
    </>
  );
}
