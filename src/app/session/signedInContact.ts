import { textOf } from '@/app/helpers/JsonHelpers';

import { Session } from './Session';
import { UserManager } from './UserManager';

/** What a form that guests fill in too knows of a customer beforehand. Nothing for a guest. */
export function signedInContact() {
  if (!Session.signedInUser) return undefined;
  const { UserName, EmailID, MobileNumber } = Session.signedInUser.userOtherData;
  return {
    name: textOf(UserName),
    emailId: textOf(EmailID),
    gsmNumber: UserManager.getMobileNumberWithoutCountryCode(MobileNumber),
  };
}
