import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { MyNavigation } from '../app/MyNavigation';
import { Strings } from '../app/Strings';
import { openSettings } from '../platform/permissions';
import { AppStatusBar } from './components/frame/AppStatusBar';
import { ConfirmDialog } from './components/dialogs/ConfirmDialog';
import { DropDownAlertBar } from './components/frame/DropDownAlertBar';
import { HeaderBar, type HeaderBarProps } from './components/frame/HeaderBar';
import { LoadingDialog } from './components/dialogs/LoadingDialog';
import { StepProgressHeader } from './components/frame/StepProgressHeader';
import type { DialogState, Screen } from './Screen';
import { ScreenErrorDialog } from './ScreenErrorDialog';
import { CommonStyles } from './theme/CommonStyles';

type Props = {
  screen: Screen<any, any>;
  title?: string;
  /** Differences from the usual header, which goes back and home; null leaves it out. */
  header?: Partial<HeaderBarProps> | null;
  /** In a wizard: the title of the step, its number and how many there are. */
  stepTitle?: string;
  step?: number;
  of?: number;
  /** False when the content scrolls by itself, as a list does. */
  scrolls?: boolean;
  /** Behind the scrolling content, where the page isn't white. */
  background?: string;
  /** Stays below the scrolling content. */
  footer?: ReactNode;
  /** The screen's own dialogs. */
  dialogs?: ReactNode;
  children?: ReactNode;
};

/** The frame of every screen: status bar, header, step header, content and the shared dialogs. */
export function ScreenFrame({
  screen,
  title,
  header,
  stepTitle,
  step,
  of,
  scrolls = true,
  background,
  footer,
  dialogs,
  children,
}: Props) {
  const state = screen.state as DialogState;
  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} style={[CommonStyles.container, CommonStyles.screen]}>
      <AppStatusBar />
      {header !== null && (
        <HeaderBar
          title={title}
          firstIcon="arrow-back"
          onFirstIconClick={() => MyNavigation.goBack(screen.caller)}
          lastIcon="ic_home"
          onLastIconClick={() => MyNavigation.clearStackAndGoToDashboard(screen.caller)}
          {...header}
        />
      )}
      {step !== undefined && of !== undefined && <StepProgressHeader title={stepTitle} serialNo={step} outOf={of} />}
      <KeyboardAvoidingView style={CommonStyles.container} behavior="padding">
        {scrolls ? (
          <ScrollView
            tabIndex={0}
            keyboardShouldPersistTaps="handled"
            style={{ backgroundColor: background }}
            contentContainerStyle={CommonStyles.scrollContent}
          >
            {children}
          </ScrollView>
        ) : (
          children
        )}
        {footer}
      </KeyboardAvoidingView>
      {dialogs}
      <ConfirmDialog
        isVisible={state.isPermissionSettingsDialogVisible}
        titleMsg={state.errPermissionTextTitle}
        yesText={Strings.ok}
        cancelText={Strings.cancel}
        onCancelClick={screen._hidePermissionPrompt}
        onYesClick={() => {
          screen._hidePermissionPrompt();
          openSettings();
        }}
      />
      <ScreenErrorDialog screen={screen} />
      <LoadingDialog isVisible={state.isLoading} />
      <DropDownAlertBar onRefReceived={screen._keepDropDownAlert} />
    </SafeAreaView>
  );
}
