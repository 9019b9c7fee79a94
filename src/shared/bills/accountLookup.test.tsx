import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';

import { MyNavigation } from '@/app/navigation/MyNavigation';
import { callServer } from '@/app/server/callServer';
import { UserManager } from '@/app/session/UserManager';
import type { Operation } from '@/app/tables/endpoints';
import { Strings } from '@/app/texts/Strings';
import { dialogState, Screen } from '@/ui/screen/Screen';

import { lookUpAccount, type LookupRoad } from './accountLookup';

jest.mock('@/app/server/callServer');

class Asking extends Screen {
  state = dialogState;
  render = () => null;
}

const SUMMARY = 'GET_ACCOUNT_BILL_INFO_V1';
const OWN_SUMMARY = 'GET_ACCOUNT_BILL_INFO_V1_LOGGED_IN_USER';
const TYPE = 'GET_SERVICE_TYPE';
const POSTPAID = 'GET_ACCOUNT_OUTSTANDING_AMOUNT';
const GUEST = 'GET_OUTSTANDING_FOR_PREPAID_GUEST';
const KNOWN = 'GET_OUTSTANDING_FOR_PREPAID_LOGGEDIN';

type Setting = { replies?: Partial<Record<Operation, object | null | 'expired'>>; serviceType?: string };
const prepaid = { [TYPE]: { ServiceType: 'PREPAID' } };

const open = jest.spyOn(MyNavigation, 'goToAccountBillInfo').mockImplementation();
const isRemembered = jest.spyOn(UserManager, 'isUserLoggedIn');
beforeEach(() => {
  jest.clearAllMocks();
  isRemembered.mockResolvedValue(false);
});

/** Taps twice, as people do. */
async function lookUp(road: LookupRoad, { replies = {}, serviceType }: Setting = {}) {
  jest.mocked(callServer).mockImplementation(async (operation) => {
    const Data = operation in replies ? replies[operation] : { from: operation };
    return { kind: Data === 'expired' ? Data : 'ok', reply: { StatusCode: 0, Data: Data as never } };
  });
  const screen = createRef<Asking>();
  const navigation = { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() };
  render(<Asking ref={screen} navigation={navigation} route={{ key: 'key', name: 'name' }} />);
  const tap = () => lookUpAccount(screen.current!, road, { number: 'H1', isOwnAccount: false, serviceType });
  await act(() => Promise.all([tap(), tap()]));
  const { errMsg, fault, isTokenError, isLoading } = screen.current!.state;
  expect(isLoading).toBe(false);
  return {
    asked: jest.mocked(callServer).mock.calls.map(([name]) => name),
    told: fault?.message ?? errMsg,
    isTokenError,
  };
}

test.each<[LookupRoad, Setting, Operation[], string?]>([
  ['typed', {}, [SUMMARY, TYPE, POSTPAID], undefined],
  ['typed', { replies: prepaid }, [SUMMARY, TYPE, GUEST], 'PREPAID'],
  ['typedPostpaid', { replies: prepaid }, [SUMMARY, POSTPAID], undefined],
  ['typedPrepaid', { replies: prepaid }, [TYPE, SUMMARY, GUEST], 'PREPAID'],
  ['listed', { serviceType: 'POSTPAID' }, [OWN_SUMMARY, POSTPAID], 'POSTPAID'],
  ['listed', { serviceType: 'PREPAID' }, [OWN_SUMMARY, KNOWN], 'PREPAID'],
])('the road %s with %j asks %j', async (road, setting, asked, serviceType) => {
  expect(await lookUp(road, setting)).toMatchObject({ asked, told: '' });
  const [summary, outstanding] = [asked.find((name) => name.startsWith(SUMMARY)), asked.at(-1)];
  const owed = expect.objectContaining({ from: outstanding });
  expect(open.mock.calls).toEqual([[expect.anything(), { from: summary }, owed, false, serviceType]]);
});

test('a remembered customer is asked for by another operation', async () => {
  isRemembered.mockResolvedValue(true);
  expect((await lookUp('typed', { replies: prepaid })).asked).toEqual([SUMMARY, TYPE, KNOWN]);
});

test.each<[LookupRoad, Setting['replies'], keyof typeof Strings]>([
  ['typed', { [SUMMARY]: { Accountexist: false, Code: 6 } }, 'err_msg_account_info'],
  ['typed', { [SUMMARY]: { Code: 6 } }, 'err_msg_old_account_has_multiple_accounts'],
  ['typed', { [SUMMARY]: null }, 'err_msg_some_error_occurred'],
  ['typed', { [TYPE]: 'expired' }, 'err_msg_some_error_occurred'],
  ['typed', { ...prepaid, [GUEST]: 'expired' }, 'err_msg_some_error_occurred'],
  ['typedPrepaid', {}, 'err_msg_invalid_prepaid_account'],
  ['typedPrepaid', { [TYPE]: 'expired' }, 'err_msg_token_expired'],
])('the road %s ends at %j with %s', async (road, replies, text) => {
  const isTokenError = text === 'err_msg_token_expired';
  expect(await lookUp(road, { replies })).toMatchObject({ told: Strings[text], isTokenError });
  expect(open).not.toHaveBeenCalled();
});
