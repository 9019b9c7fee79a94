import formatDate, { DISPLAY_DATE_FORMAT } from '../../app/DateFormatter';
import { FieldCipher } from '../../app/FieldCipher';
import { Form } from '../../app/Form';
import { isRealText } from '../../app/JsonHelpers';
import type { Operation } from '../../app/tables/endpoints';
import { UserManager } from '../../app/UserManager';
import { isGsmNumberValid } from '../../app/Validators';
import type { Screen } from '../../ui/Screen';
import type { NameField } from '../common/names';

export type IdentityCard = { nationalId: string; expiryDate: Date };

/** What the register tells of a person: every field enciphered and URI-encoded. */
export type RegisterRecord = Record<NameField | 'EmailId' | 'ExpiryDate' | 'GSMNumber' | 'NationalId', string>;

/** Why the register stops somebody. Each caller has its own words and its own way to go on. */
export type RegisterRefusal =
  'card of another customer' | 'unknown card' | 'no GSM number' | 'wrong GSM number' | 'no record';

export type RegisteredGsm = { gsmNumber: string; asReceived: string };

const idOf = ({ nationalId }: IdentityCard) => nationalId.trim().toLowerCase();

const cardForm = (card: IdentityCard) =>
  new Form().cipher('NationalId', idOf(card)).cipher('ExpiryDate', formatDate(card.expiryDate, DISPLAY_DATE_FORMAT));

const registeredGsm = (field: unknown) =>
  UserManager.getMobileNumberWithoutCountryCode(FieldCipher.decryptField(field));

/** The questions that the national identity register answers, for the screen that asks. */
export class IdentityRegister {
  constructor(
    private screen: Pick<Screen, 'callServer'>,
    private onRefusal: (why: RegisterRefusal) => void,
  ) {}

  private ask<Data>(operation: Operation, form: Form, onSuccess: (data: Data) => void) {
    const failures = { refused: 'some error', expired: 'some error' } as const;
    this.screen.callServer<Data>({ operation, form, ...failures, repeat: 'after reply', onSuccess });
  }

  /** The mobile number that the register has for a card, unless another customer goes by that card already. */
  findGsm(card: IdentityCard, onFound: (gsm: RegisteredGsm) => void) {
    this.ask('VALIDATE_NATIONAL_ID', new Form().text('NationalID', idOf(card)), (holders) => {
      if (String(holders) !== '0') return this.onRefusal('card of another customer');
      this.ask<Partial<RegisterRecord> | null>('GET_ROP_GSM_NUMBER', cardForm(card), (data) => {
        const asReceived = data?.GSMNumber;
        if (asReceived == null) return this.onRefusal('unknown card');
        if (!isRealText(asReceived)) return this.onRefusal('no GSM number');
        const gsmNumber = registeredGsm(asReceived);
        if (!isGsmNumberValid(gsmNumber)) return this.onRefusal('wrong GSM number');
        onFound({ gsmNumber, asReceived });
      });
    });
  }

  /** All that the register has about the holder of a card. */
  findRecord(card: IdentityCard, onFound: (record: RegisterRecord) => void) {
    this.ask<RegisterRecord | null>('VALIDATE_ROP', cardForm(card), (data) => {
      const isMissing = data?.GSMNumber == null || (data.NationalId == null && data.ExpiryDate == null);
      if (isMissing) this.onRefusal('no record');
      else onFound(data);
    });
  }
}
