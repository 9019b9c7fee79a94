import { opens } from './opener';
import { takes } from './wizardParams';

export const ownership = {
  goToPayPlanRequestMainScreen: opens('PayPlanRequestMainScreen', takes.taskAsMenuItem),
  goToPaymentPlanPremiseDetailsScreen: opens('PaymentPlanRequestPremiseDetailsScreen', takes.menuItem),
  goToPaymentPlanDetailsScreen: opens('PaymentPlanDetailsScreen', takes.menuItem),

  goToRequestForChangeOwnershipMainScreen: opens('RequestForChangeOwnershipMainScreen', takes.taskAsMenuItem),
  goToRequestForChangeOwnershipNewCustomerScreen: opens('RequestForChangeOwnershipNewCustomerScreen', takes.menuItem),
  goToRequestForChangeOwnershipPremiseScreen: opens('RequestForChangeOwnershipPremiseScreen', takes.menuItem),
  goToRequestForChangeOwnsershipAttachment: opens('RequestForChangeOwnsershipAttachment', takes.menuItem),

  goToReportVacantPremiseMainDetailsScreen: opens('ReportVacantPremiseMainDetailsScreen', takes.rowOrTask),
  goToReportVacantPremisePremiseDetailsScreen: opens('ReportVacantPremisePremiseDetailsScreen', takes.fromMainForm),
  goToReportVacantPremiseAttachmentsScreen: opens('ReportVacantPremiseAttachmentsScreen', takes.fromPremise),
};
