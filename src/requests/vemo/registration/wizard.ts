import { MyNavigation } from '@/app/navigation/MyNavigation';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { unset } from '@/requests/common/keepIn';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import { sureToSend, type Wizard } from '@/requests/common/wizard';
import type { Address } from '@/requests/vemo/addresses/address';
import type { Papers } from '@/requests/vemo/documents/papers';
import type { VemoCustomer } from '@/shared/erp/customerForms';

export type Entries = FirstEntries & { applicant: VemoCustomer; address: Address; papers: Papers };

export const VemoOrderAttachment = AttachmentsTemps.section(() => ({
  address: unset<Address>(),
  papers: unset<Papers>(),
}));

export const registration: Wizard<Entries> = {
  serviceCode: 'WWVEMO',
  title: 'vemo_registration',
  steps: [
    { title: 'applicant_details' },
    { title: 'vemo_billing_addres_header', open: MyNavigation.goToVemoBillingAddressScreen },
    { title: 'upload_documents', open: MyNavigation.goToVemoApplicationDocumentssScreen },
    { title: 'vemo_statement_title', open: MyNavigation.goToVemoApplicationStatementScreen },
  ],
  question: sureToSend,
  // No service request: the last step sends a form of the ERP's own.
  new: { operation: 'CREATE_USER', parts: [], processData: () => ({}), successMsg: 'user_registered_success_alert' },
};
