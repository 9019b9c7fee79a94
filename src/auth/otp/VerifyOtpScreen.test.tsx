import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { ParamsOf } from '@/app/navigation/MyNavigation';
import type { Outcome } from '@/app/server/callServer';
import { FieldCipher } from '@/app/server/FieldCipher';
import { Form } from '@/app/server/Form';
import { UserManager } from '@/app/session/UserManager';
import { Strings } from '@/app/texts/Strings';

import { VerifyOtpScreen } from './VerifyOtpScreen';

type Sent = [operation: string, ...parts: string[]];
const mockSent: Sent[] = [];
const mockReplies: Record<string, unknown> = {};
let mockRefused = false;
const mockMarks = { text: '=', cipher: ' (c) ', cipherUri: ' (cu) ', file: ' (file) ' };
jest.mock('@/app/server/callServer', () => ({
  callServer: async (operation: string, form: Form): Promise<Outcome> => {
    mockSent.push([operation, ...form.parts.map(({ name, as, value }) => `${name}${mockMarks[as]}${value}`)]);
    const reply = { StatusCode: mockRefused ? 606 : 605, Data: mockReplies[operation] ?? 1 };
    return { kind: mockRefused ? 'refused' : 'ok', reply };
  },
}));

const moves: string[] = [];
const navigation = {
  navigate: (name: string) => void moves.push(name),
  dispatch: ({ type, payload }: { type: string; payload?: { name?: string; routes?: { name: string }[] } }) =>
    void moves.push([type, payload?.name ?? payload?.routes?.[0].name].filter(Boolean).join(' ')),
  getState: () => ({ key: 'root', routes: [{ key: 'caller' }, { key: 'otp' }] }),
};

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function open(params: Partial<ParamsOf<'VerifyOtpScreen'>>) {
  const route = { key: 'otp', name: 'VerifyOtpScreen', params };
  render(<VerifyOtpScreen navigation={navigation as never} route={route as never} />);
  await wait(200);
}

async function submit(code: string) {
  fireEvent.changeText(screen.getByLabelText('OTP VERIFICATION 1'), code);
  fireEvent.press(screen.getByText('Submit'));
  await wait(0);
}

const verifyReply = (fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, FieldCipher.encrypt(value)]));

const user = {
  UserID: 7,
  Token: 'the-token',
  PersonType: 'IND',
  UserName: 'Salim',
  MobileNumber: '96899123456',
  IsMobileVerified: 0,
};

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2025, 2, 5, 14, 7, 9, 42), doNotFake: ['queueMicrotask', 'nextTick'] });
  mockSent.length = moves.length = 0;
  mockRefused = false;
  await AsyncStorage.clear();
  await UserManager.saveAppLanguageLocal('en');
  await UserManager.saveUserDetails(user, { userLoginId: '99123456', password: 'Abc12345', rememberMe: true });
  Object.assign(mockReplies, {
    VALIDATE_OTP_ENCRYPTION: { Output: 2 },
    VERIFY_OTP_FOR_DATA_SECURITY: verifyReply({ Output: 2, Message: '', SessionData: '', SessionID: '' }),
  });
});
afterEach(() => jest.useRealTimers());

const phone = '96899123456';
const account = {
  CustomerName: 'Maryam',
  accountCAID: '',
  newAccountNo: '8001',
  name: 'Farm',
  selectedGroupId: 0,
  selectedCustomerType: 'Tenant',
  isEmailNotificationOn: true,
  isSmsNotificationOn: false,
  consumptionLimit: '',
  LastUpdatedDate: null,
  selectedGroupObj: {},
};
const newCustomer = { CustomerTypeCode: 'COR', Email: 'new@example.com', password: 'Abc12345' };

const generate = (type: string, contact = phone): Sent => [
  'GENERATE_OTP_ENCRYPTION',
  'PrefLang=EN',
  `EmailORMobile (cu) ${contact}`,
  `type=${type}`,
];
const validate = (type: string): Sent => [
  'VALIDATE_OTP_ENCRYPTION',
  `EmailORMobile (cu) ${phone}`,
  'language=EN',
  'OTP=0123',
  `type=${type}`,
];
const verify = (type: string, contact = phone, ...more: string[]): Sent => [
  'VERIFY_OTP_FOR_DATA_SECURITY',
  'OTP (c) 0123',
  `EmailOrMobile (c) ${contact}`,
  `Type (c) ${type}`,
  'Language (c) EN',
  ...more,
];

const handedBack = 'POP, then the result';

type Case = {
  title: string;
  params: Partial<ParamsOf<'VerifyOtpScreen'>>;
  sendsFirst?: boolean;
  resend: Sent;
  check?: Sent;
  then: string;
};

test.each<[flow: string, expected: Case]>([
  [
    'company registration',
    {
      title: 'Register',
      params: { emailOrPhone: 'new@example.com', comingFrom: 1, otherRegData: { otherUserData: newCustomer as never } },
      resend: generate('CustRe', 'new@example.com'),
      check: verify('Custre', 'new@example.com'),
      then: 'REGISTRATION_ENCRYPTION, REPLACE RegistrationCompleteScreen',
    },
  ],
  [
    'forgotten password',
    {
      title: 'Forgot Password?',
      params: { comingFrom: 2 },
      resend: generate('Forget'),
      check: validate('Forget'),
      then: 'REPLACE SetPasswordScreen',
    },
  ],
  [
    'new password',
    {
      title: 'Forgot Password?',
      params: { comingFrom: 3, otherRegData: { UserId: 7 } },
      sendsFirst: true,
      resend: generate('Reset'),
      check: verify('Reset', phone, 'UserID (c) 7'),
      then: handedBack,
    },
  ],
  [
    'leak report of a guest',
    {
      title: 'Report a water leak',
      params: { comingFrom: 4, formDataWaterLeakage: new Form().text('WayNo', '12') },
      resend: generate('WaterL'),
      check: validate('WaterL'),
      then: 'REPORT_WATER_LEAKAGE_GUEST_USER, REPLACE ThankYouScreen',
    },
  ],
  [
    'profile',
    {
      title: 'Edit Profile',
      params: { comingFrom: 5, formDataEditProfile: new Form().cipherUri('Name', 'Salim') },
      resend: generate('EditPr'),
      then: 'UPDATE_PROFILE',
    },
  ],
  [
    'mobile verification',
    {
      title: 'Verify Mobile Number',
      params: { comingFrom: 6 },
      resend: generate(''),
      then: 'UPDATE_PROFILE',
    },
  ],
  [
    'vehicle complaint of a guest',
    {
      title: 'Complaint about a Vehicle',
      params: { comingFrom: 7, formDataVehicleComplaint: new Form().text('ServiceType', 'CMVHCMPL') },
      resend: generate('Vehcle'),
      check: validate('Vehcle'),
      then: 'NC_SINGLE_SUBMISSION, POP',
    },
  ],
  [
    "another holder's account",
    {
      title: 'Add Account',
      params: { comingFrom: 8, otherRegData: { UserId: 'P1', PhoneNumber: phone }, formDataForAddAccount: account },
      resend: [
        'SEND_OTP_FOR_DATA_SECURITY',
        'CustomerName=Maryam',
        `PhoneNumber=${phone}`,
        'EmailId=',
        'Language=EN',
        'Type=Security',
      ],
      check: verify('Security', phone, 'UserID (c) P1'),
      then: 'ADD_ACCOUNT_IN_GROUP',
    },
  ],
  [
    'change demanded at sign-in',
    {
      title: 'Forgot Password?',
      params: { comingFrom: 10, otherRegData: { UserId: 7 } },
      resend: generate('Reset'),
      check: verify('Reset', phone, 'UserID (c) 7'),
      then: handedBack,
    },
  ],
  [
    'moved appointment',
    {
      title: 'Appointment Reschedule',
      params: { comingFrom: 12, isEditAppointmentEdit: true },
      resend: generate('ApmtReq'),
      check: validate('ApmtReq'),
      then: handedBack,
    },
  ],
  [
    'visit of the wetland',
    {
      title: 'Al Tormel Wetland',
      params: { comingFrom: 13, isEditAppointmentEdit: true },
      resend: generate('ApmtReq'),
      check: validate('ApmtReq'),
      then: handedBack,
    },
  ],
  [
    'service request',
    {
      title: 'Validate',
      params: { comingFrom: 20, otherRegData: { UserId: 7 } },
      sendsFirst: true,
      resend: ['SEND_OTP', 'Language=EN', 'EmailId=', `PhoneNumber=${phone}`, 'CustomerType=IND', 'Type=Other'],
      check: verify('Other', phone, 'UserID (c) 7'),
      then: handedBack,
    },
  ],
])('%s: who sends, how the code is checked and what a good one leads to', async (_flow, expected) => {
  const onSelect = jest.fn(() => void moves.push('then the result'));
  await open({ emailOrPhone: phone, onSelect, ...expected.params });
  expect(screen.getByText(expected.title)).toBeOnTheScreen();
  expect(mockSent).toEqual(expected.sendsFirst ? [expected.resend] : []);

  await wait(30_000);
  fireEvent.press(screen.getByText('resend OTP'));
  await wait(0);
  expect(mockSent.at(-1)).toEqual(expected.resend);

  mockSent.length = 0;
  await submit('0123');
  await wait(100);
  if (expected.check) expect(mockSent.shift()).toEqual(expected.check);
  expect([...mockSent.map(([operation]) => operation), ...moves].join(', ')).toBe(expected.then);
  if (expected.then === handedBack) expect(onSelect).toHaveBeenCalledWith({ otpVerified: true, otp: '0123' });
  else expect(onSelect).not.toHaveBeenCalled();
});

test('a second tap on a good code has no second result', async () => {
  const onSelect = jest.fn();
  await open({ emailOrPhone: phone, comingFrom: 12, onSelect });
  await submit('0123');
  await submit('0123');
  await wait(100);
  expect(moves).toEqual(['POP']);
  expect(onSelect).toHaveBeenCalledTimes(1);
});

describe('the check against the identity register', () => {
  const firstSession = '2025030514070900242';
  const nationalID = '12345678';
  const check = (type: string, session: string, ...more: string[]) =>
    verify(type, phone, `SessionID (c) ${session}`, 'Source (c) Mobile', `NationalID (c) ${nationalID}`, ...more);

  test('the registration goes on with the session of its own send until another code is asked for', async () => {
    const otherRegData = { sessionId: '2025030514000000001', nationalID };
    await open({ emailOrPhone: phone, comingFrom: 1, isROPVerification: true, otherRegData });
    await submit('0123');
    expect(mockSent).toEqual([check('Custre', otherRegData.sessionId)]);

    await wait(30_000);
    fireEvent.press(screen.getByText('resend OTP'));
    await wait(0);
    expect(mockSent.at(-1)).toEqual([...generate('CustRe'), 'sessionId (c) 2025030514073900242']);
  });

  test.each([
    ['the first code', firstSession],
    ['a code that went out all the same', '2025030514073900242'],
  ])('%s holds after a resend that failed', async (_code, SessionID) => {
    const echo = { SessionData: `01232${nationalID}`, SessionID };
    mockReplies.VERIFY_OTP_FOR_DATA_SECURITY = verifyReply({ Output: 2, Message: 'Good', ...echo });
    await open({ emailOrPhone: phone, comingFrom: 9, isROPVerification: true, otherRegData: { nationalID } });
    await wait(30_000);
    mockRefused = true;
    fireEvent.press(screen.getByText('resend OTP'));
    await wait(500);
    mockRefused = false;
    await submit('0123');
    expect(moves).toEqual(['POP']);
  });

  test.each([
    ['its own', `01232${nationalID}`, firstSession, ['POP']],
    ['another status', `01233${nationalID}`, firstSession, []],
    ['another person', '0123287654321', firstSession, []],
    ['another send', `01232${nationalID}`, '2025030514070900241', []],
  ])('a reply about %s', async (_of, SessionData, SessionID, expected) => {
    mockReplies.VERIFY_OTP_FOR_DATA_SECURITY = verifyReply({ Output: 2, Message: 'Good', SessionData, SessionID });
    const otherRegData = { UserId: 7, nationalID };
    await open({ emailOrPhone: phone, comingFrom: 9, isROPVerification: true, otherRegData });
    expect(mockSent).toEqual([[...generate('EditPr'), `sessionId (c) ${firstSession}`]]);
    await submit('0123');
    expect(mockSent[1]).toEqual(check('EditPr', firstSession, 'UserID (c) 7'));
    expect(moves).toEqual(expected);
  });
});

test.each([
  ['the caller sent the first code', 4, 3],
  ['the screen sent the first code', 3, 2],
])('how many more can be asked for when %s', async (_who, comingFrom, more) => {
  await open({ emailOrPhone: phone, comingFrom });
  for (let i = 0; i < more; i++) {
    expect(screen.getByText('resend OTP (00:30)')).toBeOnTheScreen();
    await wait(30_000);
    fireEvent.press(screen.getByRole('button', { name: 'resend OTP' }));
    await wait(0);
  }
  await wait(60_000);
  expect(screen.getByText('resend OTP')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'resend OTP' })).toBeNull();
});

test.each([
  [2, ['POP'], 0],
  [3, [], 1],
])('a reply with the output %s counts although its other fields are empty', async (Output, expected, complaints) => {
  mockReplies.VERIFY_OTP_FOR_DATA_SECURITY = {
    ...verifyReply({ Output }),
    Message: '',
    SessionData: '',
    SessionID: '',
  };
  await open({ emailOrPhone: phone, comingFrom: 10 });
  await submit('0123');
  await wait(500);
  expect(moves).toEqual(expected);
  expect(screen.queryAllByText(Strings.err_msg_incorrect_otp)).toHaveLength(complaints);
});

test('a refused send says so and can be tried again', async () => {
  await open({ emailOrPhone: phone, comingFrom: 4 });
  await wait(30_000);
  mockRefused = true;
  fireEvent.press(screen.getByText('resend OTP'));
  await wait(500);
  expect(screen.getByText('Some error occurred')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'resend OTP' })).toBeOnTheScreen();
});

test('a first send that fails can be tried again after the countdown', async () => {
  mockRefused = true;
  await open({ emailOrPhone: phone, comingFrom: 3 });
  expect(screen.getByText('Some error occurred')).toBeOnTheScreen();
  await wait(30_000);
  mockRefused = false;
  fireEvent.press(screen.getByRole('button', { name: 'resend OTP' }));
  await wait(0);
  expect(mockSent).toHaveLength(2);
  expect(screen.getByText('resend OTP (00:30)')).toBeOnTheScreen();
});

test("another holder's account goes with every field enciphered but a missing group name", async () => {
  mockReplies.ADD_ACCOUNT_IN_GROUP = { OutMessage: 'This account belongs to another group' };
  await open({
    emailOrPhone: '99123456',
    comingFrom: 8,
    otherRegData: { UserId: 'P1' },
    formDataForAddAccount: account,
  });
  await submit('0123');
  expect(mockSent.at(-1)).toEqual([
    'ADD_ACCOUNT_IN_GROUP',
    'Accountid (c) ',
    'AccountNumber (c) 8001',
    'AccountName (c) Farm',
    'GroupId (c) 0',
    'GroupName=null',
    'CusType (c) Tenant',
    'Email (c) 1',
    'SMS (c) 0',
    'IsalertinSMS (c) false',
    'IsalertinEMAIL (c) false',
    'IsalertinWhatsapp (c) false',
    'ConsumptionLimit (c) 0',
    'LastUpdatedDate (c) null',
    'language (c) en',
    'UserId (c) 7',
    'Source (c) Mobile',
  ]);
  await wait(500);
  expect(screen.getByText('This account belongs to another group')).toBeOnTheScreen();
});
