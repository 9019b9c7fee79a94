import type { ReactNode } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { SafeAreaView, type Edge } from 'react-native-safe-area-context';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import { LoadingDialog } from '@/ui/components/dialogs/LoadingDialog';
import { PermissionPrompt } from '@/ui/components/dialogs/PermissionPrompt';
import { FormArea } from '@/ui/components/fields/FormArea';
import { FormScrollView } from '@/ui/components/fields/FormScrollView';
import { AppStatusBar } from '@/ui/components/frame/AppStatusBar';
import { HeaderBar, type HeaderBarProps } from '@/ui/components/frame/HeaderBar';
import { StepProgressHeader } from '@/ui/components/frame/StepProgressHeader';
import { CommonStyles } from '@/ui/theme/CommonStyles';

import type { AnyScreen, DialogState } from './Screen';
import { ScreenErrorDialog } from './ScreenErrorDialog';

type Props = {
  screen: AnyScreen;
  /** The screen's state, for the dialogs that all screens share. */
  state: DialogState;
  title?: string;
  /** Differences from the usual header, which goes back and home; null leaves it out. */
  header?: Partial<HeaderBarProps> | null;
  /** In a wizard: the title of the step, its number and how many there are. */
  stepTitle?: string;
  step?: number;
  of?: number;
  /** Stands above the step header, which then scrolls with the content. */
  aboveStep?: ReactNode;
  /** False when the content scrolls by itself, as a list does. */
  scrolls?: boolean;
  /** The content has the whole window, for a map or a coloured band, in place of the centred column. */
  isWide?: boolean;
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
  state,
  title,
  header,
  stepTitle,
  step,
  of,
  aboveStep,
  scrolls = true,
  isWide,
  background,
  footer,
  dialogs,
  children,
}: Props) {
  const column = !isWide && CommonStyles.column;
  // Inside the tabs, their bar keeps clear of the system's.
  const edges: Edge[] = screen.props.screenProps ? ['left', 'right'] : ['left', 'right', 'bottom'];
  const progress = step !== undefined && of !== undefined && (
    <StepProgressHeader title={stepTitle} serialNo={step} outOf={of} />
  );
  return (
    <SafeAreaView edges={edges} style={[CommonStyles.container, CommonStyles.screen]}>
      <FormArea fault={state.fault} onFaultGone={screen._onFaultGone} onAlertBar={screen._keepDropDownAlert}>
        <AppStatusBar />
        {header !== null && (
          <HeaderBar
            title={title}
            firstIcon="arrow-back"
            onFirstIconClick={() => MyNavigation.goBack(screen.caller)}
            lastIcon="ic_home"
            onLastIconClick={() => MyNavigation.goHome(screen.caller)}
            {...header}
          />
        )}
        {!aboveStep && progress}
        <KeyboardAvoidingView style={CommonStyles.container} behavior="padding">
          {scrolls ? (
            <FormScrollView
              tabIndex={0}
              style={{ backgroundColor: background }}
              contentContainerStyle={[CommonStyles.scrollContent, column]}
            >
              {aboveStep}
              {!!aboveStep && progress}
              {children}
            </FormScrollView>
          ) : (
            <View style={[CommonStyles.container, column]}>{children}</View>
          )}
          {!!footer && <View style={column}>{footer}</View>}
        </KeyboardAvoidingView>
        {dialogs}
        <PermissionPrompt
          isVisible={state.isPermissionSettingsDialogVisible}
          text={state.errPermissionTextTitle}
          onClose={screen._hidePermissionPrompt}
        />
        <ScreenErrorDialog screen={screen} state={state} />
        <LoadingDialog isVisible={state.isLoading} />
      </FormArea>
    </SafeAreaView>
  );
}
