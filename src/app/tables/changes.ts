import type { Operation } from './endpoints';

/** The operations that must not be sent twice unawares, by what they change. Registering a payment moves no money. */
const changes = {
  request: [
    'NC_SINGLE_SUBMISSION',
    'SUBMIT_NEW_ADDITIONAL_WATER_CONNECTION',
    'SUBMIT_NEW_CONNECTION_SEWAGE',
    'SUBMIT_NEW_SMR',
    'SUBMIT_ONLINE_REQUEST',
    'SUBMIT_OPERATIONAL_ISSUES',
    'SUBMIT_REPORT_WATER_QUALITY',
    'REPORT_WASTWATER_SUBMIT_DETAILS',
    'REPORT_WATER_LEAKAGE',
    'REPORT_WATER_LEAKAGE_GUEST_USER',
    'UPDATE_PANEL_DATA',
    'UPDATE_NEW_ADDITIONAL_WATER_CONNECTION',
    'UPDATE_NEW_CONNECTION_SEWAGE',
    'UPDATE_CHAIN_OF_CUSTODY',
  ],
  booking: [
    'CREATE_APPT_LOGIN_USER',
    'CREATE_APPT_GUEST_USER',
    'MODIFY_APPOINTMENT_REQUEST',
    'WETLAND_APPOINTMENT_LOGGIN_USER',
    'WETLAND_APPOINTMENT_GUEST_USER',
    'GET_WET_LAND_CANCEL_APPOINTMENT',
  ],
  registration: ['REGISTRATION_ENCRYPTION'],
  password: ['CHANGE_PASSWORD_ENCRYPTION', 'RESET_PASSWORD_ENCRYPTION'],
  profile: ['UPDATE_PROFILE'],
  /** Of a list or a record that the app shows. */
  record: [
    'ADD_ACCOUNT_IN_GROUP',
    'EDIT_ACCOUNT_IN_GROUP',
    'DELETE_ACCOUNT_FROM_GROUP',
    'DELETE_UPDATE_GROUP',
    'Delete_Save_Card',
    'CREATE_USER',
    'UPDATE_USER',
    'CREATE_SHIP_TO_SITE',
    'UPDATE_SHIP_TO_SITE',
    'UPLOAD_DOCUMENT_VEMO_PROFILE',
  ],
  /** Leaves no trace in the app. */
  message: ['SUBMIT_FEEDBACK', 'SUBMIT_CUSTOMER_SERVEY', 'SUBMIT_WETLAND_FEEDBACK'],
} satisfies Record<string, Operation[]>;

export type Change = keyof typeof changes;

export const changeBy = (operation: Operation) =>
  (Object.keys(changes) as Change[]).find((change) => changes[change].some((one) => one === operation));
