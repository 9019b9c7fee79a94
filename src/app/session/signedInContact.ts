import { textOf } from '@/app/helpers/JsonHelpers';

import { UserManager } from './UserManager';

/** What a form that guests fill in too knows of a customer beforehand. Nothing for a guest. */
export async function signedInContact() {
  if (!(await UserManager.hasUserLoggedIn())) return undefined;
  const { UserName, EmailID, MobileNumber } = (await UserManager.getInstance().getUserModel())?.userOtherData ?? {};
  return {
    name: textOf(UserName),
    emailId: textOf(EmailID),
    gsmNumber: UserManager.getMobileNumberWithoutCountryCode(MobileNumber),
  };
}
