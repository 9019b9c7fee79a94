import { MyNavigation } from '@/app/navigation/MyNavigation';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { sureToSend, type Wizard } from '@/requests/common/wizard';

import { isAboutSite, type Entries, type TreatedRequest } from './entries';
import { editedSiteChange, editedSupply, newSiteChange, newSupply } from './submissions';
import { Summary } from './Summary';

const isSupply = (request: TreatedRequest) => !isAboutSite(request);

export const treatedEffluent: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.treatedEffluent,
  title: 'treated_effluented_request',
  steps: [
    { title: 'request_details' },
    { title: 'applicant_details', open: MyNavigation.goToTreatedApplicatDetailsScreen },
    {
      title: 'property_details',
      open: MyNavigation.goToTreatedPropertyDetailsScreen,
      documents: [{ part: 'SitePlan', title: 'upload_krookiDoc', mandatory: true, when: isSupply }],
    },
    {
      title: 'attachments',
      open: MyNavigation.goToTreatedAttachmentsScreen,
      when: isSupply,
      documents: [
        { part: 'PlotOwnerIDCard', title: 'plot_owner_id_card', mandatory: true },
        { part: 'PlotLicense', title: 'plot_licenses', mandatory: true },
        { part: 'WaterBillDocuments', title: 'water_bill', mandatory: false },
        { part: 'AdditionalDocuments', title: 'additional_document', mandatory: false },
      ],
    },
  ],
  listsNeedToken: true,
  summary: Summary,
  summaryFollows: true,
  question: sureToSend,
  new: (request) => (isSupply(request) ? newSupply : newSiteChange),
  edit: (request) => (isSupply(request) ? editedSupply : editedSiteChange),
  requestNoTitle: 'your_request_number_is',
};
