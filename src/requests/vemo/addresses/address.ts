import { textOf } from '@/app/helpers/JsonHelpers';
import type { BillToSiteRecord, ShipToSiteRecord } from '@/app/replies/erp';
import { Strings } from '@/app/texts/Strings';
import { addressCheck, insideOmanCheck, placeOfSite, type Place } from '@/requests/common/fields/place';
import type { ShipToAddress } from '@/shared/erp/siteForms';
import { fieldsOf, type Check } from '@/ui/forms/checks';

/** All that the address form can hold. There is no `postalCode` until a site or the customer gives one. */
export type Address = Omit<ShipToAddress, 'place'> & { place: Place; billingAddress: string };

export type Site = Partial<ShipToSiteRecord & BillToSiteRecord>;

export const addressFields = fieldsOf<Address>('address');

export const isDefault = (site: Site) => site.DefaultAddress === 'true';

/** The list as it is once the server has made this site the default. */
export const withDefault = (sites: ShipToSiteRecord[] | undefined, { Location }: Site) =>
  sites?.map((site): ShipToSiteRecord => ({ ...site, DefaultAddress: `${site.Location === Location}` }));

/** The entries that a site begins with. Without a site they are empty. */
export const addressOf = (site: Site = {}): Address => ({
  houseNumber: textOf(site.HouseNumber),
  wayNumber: textOf(site.WayNumber),
  buildingName: textOf(site.BuildingName),
  billingAddress: textOf(site.Address1),
  postalCode: site.PostalCode ?? undefined,
  isDefault: isDefault(site),
  place: placeOfSite(site),
});

export const siteEditorChecks = ({ postalCode }: Address): Check[] => [
  [!postalCode, Strings.err_please_enter_po_box_number, addressFields.postalCode],
];

const dialogChecks =
  (shortestPoBox: number) =>
  ({ postalCode, place }: Address): Check[] => [
    [postalCode === undefined, Strings.err_please_enter_po_box_number, addressFields.postalCode],
    [(postalCode ?? '').length < shortestPoBox, Strings.err_enter_valid_po_box, addressFields.postalCode],
    insideOmanCheck(place, 'err_msg_please_select_a_region_inside_oman'),
  ];

export const shipToChecks = dialogChecks(3);
export const billToChecks = dialogChecks(1);

/** A place whose country nobody could tell passes here. */
export const registrationChecks = ({ billingAddress, postalCode = '', place }: Address): Check[] => [
  [!billingAddress, Strings.err_vemo_billing_address, addressFields.billingAddress],
  [!postalCode, Strings.err_Postal_Code, addressFields.postalCode],
  [postalCode.length < 3, Strings.err_Correct_Postal_Code, addressFields.postalCode],
  addressCheck(place),
  ...(place.countryCode ? [insideOmanCheck(place)] : []),
];
