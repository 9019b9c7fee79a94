import { isAddress, pointOf, type MapLocationState } from '@/app/device/mapLocation';
import { Form } from '@/app/server/Form';

const encodings = {
  plain: (key: string, text: string) => new Form().text(key, text),
  cipher: (key: string, text: string) => new Form().cipher(key, text),
  cipherUri: (key: string, text: string) => new Form().cipherUri(key, text),
  trimmedCipherUri: (key: string, text: string) => new Form().cipherUri(key, text.trim()),
};

type Encoding = keyof typeof encodings;

/** A missing value goes as the empty text. */
export type FormRow = [key: string, value: string | number | boolean | null | undefined, encoding?: Encoding];

/** The rows in their order, each in the usual encoding unless it names its own. */
export const erpForm = (usual: Encoding, rows: FormRow[]): Form =>
  rows.reduce(
    (form, [key, value, encoding = usual]) => form.and(encodings[encoding](key, String(value ?? ''))),
    new Form(),
  );

export type ErpPlace = Pick<MapLocationState, 'curAddress' | 'curLatLng' | 'isUnset'>;

/** The words that stand in for an address are none. */
export const addressRow = ({ curAddress }: ErpPlace): FormRow => [
  'MapLocation',
  isAddress(curAddress) ? curAddress : '',
];

export const pointRows = (place: ErpPlace): FormRow[] => [
  ['Latitude', pointOf(place)?.latitude],
  ['Longitude', pointOf(place)?.longitude],
];

/** Who or what is new to the ERP lies where maps begin, until a place is known. */
export const placeOfNew = <P extends ErpPlace>(place: P): P => ({ ...place, isUnset: false });

/** The ERP's own codes of the services that its sites belong to. */
export const ERP_SERVICES = { vemo: 'BRELTVEMO', treatedEffluent: 'BRELTTE' };
