/*
 * Shows the message of an issued bill and offers two ways on: downloading it or returning to the
 * dashboard. Either choice first closes the dialog, and a download then asks the server for the
 * file and opens it in the PDF screen, or shows an error.
 */
import formatDate, { MONTH_YEAR_FORMAT } from '@/app/helpers/DateFormatter';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { dialogsGone } from '@/platform/DialogWindow';
import { ConfirmDialog } from '@/ui/components/dialogs/ConfirmDialog';
import type { AnyScreen } from '@/ui/screen/Screen';
import { colorRippleRed } from '@/ui/theme/Colors';

type IssuedBill = { billMsg: string; accountNumber: string; billId: string; xmlData: string; readAt: Date };

/**
 * The download needs these three members of a screen and no more.
 */
type Downloader = Pick<AnyScreen, 'callServer' | 'caller' | '_showErrorDialog'>;

const _apiCallDownloadBill = (screen: Downloader, { accountNumber, billId, xmlData, readAt }: IssuedBill) =>
  screen.callServer({
    operation: 'GET_INSTANT_BILL_VIEW_DATE',
    form: new Form()
      .cipher('AccNum', accountNumber)
      .cipher('billID', billId)
      .cipher('index', 0)
      .cipher('billMonth', formatDate(readAt, MONTH_YEAR_FORMAT))
      .cipher('xmlData', xmlData),
    failures: 'sessionless',
    onSuccess: (data) => {
      // An array holds no bill, so it becomes undefined, passes the account test and ends at the
      // message that the bill is not available. The same happens when FileName is null or absent.
      const bill = Array.isArray(data) ? undefined : data;
      if (bill?.Accountexist === false) return screen._showErrorDialog(false, Strings.err_msg_account_info);
      if (bill?.FileName == null) return screen._showErrorDialog(false, Strings.bill_not_available);
      MyNavigation.goToPdfDownloadViewScreen(screen.caller, bill.File64, bill.AccountName, bill.BillMonth);
    },
  });

type Props = { screen: Downloader; isVisible: boolean; bill: IssuedBill; onClose: () => void };

/** Offers a bill that was issued at once. Nothing shows it yet: the server's answer names no bill. */
export function DownloadBillDialog({ screen, isVisible, bill, onClose }: Props) {
  // Builds a handler that closes the dialog and acts once dialogs are gone, because the action may
  // open an error dialog or leave the screen. Download sits on the cancel button and OK on the yes
  // button, so swapping the two handlers would swap their meaning.
  const closeAnd = (act: () => void) => () => {
    onClose();
    dialogsGone().then(act);
  };
  return (
    <ConfirmDialog
      isVisible={isVisible}
      topTitle={Strings.thank_you}
      titleMsg={bill.billMsg}
      cancelText={Strings.download_bill}
      yesText={Strings.ok}
      okBgColor={colorRippleRed}
      onCancelClick={closeAnd(() => _apiCallDownloadBill(screen, bill))}
      onYesClick={closeAnd(() => MyNavigation.clearStackAndGoToDashboard(screen.caller))}
    />
  );
}
