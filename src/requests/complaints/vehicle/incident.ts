import { isValidAlphaNumeric } from '@/app/helpers/Validators';
import type { ListRow } from '@/app/replies/lists';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { addressCheck, insideOmanCheck, noPlace } from '@/requests/common/fields/place';
import { unset } from '@/requests/common/keepIn';
import type { ReportPhoto } from '@/ui/components/documents/PhotoStrip';
import { fieldsOf, isBlank, type Check } from '@/ui/forms/checks';

export const noIncident = {
  place: noPlace,
  carModel: '',
  carPlateNumber: '',
  carCode: '',
  violation: unset<ListRow>(),
  incidentDateTime: unset<Date>(),
  arrayImages: [] as ReportPhoto[],
  caseDetails: '',
};

export type Incident = typeof noIncident;

const fields = fieldsOf<Incident>();

const carTexts: [name: 'carModel' | 'carPlateNumber' | 'carCode', missing: TextKey, invalid: TextKey][] = [
  ['carModel', 'err_msg_enter_car_model', 'err_msg_valid_car_model'],
  ['carPlateNumber', 'err_msg_enter_car_plate_number', 'err_msg_valid_car_plate_number'],
  ['carCode', 'err_msg_enter_car_code', 'err_msg_valid_car_plate_code'],
];

export const incidentChecks = (incident: Incident): Check[] => [
  addressCheck(incident.place),
  [!incident.violation, Strings.err_msg_select_type_of_violation, fields.violation],
  insideOmanCheck(incident.place),
  ...carTexts.flatMap(([name, missing, invalid]): Check[] => [
    [isBlank(incident[name]), Strings[missing], fields[name]],
    [!isValidAlphaNumeric(incident[name]), Strings[invalid], fields[name]],
  ]),
  [!incident.incidentDateTime, Strings.err_msg_incident_date_time, fields.incidentDateTime],
  [isBlank(incident.caseDetails), Strings.err_msg_case_details, fields.caseDetails],
];
