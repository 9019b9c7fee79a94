import formatDate, { DISPLAY_DATE_TIME_FORMAT } from '@/app/helpers/DateFormatter';
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import { SERVICE_PARTS } from '@/requests/common/submission';
import type { Wizard } from '@/requests/common/wizard';
import { photoParts } from '@/requests/complaints/photos';
import type { Reporter } from '@/requests/complaints/reporter';

import { noIncident, type Incident } from './incident';

export type Entries = FirstEntries & { reporter: Reporter; incident: Incident };

export const vehicleComplaint: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.vehicleComplaint,
  title: 'complaint_about_a_vehicle',
  steps: [
    { title: 'main_details' },
    {
      title: 'location_details',
      open: (caller, request) => MyNavigation.goToComlaintAboutVehicleLocationDetailsScreen(caller, undefined, request),
    },
  ],
  // The step that shows them asks for them.
  lists: 'none',

  new: {
    operation: 'NC_SINGLE_SUBMISSION',
    parts: [...SERVICE_PARTS, 'ProcessType', 'files'],
    files: (_, { entries }) => photoParts('PhotoMeternumb', entries.incident?.arrayImages),
    successMsg: 'your_complaint_successfully_registered',
    processData: ({ entries: { reporter, incident = noIncident }, userId }) => ({
      CustomerName: reporter?.name,
      GSMNumber: reporter?.gsmNumber,
      EmailID: reporter?.email,
      Submittedby: String(userId),
      SourceType: '381',
      CarModel: incident.carModel,
      CarPlateNumber: incident.carPlateNumber,
      CarCode: incident.carCode,
      CaseDetails: incident.caseDetails,
      IncidentDateTime: formatDate(incident.incidentDateTime, DISPLAY_DATE_TIME_FORMAT),
      ComplaintType: 'Red',
      Latitude: String(incident.place.curLatLng.latitude),
      Longitude: String(incident.place.curLatLng.longitude),
      TypeOfViolation: incident.violation?.Code,
    }),
  },

  requestNoTitle: 'your_complaint_number_is',
};
