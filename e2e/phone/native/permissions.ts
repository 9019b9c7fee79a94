import { phone, type Answer } from '../phone';

/** As in a browser, the position is refused for good unless the test gives the phone one. */
const answerTo = (name: string): Answer =>
  phone.permissions[name] ?? (name.endsWith('_LOCATION') && !phone.position ? 'never_ask_again' : 'granted');

function ask(permission: string) {
  const name = permission.replace('android.permission.', '');
  phone.asked.push(name);
  return answerTo(name);
}

/** In the form in which Expo's modules answer. */
export async function askFor(name: string) {
  const answer = ask(name);
  const granted = answer === 'granted';
  // iOS asks only once.
  const canAskAgain = granted || (answer === 'denied' && phone.os === 'android');
  return { granted, canAskAgain, status: granted ? 'granted' : 'denied' };
}

export const PermissionsAndroid = {
  request: async (name: string) => ask(name),
  requestMultiple: async (names: string[]) => Object.fromEntries(names.map((name) => [name, ask(name)])),
};

const PLACE = 'ACCESS_COARSE_LOCATION';

export const Location = {
  Accuracy: { High: 4 },
  getForegroundPermissionsAsync: async () => ({
    granted: phone.asked.includes(PLACE) && answerTo(PLACE) === 'granted',
  }),
  requestForegroundPermissionsAsync: () => askFor(PLACE),
  getLastKnownPositionAsync: async () => null,
  /** A phone that has no position searches for ever. */
  getCurrentPositionAsync: () =>
    new Promise((tell) => phone.position && setTimeout(tell, 50, { coords: phone.position })),
  reverseGeocodeAsync: async () => [],
};
