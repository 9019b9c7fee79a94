import type { TextKey } from '@/app/texts/Strings';
import type { Detail } from '@/requests/common/blocks/Details';
import { englishNameIn, premise } from '@/requests/common/premise';
import type { WizardRequest } from '@/requests/common/wizard';
import { toldAtTap } from '@/ui/screen/serverCall';

/** The reports about an account's supply, whose lists follow the choice of the account. */
export const supplyReport = {
  listsPolicy: toldAtTap,
  account: { comesFirst: true, reopensOnlyOwn: true, offersAtOnce: true, listsFollow: true, tellsEmpty: true },
};

export const civilId: Detail = ['cr_number_civil_id', 'civilId', null];

/** What the reports about an account's supply show of its premise. */
export const premiseShown = (wilayat: TextKey): Detail[] => [
  premise.governorate,
  [wilayat, 'willayat', null],
  ['customer_class', englishNameIn('Customer Class', 'customerClass'), null],
  ['premise_type', englishNameIn('Premise Type', 'premiseType'), null],
  premise.savedPlotNumber,
];

/** And what they send of it, after the holder's id. */
export const premiseSent = (customer: WizardRequest['customer']) => ({
  CivilID: customer.civilId,
  Governorate: customer.governorate,
  Villayath: customer.willayat,
  CustomerClass: customer.customerClass,
  PremiseType: customer.premiseType,
  PlotNumber: '',
});
