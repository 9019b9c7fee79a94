import { act, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { createOnShouldStartLoadWithRequest, defaultOriginWhitelist } from 'react-native-webview/lib/WebViewShared';
import type { ShouldStartLoadRequestEvent } from 'react-native-webview/lib/WebViewTypes';

import { EndPoints } from '@/app/server/EndPoints';
import { Strings } from '@/app/texts/Strings';

import { PaymentPage } from './PaymentPage';

let mockView: {
  source: object;
  originWhitelist?: string[];
  onNavigationStateChange: (state: { url: string }) => void;
  onLoadEnd: () => void;
  onError: () => void;
};
jest.mock('react-native-webview', () => ({ WebView: (props: typeof mockView) => void (mockView = props) }));

const onEnd = jest.fn();
const wayOut = () => screen.queryByText(Strings.payment_page_leave);

beforeEach(() => {
  jest.useFakeTimers();
  onEnd.mockClear();
  render(<PaymentPage trackingId="71" onEnd={onEnd} onLeave={() => {}} />);
});
afterEach(() => jest.useRealTimers());

test('the page is posted once, however often it is drawn', () => {
  const { source } = mockView;
  expect(source).toMatchObject({ uri: EndPoints.PAY_BILL_WEB_VIEW, method: 'POST', body: 'TrackingID=71' });
  act(mockView.onLoadEnd);
  expect(mockView.source).toBe(source);
});

test.each([
  ['https://bank.example.com/', 'the page'],
  ['about:srcdoc', 'the page'],
  ['bankapp://confirm', 'another app'],
])('%s opens in %s', async (url, expected) => {
  const canOpen = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue();
  const load = jest.fn();
  createOnShouldStartLoadWithRequest(
    load,
    mockView.originWhitelist ?? defaultOriginWhitelist,
  )({
    nativeEvent: { url },
  } as ShouldStartLoadRequestEvent);
  await canOpen.mock.results[0]?.value;
  expect(load.mock.calls[0][0]).toBe(expected === 'the page');
  expect(openURL.mock.calls).toEqual(expected === 'the page' ? [] : [[url]]);
});

test.each([
  ['PaymentMessage71', 1],
  ['APPaymentMsg71', 1],
  ['session_timeout.html', 1],
  ['PG/transactiondeclined.htm', 1],
  ['PaymentMessage171', 0],
  ['PaymentMessage71?step=2', 0],
  ['paymentmessage71', 0],
])('the address …/%s ends it %i times', (ending, times) => {
  mockView.onNavigationStateChange({ url: `https://bank.example.com/${ending}` });
  expect(onEnd).toHaveBeenCalledTimes(times);
});

test.each<[string, () => void]>([
  ['never answers', () => jest.advanceTimersByTime(15_000)],
  ['fails to load', () => mockView.onError()],
])('a page that %s can be left', (_, happen) => {
  expect(wayOut()).toBeNull();
  act(happen);
  expect(wayOut()).not.toBeNull();
});
