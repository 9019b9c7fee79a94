import { AttachmentsTemps } from '../../../app/AttachmentsTemps';
import type { VemoCustomer } from '../../../app/erp/customerForms';
import { MyNavigation } from '../../../app/MyNavigation';
import type { FirstEntries } from '../../common/FirstStep';
import { unset } from '../../common/keepIn';
import { sureToSend, type Wizard } from '../../common/wizard';
import type { Address } from '../addresses/address';
import type { Papers } from '../documents/papers';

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
