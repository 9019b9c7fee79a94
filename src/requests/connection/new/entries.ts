import type { AttachmentSlot } from '@/app/device/attachments';
import { textOf } from '@/app/helpers/JsonHelpers';
import type { UserOtherData } from '@/app/replies/users';
import type { FirstEntries } from '@/requests/common/steps/FirstStep';
import { isPerson, pick, type Values, type WizardRequest } from '@/requests/common/wizard';

/** The entries that are sent, in their order. */
const sent = [
  ...(['PremiseType', 'BuildingArea', 'BuildingPermitNumber', 'noofconnections', 'CustomerClass'] as const),
  ...(['ServiceType', 'PropertyType', 'ConnectionType', 'CustomerName', 'UserId', 'GSMNumber', 'EmailID'] as const),
  ...(['CustomerNameArabic', 'NationalID', 'CRNumber', 'SecondContact', 'Initiatorcomments', 'WayNumber'] as const),
  ...(['PlotSerialNumber', 'PlotNumber', 'PlotArea', 'Landmark', 'Latitude', 'Longitude', 'MeterNumber'] as const),
  ...(['SubArea', 'SubAreaID', 'PlotType', 'KrookyNumber', 'IscustomerapplyingnewconnectionMosque'] as const),
  ...(['isWaterChargesPayByGovt', 'IscustomerbelongstoEXprivateNetwork'] as const),
  ...(['isCustomerAligibleForSocialSecuPay', 'socialSecurityId', 'NearestWaterConnection'] as const),
  ...(['NearestElectricityConnection', 'FormsSelection'] as const),
];

export type Entries = FirstEntries &
  Record<(typeof sent)[number], string | number> & {
    isUserVerified: string;
    /** The slot of the Krooki. */
    Arrayattachmentsend: AttachmentSlot[];
    socialSecurityMembership: AttachmentSlot;
  };

declare module '@/app/replies/savedRequest' {
  interface SavedRequest {
    BuildingArea?: any;
    BuildingPermitNumber?: any;
    ConnectionType?: any;
    IsCustomerAligibleForSocialSecuPay?: any;
    IscustomerbelongstoEXprivateNetwork?: any;
    IsWaterChargesPayByGovt?: any;
    NearestWaterConnection?: any;
    noofconnections?: any;
    PropertyType?: any;
    socialSecurityId?: any;
  }
}

export type ConnectionRequest = WizardRequest<Entries>;

/** What the profile lacks is asked for in the first step. */
export const lacksNumber = ({ MobileNumber }: UserOtherData) => textOf(MobileNumber).length < 7;
export const lacksEmail = ({ EmailID }: UserOtherData) => textOf(EmailID).length < 5;

/** Whether the profile knows nowhere to send a one-time password. */
export const lacksContact = (request: WizardRequest) => (isPerson(request) ? lacksNumber : lacksEmail)(request.profile);

export function typedContact(request: ConnectionRequest) {
  const { GSMNumber, EmailID } = request.entries;
  return lacksContact(request) ? textOf(isPerson(request) ? GSMNumber : EmailID) : undefined;
}

export const processData = ({ entries }: ConnectionRequest): Values => pick(entries, ...sent);
