import { render } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { siteBase } from '@/app/server/EndPoints';

import { WebPage, type WebPageProps } from './WebPage';

let mockView: {
  javaScriptEnabled: boolean;
  onTouchEnd: () => void;
  onShouldStartLoadWithRequest: (request: { url: string; isTopFrame?: boolean }) => boolean;
};
jest.mock('react-native-webview', () => ({ WebView: (props: typeof mockView) => void (mockView = props) }));

const policy = `${siteBase}/en-us/Privacy-Policy`;

test.each<[string, WebPageProps, boolean]>([
  ['a page of the site', { address: policy, runsScripts: true }, true],
  ['a document at the same host', { address: `${siteBase}/files/deed.html` }, false],
  ['a host that only begins alike', { address: `${siteBase}.example.org/`, runsScripts: true }, false],
])('whether %s runs scripts', (_what, props, expected) => {
  render(<WebPage {...props} />);
  expect(mockView.javaScriptEnabled).toBe(expected);
});

test.each([
  [`${siteBase}/ar/`, 'a tap', 'the page'],
  ['https://example.org/', 'a tap', 'the browser'],
  ['https://example.org/', 'a script', 'nothing'],
  ['https://example.org/', 'a frame after a tap', 'nothing'],
  ['intent://scan', 'a tap', 'nothing'],
])('%s from %s opens in %s', (url, cause, expected) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue();
  render(<WebPage address={policy} runsScripts />);
  if (cause.includes('tap')) mockView.onTouchEnd();
  const loads = mockView.onShouldStartLoadWithRequest({ url, isTopFrame: !cause.includes('frame') });
  expect(loads).toBe(expected === 'the page');
  expect(openURL.mock.calls).toEqual(expected === 'the browser' ? [[url]] : []);
});
