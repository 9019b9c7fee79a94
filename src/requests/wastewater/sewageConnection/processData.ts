import type { ListRow } from '@/app/replies/lists';
import { coordinatesOf } from '@/requests/common/fields/place';
import { noSite } from '@/requests/common/fields/site';
import { findRow } from '@/requests/common/listRows';
import type { Values, WizardRequest } from '@/requests/common/wizard';

import { DISCONNECTION, type Entries } from './entries';
import { allows } from './statuses';

/** A choice travels as its code and its English name. */
const coded = (code: unknown, name: unknown) => `${code ?? ''}###${name ?? ''}`;

const chosen = (rows: ListRow[] | undefined, code?: string) => coded(code, findRow(rows, code)?.DisplayName);

/** A single source ends with the separator that otherwise stands between them. */
const waterSourceText = (sources: ListRow[] = []) =>
  sources.map(({ Code, DisplayName }) => coded(Code, DisplayName)).join(';;;') + (sources.length === 1 ? ';;;' : '');

export function processData(request: WizardRequest<Entries>): Values {
  const { entries, lists, saved } = request;
  const { contact, contractor, site = noSite } = entries;
  return {
    ContactPersonName: contact?.contactName,
    SecondContact: contact?.contactNumber,
    ContactEmailAddress: contact?.contactEmail,
    Propertytype: chosen(lists['New Connection Sewage Property Type'], entries.selectedTypeOfPropertyCode),
    PlotNumber: site.plotNumber,
    WaterSource: waterSourceText(entries.waterSources),
    ...coordinatesOf(site.place, saved),
    XCoordinate: site.xCoordinate,
    YCoordinate: site.yCoordinate,
    NCSReasonforDisconnection: entries.reasonOfDiscussion,
    WaterAccountNumberUndertaken: entries.isWaterAccountNumberUndertaken ? coded(807, 'I Agree') : 'null',
    ServiceType: chosen(lists['Service Type'], entries.serviceTypeCode),
    CustomerNameArabic: entries.customerNameAr,
    AccountSearchID: entries.selectedWaterAccount,
    WayNumber: entries.wayNumber,
    BuildingNumber: entries.houseNumber,
    PremiseId: entries.premiseId,
    PlotArea: site.plotArea,
    KrookyNumber: site.krookiNumber,
    Landmark: entries.landmarkValue,
    PlotSerialNumber: entries.PlotSerialNumber,
    FormsSelection: '2463',
    ...(entries.serviceTypeCode !== DISCONNECTION && {
      TotalNumberofResidents: entries.totalResidents,
      TotalNumberofFlats: entries.totalFlats,
      TotalNumberofBuildings: entries.totalNoOfBuildings,
      AssumedTotalWastewaterDisposed: entries.expectedDischargeFlow,
    }),
    ...(contractor && {
      ContractorId: coded(contractor.ContractorId, contractor.ContractorName),
      ContractorName: contractor.ContractorName,
      ContractorMobile: contractor.ContractorMobile,
      ContractorEmail: contractor.ContractorEmail,
    }),
    ...(allows(request, 'workCompletion') && { Comments2: entries.pendingAppComment }),
    PropertySubType: chosen(lists['New Connection Sewage Property SubType'], entries.selectedSubTypeOfPropertyCode),
  };
}
