import { MyNavigation, type Caller } from '@/app/navigation/MyNavigation';
import type { Change } from '@/app/tables/changes';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { ConfirmDialog } from '@/ui/components/dialogs/ConfirmDialog';
import { ErrorDialog } from '@/ui/components/dialogs/ErrorDialog';

/** A change of which nobody knows whether it arrived. */
export type Doubt = { change: Change; isGuest: boolean; lookout?: LookoutButton };

/** Opens over the screen, whose entries stay. */
export type Lookout = (caller: Caller) => void;

export type LookoutButton = [title: TextKey, open: Lookout];

type Advice = { text: TextKey; needsSignIn?: boolean; button?: LookoutButton };

const whereToLook: Record<Change, Advice> = {
  request: {
    text: 'unanswered_request',
    needsSignIn: true,
    button: ['my_request', (caller) => MyNavigation.goToMyRequestScreen(caller, true)],
  },
  booking: { text: 'unanswered_booking', needsSignIn: true },
  registration: { text: 'unanswered_registration' },
  password: { text: 'unanswered_password' },
  profile: { text: 'unanswered_profile' },
  record: { text: 'unanswered_record' },
  message: { text: 'unanswered_message' },
};

function adviceOn({ change, isGuest, lookout }: Doubt): Advice {
  const advice = whereToLook[change];
  if (lookout) return { ...advice, button: lookout };
  return isGuest && advice.needsSignIn ? { text: 'unanswered_guest' } : advice;
}

type Props = { doubt?: Doubt; onClose: (lookout?: Lookout) => void };

/** Says that a change may have arrived, and where to look before sending it again. */
export function UnansweredDialog({ doubt, onClose }: Props) {
  const { text, button }: Partial<Advice> = doubt ? adviceOn(doubt) : {};
  const message = text ? `${Strings.unanswered} ${Strings[text]}` : '';
  return (
    <>
      <ErrorDialog isVisible={!!doubt && !button} errMsg={message} onOkClick={() => onClose()} />
      <ConfirmDialog
        isVisible={!!button}
        titleMsg={message}
        cancelText={Strings.ok}
        yesText={button && Strings[button[0]]}
        onCancelClick={() => onClose()}
        onYesClick={() => onClose(button?.[1])}
      />
    </>
  );
}
