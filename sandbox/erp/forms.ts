/*
 * Checks the forms sent to the ERP's operations and turns them into plain values. A table gives
 * the accepted key sequences of each operation and the encoding of their values. readForm looks
 * for the sequence that equals the received one, then has every value checked against its
 * encoding. A mismatch at either step throws a Refusal, so a caller that gets a result has a form
 * of a known shape.
 */
import { NOT_OK, Refusal, refuse, type Call } from '../answers';

/**
 * Both 'cipher' and 'cipherUri' are enciphered Base64, but only the second is URI-encoded on top.
 */
type Encoding = 'plain' | 'cipher' | 'cipherUri' | 'cipher or empty';

/** A form that the ERP takes. */
type Shape = [keys: string, usual: Encoding, others?: Record<string, Encoding>];

/**
 * These fragments are joined into key lists that are compared as whole texts, so the order of
 * words and the single spaces between them count.
 */
const VEMO = 'PostalCode RequestingPerson AlternateEmail Country Area Address Company DeliveryContactNo Governorate';
const COMPANY_DATES = 'MunicipalityPermitExpiryDate CommercialRegistrationExpiryDate ChamberCertificateExpiryDate';
const EFFLUENT =
  'RequestingPerson AlternateEmail Country Area Address DeliveryContactNo PhoneNumber Governorate Wilayat';
const SUPPLY = 'PostalCode PropertyType RequiredQuantity Usage Specify';
const LABORATORY = 'RequestingPerson AlternateEmail Address DeliveryContactNo PhoneNumber Country';
const SITE = 'Area Willayat Postalcode Country Governorate MapLocation Latitude Longitude DefaultAddress BuildingName';

const phone = { PhoneNumber: 'cipher or empty' } as const;
const siteType = { SiteType: 'plain' } as const;

/**
 * An empty key list accepts a form without fields. Where an operation has several shapes, the keys
 * alone choose between them, so two shapes with the same keys would leave the second unreachable.
 */
const shapes = {
  GET_CUSTOMER: [
    ['', 'plain'],
    ['IdentificationNo CustomerType', 'cipher'],
  ],
  CREATE_USER: [
    [`${VEMO} MapLocation Latitude Longitude IDCardExpiryDate Wilayat VATRegistration`, 'cipherUri'],
    [`${VEMO} MapLocation Latitude Longitude ${COMPANY_DATES} Wilayat VATRegistration`, 'cipherUri'],
    [`${EFFLUENT} ServiceCode Latitude Longitude MapLocation ${SUPPLY}`, 'cipher', phone],
    [`${EFFLUENT} ServiceCode Latitude Longitude MapLocation VATRegistration ${SUPPLY}`, 'cipher', phone],
    [`${LABORATORY} Latitude Longitude MapLocation PostalCode VATRegistration`, 'cipher', phone],
  ],
  UPDATE_USER: [
    ['CustomerName Email Country DeliveryContactNo PhoneNumber CustomerNumber Company VATNumber', 'cipherUri'],
  ],
  UPLOAD_DOCUMENT_VEMO_PROFILE: [
    ['IDCardExpiryDate ElementId FamilyId DeleteFiles', 'plain', { IDCardExpiryDate: 'cipherUri' }],
    [`${COMPANY_DATES} ElementId FamilyId DeleteFiles`, 'plain'],
  ],
  GET_BILLING_ADDRESS: [['CustomerName CustomerNo', 'cipherUri']],
  GET_SHIP_TO_SITE: [
    ['UserGuid', 'cipher'],
    ['Status ServiceCode', 'cipher'],
  ],
  CREATE_SHIP_TO_SITE: [
    [`ServiceCode ${SITE} HouseNumber WayNumber`, 'cipherUri'],
    [`ServiceCode UserGuid SiteType ${SITE} HouseNumber WayNumber`, 'cipherUri', siteType],
  ],
  UPDATE_SHIP_TO_SITE: [
    [`SiteId SiteType ElementId ${SITE} HouseNumber WayNumber`, 'cipherUri', siteType],
    [`SiteId SiteType ElementId ${SITE} HouseNumber WayNumber ServiceCode`, 'cipherUri', siteType],
    [
      `UserGuid SiteId SiteType ElementId ${SITE} Address HouseNumber WayNumber ServiceCode`,
      'cipherUri',
      { ...siteType, BuildingName: 'plain' },
    ],
  ],
  GET_PRICE_OF_BAG: [['PriceListName Currency ItemName UOM', 'plain']],
} satisfies Record<string, Shape[]>;

const refusal = (reason: string) => new Refusal(refuse(NOT_OK, reason));

function decode({ fields, plain }: Call, key: string, encoding: Encoding) {
  const value = fields[key];
  if (encoding === 'plain' || (encoding === 'cipher or empty' && !value)) return value;
  // URI encoding turns +, / and = into percent codes, so one of them in the raw value shows that
  // it wasn't encoded, and a percent sign shows that it was. A value with none of these characters
  // passes as either.
  if ((encoding === 'cipherUri' ? /[+/=]/ : /%/).test(value)) throw refusal(`${key} is not encoded as ${encoding}.`);
  return plain[key];
}

/** The plain values of a form. One whose keys, order or encoding the ERP doesn't know is refused. */
export function readForm(operation: keyof typeof shapes, call: Call): Record<string, string> {
  // A document that stays on file comes as this text.
  const keys = Object.keys(call.fields).filter((key) => call.fields[key] !== 'null');
  const known: Shape[] = shapes[operation];
  // Compared as one text, so a missing, extra or misplaced key fails. 'Status ServiceCode' is
  // known to GET_SHIP_TO_SITE, 'ServiceCode Status' is not.
  const shape = known.find(([expected]) => expected === keys.join(' '));
  if (!shape) throw refusal(`The ERP has no form of the keys ${keys.join(', ')}.`);
  const [, usual, others] = shape;
  // An encoding given for a single key goes before the usual one: in the first profile upload form
  // only IDCardExpiryDate is enciphered.
  return Object.fromEntries(keys.map((key) => [key, decode(call, key, others?.[key] ?? usual)]));
}
