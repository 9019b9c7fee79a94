/*
 * Answers the requests to send and check one-time passwords. A code goes out through sendCode and
 * is later tested by checkCode for the same address or number; the handlers differ in which fields
 * they read and how they reply.
 */
import { answers, ok } from '../answers';
import { encipher } from '../cipher';
import { checkCode, sendCode } from '../oneTimePasswords';

/** Enciphered, but not URI-encoded as elsewhere. */
const encipherFields = <Name extends string>(fields: Record<Name, unknown>) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [name, decodeURIComponent(encipher(value))]),
  ) as Record<Name, string>;

export const otp = answers({
  GENERATE_OTP_ENCRYPTION: (call) => {
    const { fields, plain } = call;
    // Older or newer forms may lack the sessionId, and an empty text then takes its place.
    sendCode(call, [plain.EmailORMobile], fields.PrefLang, 'sessionId' in fields ? plain.sessionId : '');
    // It can come as a text.
    return ok('1');
  },

  SEND_OTP: (call) => {
    const { EmailId, PhoneNumber, Language } = call.fields;
    // One recipient only: the e-mail address if there is one, otherwise the phone.
    sendCode(call, [EmailId || PhoneNumber], Language);
    return ok(1);
  },

  SEND_OTP_FOR_DATA_SECURITY: (call) => {
    const { EmailId, PhoneNumber, Language } = call.fields;
    // Goes to both phone and e-mail, leaving out whichever is empty.
    sendCode(call, [PhoneNumber, EmailId].filter(Boolean), Language);
    return ok(1);
  },

  VALIDATE_OTP_ENCRYPTION: (call) => {
    const { Output, Message } = checkCode(call, call.plain.EmailORMobile, call.fields.OTP, call.fields.language);
    return ok({ Output, Message });
  },

  VERIFY_OTP_FOR_DATA_SECURITY: (call) => {
    const { EmailOrMobile, OTP, Language, NationalID = '' } = call.plain;
    const { Output, Message, session } = checkCode(call, EmailOrMobile, OTP, Language);
    // SessionData joins the code, the outcome and the national id as text, in that order; an id
    // that wasn't sent adds nothing.
    return ok(encipherFields({ Message, Output, SessionData: OTP + Output + NationalID, SessionID: session }));
  },
});
