import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { documentParts } from '@/requests/common/documents';
import { unset } from '@/requests/common/keepIn';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import { sureToSend, type Wizard, type WizardRequest } from '@/requests/common/wizard';
import type { Address } from '@/requests/vemo/addresses/address';
import type { Papers } from '@/requests/vemo/documents/papers';
import { vemoCustomerForm, type VemoCustomer } from '@/shared/erp/customerForms';

export type Entries = FirstEntries & { applicant: VemoCustomer; address: Address; papers: Papers };

export const VemoOrderAttachment = AttachmentsTemps.section(() => ({
  address: unset<Address>(),
  papers: unset<Papers>(),
}));

/** No service request: the registration makes a customer of the ERP. */
function customerForm({ profile, entries }: WizardRequest<Entries>) {
  const { applicant, address, papers } = entries as Entries;
  return vemoCustomerForm(profile, { ...applicant, ...address, ...papers }).and(documentParts(papers.slots));
}

export const registration: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.vemo,
  title: 'vemo_registration',
  steps: [
    { title: 'applicant_details' },
    { title: 'vemo_billing_addres_header', open: MyNavigation.goToVemoBillingAddressScreen },
    { title: 'upload_documents', open: MyNavigation.goToVemoApplicationDocumentssScreen },
    { title: 'vemo_statement_title', open: MyNavigation.goToVemoApplicationStatementScreen },
  ],
  lists: 'none',
  listsNeedToken: true,
  question: sureToSend,
  new: { operation: 'CREATE_USER', parts: [customerForm], successMsg: 'user_registered_success_alert' },
};
