import formatDate, { DISPLAY_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { isRealText, isSame } from '@/app/helpers/JsonHelpers';
import { isGsmNumberValid } from '@/app/helpers/Validators';
import type { DeclaredOperation, Replies } from '@/app/replies/Replies';
import type { RegisterRecord } from '@/app/replies/users';
import { FieldCipher } from '@/app/server/FieldCipher';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import type { Screen } from '@/ui/screen/Screen';

export type IdentityCard = { nationalId: string; expiryDate: Date };

/** Why the register stops somebody. Each caller has its own words and its own way to go on. */
export type RegisterRefusal =
  'card of another customer' | 'unknown card' | 'no GSM number' | 'wrong GSM number' | 'no record';

export type RegisteredGsm = { gsmNumber: string; asReceived: string };

const idOf = ({ nationalId }: IdentityCard) => nationalId.toLowerCase();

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

  private ask<Key extends DeclaredOperation>(operation: Key, form: Form, onSuccess: (data: Replies[Key]) => void) {
    this.screen.callServer({ operation, form, failures: 'sessionless', repeat: 'after reply', onSuccess });
  }

  /** The mobile number that the register has for a card, unless another customer goes by that card already. */
  findGsm(card: IdentityCard, onFound: (gsm: RegisteredGsm) => void) {
    this.ask('VALIDATE_NATIONAL_ID', new Form().text('NationalID', idOf(card)), (holders) => {
      if (!isSame(holders, 0)) return this.onRefusal('card of another customer');
      this.ask('GET_ROP_GSM_NUMBER', cardForm(card), (data) => {
        const asReceived = data?.GSMNumber;
        if (asReceived == null) return this.onRefusal('unknown card');
        if (!isRealText(asReceived)) return this.onRefusal('no GSM number');
        const gsmNumber = registeredGsm(asReceived);
        if (!isGsmNumberValid(gsmNumber)) return this.onRefusal('wrong GSM number');
        onFound({ gsmNumber, asReceived });
      });
    });
  }

  /** All that the register has about the holder of a card. Without any of these fields it is no record. */
  findRecord(card: IdentityCard, needed: (keyof RegisterRecord)[], onFound: (record: RegisterRecord) => void) {
    this.ask('VALIDATE_ROP', cardForm(card), (data) => {
      if (!data || needed.every((field) => data[field] == null)) this.onRefusal('no record');
      else onFound(data);
    });
  }
}
