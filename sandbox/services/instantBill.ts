import { NOT_OK, Refusal, refuse } from '../answers';
import { accountNumbered } from '../areas/bills';
import type { Service } from '../requests/Service';

export const instantBill: Service = {
  code: 'IBillRequest',
  name: { EN: 'Instant Bill', AR: 'فاتورة فورية' },
  saves: ({ AccountNumber }, call) => {
    const { record } = accountNumbered(call, String(AccountNumber));
    if (record.serviceTypeFlg === 'PREPAID') throw new Refusal(refuse(NOT_OK, 'A prepaid account has no bills.'));
    return {};
  },
  onSubmit: ({ data }, call) => {
    const [day, month, year] = String(data.ReadingDate).split('-').map(Number);
    const reading = { figure: String(data.CurrentReading), readAt: new Date(year, month - 1, day) };
    accountNumbered(call, String(data.AccountNumber)).instantReading = reading;
  },
  reply: ({ number }) => ({ responseMessage: `Your request ${number} was received. The bill is in My Requests.` }),
};
