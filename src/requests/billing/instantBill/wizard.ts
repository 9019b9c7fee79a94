import dayjs from 'dayjs';

import { newNumberOf } from '@/app/helpers/accountNumbers';
import formatDate, { readDate, SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import type { AccountRow, CustomerInfo } from '@/app/replies/accounts';
import { Form } from '@/app/server/Form';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { TextKey } from '@/app/texts/Strings';
import type { Reading } from '@/requests/common/fields/reading';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import type { Wizard, WizardRequest } from '@/requests/common/wizard';
import type { ReportPhoto } from '@/ui/components/documents/PhotoStrip';

export type Entries = FirstEntries & { account: AccountRow; reading: Reading; photo: ReportPhoto };

/** Why an account can't have a bill now. */
export function refusalOf({ meterNumber, latestReadDateTime }: Partial<CustomerInfo>): TextKey | undefined {
  if (meterNumber == null) return 'err_msg_account_data_null';
  const lastReadAt = readDate(latestReadDateTime);
  return lastReadAt && dayjs().isSame(lastReadAt, 'month') ? 'bill_already_generate' : undefined;
}

const photoPart = ({ entries: { photo } }: WizardRequest<Entries>) =>
  photo ? new Form().file('PhotoMeternumb', { uri: photo.imageUri, type: photo.type, name: 'FileName_1' }) : new Form();

export const instantBill: Wizard<Entries> = {
  serviceCode: SERVICE_CODES.instantBill,
  title: 'request_for_instant_bill',
  steps: [{ title: 'meter_details' }],
  new: {
    operation: 'NC_SINGLE_SUBMISSION',
    parts: [
      ['PreferedLanguage', 'EN'],
      'ServiceType',
      'SourceType',
      'RequestedBy',
      'SecurityToken',
      'DidevID',
      ['PhoneNumber', ({ profile }) => profile.MobileNumber],
      ['EmailId', ({ profile }) => profile.EmailID],
      'ProcessData',
      photoPart,
    ],
    successMsg: 'request_submitted_successfully',
    processData: (request) => {
      const { customer, entries, userId } = request;
      return {
        MeterNumber: customer.meterNumber,
        AccountNumber: newNumberOf(entries.account ?? {}, customer),
        AlternateContactNumber: '',
        SourceType: '381',
        CustomerName: customer.personName,
        gsmnumber: customer.gsmNumber,
        EmailID: customer.emailId,
        CurrentMeterReading: entries.reading?.figure,
        ReadingDate: formatDate(entries.reading?.date, SERVER_DATE_FORMAT),
        LastMeterReading: customer.latestMeterRead,
        LastMeterReadingDate: formatDate(customer.latestReadDateTime, SERVER_DATE_FORMAT),
        BuildingPermitNumber: '',
        CustomerNameArabic: customer.personNameArabic,
        GroupID: '',
        FileName: '',
        FileType: '',
        Source: '',
        UserId: userId,
      };
    },
  },
};
