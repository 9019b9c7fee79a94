import dayjs from 'dayjs';

import { answers, ok } from '../answers';

export const common = answers({
  GET_COMMON_DATA: ({ store, now }) =>
    ok([{ ...store.settings, LastBillDate: dayjs(now).startOf('month').format('DD-MM-YYYY') }]),
});
