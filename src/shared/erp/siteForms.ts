import type { BillToSiteRecord, ErpCustomer, ShipToSiteRecord, SiteRecord } from '@/app/replies/erp';
import type { UserOtherData } from '@/app/replies/users';

import { addressRow, ERP_SERVICES, erpForm, placeOfNew, pointRows, type ErpPlace, type FormRow } from './erpForm';

/** `GET_BILLING_ADDRESS`. */
export const billToSitesForm = ({ CustomerName, RegistrationId }: ErpCustomer) =>
  erpForm('trimmedCipherUri', [
    ['CustomerName', CustomerName],
    ['CustomerNo', RegistrationId],
  ]);

/** `GET_SHIP_TO_SITE` of the Vemo order and profile. */
export const shipToSitesForm = ({ UserGuid }: UserOtherData) => erpForm('cipher', [['UserGuid', UserGuid]]);

/** `GET_SHIP_TO_SITE` of treated effluent: the active sites, or the inactive ones. */
export const effluentSitesForm = (status: 'A' | 'I') =>
  erpForm('cipher', [
    ['Status', status],
    ['ServiceCode', ERP_SERVICES.treatedEffluent],
  ]);

export type ShipToAddress = {
  place: ErpPlace & { countryCode: string };
  postalCode?: string;
  buildingName: string;
  houseNumber: string;
  wayNumber: string;
  isDefault: boolean;
};

export type BillToAddress = { place: ErpPlace; postalCode?: string; billingAddress: string };

const siteForm = (rows: FormRow[]) => erpForm('trimmedCipherUri', rows);

type Areas = Pick<SiteRecord, 'ProvinceArea' | 'StateWillayat' | 'CityGovernorate'>;

/** The app doesn't ask for them: every new site is filed under these. */
const newSiteAreas: Areas = { ProvinceArea: 'TestAreaMytest', StateWillayat: 'CA', CityGovernorate: 'Athaibha' };

const areaRows = (areas: Areas, postalCode: FormRow[1], country: FormRow[1]): FormRow[] => [
  ['Area', areas.ProvinceArea],
  ['Willayat', areas.StateWillayat],
  ['Postalcode', postalCode],
  ['Country', country],
  ['Governorate', areas.CityGovernorate],
];

const idRows = (site: SiteRecord, type: 'SHIP_TO' | 'BILL_TO'): FormRow[] => [
  ['SiteId', site.Location],
  ['SiteType', type, 'plain'],
  ['ElementId', site.ElementId],
];

const addressRows = (areas: Areas, address: ShipToAddress, country = 'OM'): FormRow[] => [
  ...areaRows(areas, address.postalCode, country),
  addressRow(address.place),
  ...pointRows(address.place),
  ['DefaultAddress', address.isDefault],
  ['BuildingName', address.buildingName],
  ['HouseNumber', address.houseNumber],
  ['WayNumber', address.wayNumber],
];

const newAddressRows = (address: ShipToAddress) =>
  addressRows(newSiteAreas, { ...address, place: placeOfNew(address.place) });

/** `CREATE_SHIP_TO_SITE` of the order's site editor. */
export const newOrderSiteForm = (address: ShipToAddress) =>
  siteForm([['ServiceCode', ERP_SERVICES.vemo], ...newAddressRows(address)]);

/** `CREATE_SHIP_TO_SITE` of the profile's dialog. */
export const newProfileSiteForm = ({ UserGuid }: UserOtherData, address: ShipToAddress, service = '') =>
  siteForm([
    ['ServiceCode', service],
    ['UserGuid', UserGuid],
    ['SiteType', 'SHIP_TO', 'plain'],
    ...newAddressRows(address),
  ]);

/** `UPDATE_SHIP_TO_SITE` of the order's site editor. */
export const orderSiteUpdateForm = (site: ShipToSiteRecord, address: ShipToAddress) =>
  siteForm([...idRows(site, 'SHIP_TO'), ...addressRows(site, address, address.place.countryCode)]);

/** `UPDATE_SHIP_TO_SITE` of the profile's dialog. */
export const profileSiteUpdateForm = (site: ShipToSiteRecord, address: ShipToAddress, service = site.ServiceCode) =>
  siteForm([...idRows(site, 'SHIP_TO'), ...addressRows(site, address), ['ServiceCode', service]]);

/** `UPDATE_SHIP_TO_SITE` that makes a site the default and leaves the rest of it as it is. */
export const defaultSiteForm = (site: ShipToSiteRecord) =>
  siteForm([
    ...idRows(site, 'SHIP_TO'),
    ...areaRows(site, site.PostalCode, site.Country),
    ['MapLocation', site.MapLocation],
    ['Latitude', site.Latitude],
    ['Longitude', site.Longitude],
    ['DefaultAddress', true],
    ['BuildingName', site.BuildingName],
    ['HouseNumber', site.HouseNumber],
    ['WayNumber', site.WayNumber],
  ]);

/** `UPDATE_SHIP_TO_SITE`, which changes the billing site too. */
export const billToUpdateForm = ({ UserGuid }: UserOtherData, site: BillToSiteRecord, entries: BillToAddress) =>
  siteForm([
    ['UserGuid', UserGuid],
    ...idRows(site, 'BILL_TO'),
    ...areaRows(site, entries.postalCode, 'OM'),
    addressRow(entries.place),
    ...pointRows(entries.place),
    ['DefaultAddress', site.DefaultAddress],
    ['BuildingName', '', 'plain'],
    ['Address', entries.billingAddress],
    ['HouseNumber', site.HouseNumber],
    ['WayNumber', site.WayNumber],
    ['ServiceCode', ''],
  ]);
