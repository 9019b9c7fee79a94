import { textOf } from '@/app/helpers/JsonHelpers';

import { UserManager } from './UserManager';

/** What a form that guests fill in too knows of a customer beforehand. Nothing for a guest. */
export async function signedInContact() {
  const user = await UserManager.getInstance().getUserModel();
  if (!user?.userId) return undefined;
  const { UserName, EmailID, MobileNumber } = user.userOtherData;
  return {
    name: textOf(UserName),
    emailId: textOf(EmailID),
    gsmNumber: UserManager.getMobileNumberWithoutCountryCode(MobileNumber),
  };
}
