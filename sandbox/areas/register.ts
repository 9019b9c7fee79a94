import type { RegisterRecord } from '@/app/replies/users';

import { answers, ok, type Call } from '../answers';
import { encipherAll, type Citizen } from '../seed/users';

/** Who carries the identity card with this number and expiry date. */
const findCitizen = ({ plain, store }: Call): Citizen | undefined =>
  store.citizens.find(
    ({ NationalId, ExpiryDate }) => NationalId === plain.NationalId && ExpiryDate === plain.ExpiryDate,
  );

/** The national identity register. */
export const register = answers({
  // The ID of a customer whom the register has still to confirm is theirs to confirm. The count can come as a text.
  VALIDATE_NATIONAL_ID: ({ fields, store }) =>
    ok(
      store.users.some(({ profile }) => profile.NationalID === fields.NationalID && profile.ROPValidation === 1)
        ? '1'
        : '0',
    ),

  GET_ROP_GSM_NUMBER: (call) => {
    const citizen = findCitizen(call);
    if (!citizen) return ok({ GSMNumber: null });
    return ok(citizen.GSMNumber ? encipherAll({ GSMNumber: citizen.GSMNumber }) : { GSMNumber: '' });
  },

  VALIDATE_ROP: (call) => {
    const citizen = findCitizen(call);
    if (citizen) return ok(encipherAll(citizen));
    return ok(Object.fromEntries(Object.keys(call.store.citizens[0]).map((field) => [field, null])) as RegisterRecord);
  },
});
