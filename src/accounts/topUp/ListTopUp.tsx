import { useState } from 'react';

import { roundToThirdDecimal } from '@/app/helpers/CommonUtils';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { GroupAccountRow } from '@/app/replies/groups';
import type { PrepaidCharges, PrepaidCredit } from '@/app/replies/payments';
import type { UserModel } from '@/app/session/UserManager';
import { pay } from '@/shared/paying/pay';
import type { CardChoice, Payment } from '@/shared/paying/payBillForm';
import { SavedCardSheet } from '@/shared/paying/SavedCardSheet';
import type { AnyScreen } from '@/ui/screen/Screen';

import { instalmentOf } from './prepaidFigures';
import { PrepaidTopupDialog } from './PrepaidTopupDialog';
import type { CalculatedTopUp } from './TopUpScreen';

/** A prepaid account whose charges are known. */
export type TopupItem = {
  account: GroupAccountRow;
  figures: { owed: string; charges: PrepaidCharges; credit?: PrepaidCredit | null };
};

type Props = { screen: AnyScreen; userModel: UserModel; item?: TopupItem; isOpen: boolean; onClose: () => void };

/** The top-up of an account of the list: its amount, then its card, then the payment. */
export function ListTopUp({ screen, userModel, item, isOpen, onClose }: Props) {
  const [topUp, setTopUp] = useState<CalculatedTopUp>();
  // The dialog begins anew after a cancel, and keeps its entries after a payment that didn't come about.
  const [run, setRun] = useState({ number: 0, isCancelled: false });
  if (isOpen && run.isCancelled) setRun({ number: run.number + 1, isCancelled: false });

  const cancel = () => {
    onClose();
    setRun({ ...run, isCancelled: true });
  };

  const payWith = (card: CardChoice) => {
    onClose();
    setTopUp(undefined);
    if (item && topUp) pay(screen, paymentOf(item, topUp), card);
  };

  return (
    <>
      {item && (
        <PrepaidTopupDialog
          {...screen.props}
          key={[run.number, item.account.NewAccountNumber, item.figures.owed].join()}
          isVisible={isOpen && !topUp}
          accountId={item.account.NewAccountNumber}
          account={prepaidAccountOf(item)}
          userModel={userModel}
          onOpenSavedCards={setTopUp}
          onBackdropPress={cancel}
        />
      )}
      <SavedCardSheet {...screen.props} isVisible={!!topUp} onClose={() => setTopUp(undefined)} onPay={payWith} />
    </>
  );
}

const prepaidAccountOf = ({ figures: { owed, credit, charges } }: TopupItem) => ({
  credit,
  wasteWaterCharge: owed,
  instalment: instalmentOf(charges),
});

const paymentOf = (
  { account, figures: { owed, charges } }: TopupItem,
  { amount, figures }: CalculatedTopUp,
): Payment => ({
  variant: 'listTopUp',
  total: amount,
  lines: [
    {
      oldAcntNum: textOf(account.OldAccountNumber).trim(),
      newAcntNum: textOf(account.NewAccountNumber).trim(),
      PayAmount: roundToThirdDecimal(amount),
      serviceType: 'PREPAID',
      owed,
    },
  ],
  topUp: figures,
  wasteWaterCharge: owed,
  instalment: charges.installmentOutstanding || 0,
});
