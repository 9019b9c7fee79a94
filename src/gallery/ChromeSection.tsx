/*
 * Gallery section for the parts that frame a screen: header bars, step progress, alert bar, empty
 * states, detail card and logo. Most of it is static, with fixed texts and handlers that do
 * nothing. The alert example is live: the bar at the end hands out a handle, which is kept in
 * state, and the two buttons raise their alerts through it.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Strings } from '@/app/texts/Strings';
import { AppButton } from '@/ui/components/buttons/AppButton';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { TitleValueCard } from '@/ui/components/content/TitleValueCard';
import { DropDownAlertBar, type DropDownAlertHandle } from '@/ui/components/frame/DropDownAlertBar';
import { HeaderBar } from '@/ui/components/frame/HeaderBar';
import { StepProgressHeader } from '@/ui/components/frame/StepProgressHeader';
import { AppLogo } from '@/ui/components/icons/AppLogo';
import { colorMainBlue } from '@/ui/theme/Colors';
import { rem } from '@/ui/theme/stylesheet';

import { Example } from './Example';

/**
 * Shared by the header icons, which are on show here for their looks and lead nowhere.
 */
const nothing = () => {};

export function ChromeSection() {
  // Undefined until the bar has mounted and reported its handle, which is why the buttons call it
  // with "?.": a press before that does nothing. The setter is passed to the bar directly, so the
  // handle has to be an object; React would call a function as an updater instead of storing it.
  const [alerts, setAlerts] = useState<DropDownAlertHandle>();
  // The name is Arabic in either language, so the card can also be seen with right-to-left text
  // beside a left-to-right number.
  const details = [
    { title: Strings.account_number, value: '1002003004' },
    { title: Strings.customer_name, value: 'سالم بن أحمد الحارثي' },
  ];
  // The alert bar is needed once for the whole section, as both buttons share its handle. Removing
  // it would leave them without effect and without an error.
  return (
    <>
      <Example name="HeaderBar">
        <HeaderBar
          title={Strings.instant_bill_request}
          firstIcon="arrow-back"
          onFirstIconClick={nothing}
          lastIcon="ic_home"
          onLastIconClick={nothing}
        />
      </Example>
      <Example name="HeaderBar of the home tab">
        <HeaderBar
          firstIcon="ic_menu"
          isFirstIconCustom
          onFirstIconClick={nothing}
          showLogoImage
          showNotificationIcon
          onNotificationClick={nothing}
        />
      </Example>
      <Example name="HeaderBar with search">
        <HeaderBar
          title={Strings.my_request}
          firstIcon="arrow-back"
          onFirstIconClick={nothing}
          showSearchIcon
          onSearchIconClick={nothing}
          lastIcon="ic_home"
          onLastIconClick={nothing}
        />
      </Example>
      <Example name="StepProgressHeader">
        <StepProgressHeader title={Strings.customer_details} serialNo={2} outOf={5} />
      </Example>
      <Example name="DropDownAlertBar">
        <AppButton
          btnText={Strings.error}
          btnClickEvent={() => alerts?.alertWithType('error', Strings.error, Strings.err_msg_select_reason)}
        />
        <AppButton
          btnText={Strings.success}
          btnClickEvent={() => alerts?.alertWithType('success', Strings.success, Strings.success_msg_account_added)}
        />
      </Example>
      <Example name="EmptyStateMessage">
        <EmptyStateMessage msg={Strings.err_msg_empty_announcements} />
        <EmptyStateMessage msg={Strings.err_msg_no_search_results_found} iconName="search" />
      </Example>
      <Example name="TitleValueCard">
        <TitleValueCard title={Strings.customer_details} arrayData={details} isCustomerDetails />
      </Example>
      <Example name="AppLogo">
        <View style={{ backgroundColor: colorMainBlue, padding: rem(16), gap: rem(20) }}>
          <AppLogo />
          <AppLogo logoType={1} />
        </View>
      </Example>
      <DropDownAlertBar onRefReceived={setAlerts} />
    </>
  );
}
