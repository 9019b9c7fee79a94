/*
 * Checks that a company's saved mobile number comes out of the first step of an edit unchanged, be
 * it the bare country code or a full number. The server is mocked, the screen is rendered with a
 * task, and the step's own entries are read back.
 */
import { act, render, screen } from '@testing-library/react-native';

import type { TaskItem } from '@/app/replies/tracking';
import { callServer } from '@/app/server/callServer';
import { Session } from '@/app/session/Session';
import { emptyUser } from '@/app/session/UserManager';

import { ConnectionMainDetailsScreen } from './ConnectionMainDetailsScreen';

jest.mock('@/app/server/callServer');
jest.mock('@/platform/log');

const navigation = { navigate: jest.fn(), dispatch: jest.fn(), getState: jest.fn() };

test.each(['968', '96899222333'])(
  'the saved GSM number %s of a company leaves an edit as it came',
  async (GSMNumber) => {
    jest.useFakeTimers();
    Session.user = { ...emptyUser, userId: 7, userOtherData: { PersonType: 'COR' } };
    jest
      .mocked(callServer)
      .mockResolvedValue({ kind: 'ok', reply: { StatusCode: 605, Data: { ResultData: { GSMNumber } } } });

    const params = { mode: 13, task: { ProcessId: 'P1' } as TaskItem };
    render(<ConnectionMainDetailsScreen navigation={navigation} route={{ key: 'step', name: 'Step', params }} />);
    // Four turns of 100 ms inside act() let the mocked replies and the state updates they cause
    // settle before the step is read.
    for (let turn = 0; turn < 4; turn++) await act(() => jest.advanceTimersByTimeAsync(100));

    const step: ConnectionMainDetailsScreen = screen.UNSAFE_getByType(ConnectionMainDetailsScreen).instance;
    expect([step.hasSaved, step.completed.entries.GSMNumber]).toEqual([true, GSMNumber]);
  },
);
