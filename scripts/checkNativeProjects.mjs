// Holds the projects that `expo prebuild` made in the given folder to what the stores and the phones ask for.
import { XMLParser } from 'fast-xml-parser';
import { deepStrictEqual, ok } from 'node:assert';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const ANDROID_PERMISSIONS = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE',
  'CAMERA',
  'INTERNET',
  'READ_EXTERNAL_STORAGE up to 32',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
  'WRITE_EXTERNAL_STORAGE up to 32',
];

// Gradle fetches this library of the maps, so its manifest isn't among those that are read here.
const FROM_ANDROIDX_WORK = ['ACCESS_NETWORK_STATE', 'FOREGROUND_SERVICE', 'RECEIVE_BOOT_COMPLETED', 'WAKE_LOCK'];

const IOS_USAGES = ['Camera', 'FaceID', 'LocationWhenInUse', 'Motion', 'PhotoLibrary', 'PhotoLibraryAdd'];

const [project] = process.argv.slice(2);
const read = (path) => readFileSync(join(project, path), 'utf8');

const xml = new XMLParser({ ignoreAttributes: false, attributeNamePrefix: '', removeNSPrefix: true });
const permissionsIn = (path) => [xml.parse(read(path)).manifest['uses-permission'] ?? []].flat();
const androidApp = 'android/app/src/main/AndroidManifest.xml';

/** As Gradle merges them: the app's own word holds over that of a library. */
function mergedPermissions() {
  const libraries = Object.keys(JSON.parse(read('package-lock.json')).packages)
    .map((folder) => join(folder, 'android/src/main/AndroidManifest.xml'))
    .filter((path) => existsSync(join(project, path)));
  const fetched = FROM_ANDROIDX_WORK.map((name) => ({ name: `android.permission.${name}` }));
  const declared = [...fetched, ...[...libraries, androidApp].flatMap(permissionsIn)];
  return [...new Map(declared.map((permission) => [permission.name, permission])).values()]
    .filter(({ node }) => node !== 'remove')
    .map(({ name, maxSdkVersion }) => (maxSdkVersion ? `${name} up to ${maxSdkVersion}` : name))
    .map((name) => name.replace('android.permission.', ''));
}

deepStrictEqual(mergedPermissions().sort(), ANDROID_PERMISSIONS);

// Without rules Android moves the customer's record to a new phone, also when it may not back it up.
const { allowBackup, dataExtractionRules } = xml.parse(read(androidApp)).manifest.application;
deepStrictEqual([allowBackup, dataExtractionRules], ['false', '@xml/secure_store_data_extraction_rules']);
const rules = read('node_modules/expo-secure-store/android/src/main/res/xml/secure_store_data_extraction_rules.xml');
deepStrictEqual(xml.parse(rules)['data-extraction-rules']['device-transfer'], {
  include: { domain: 'sharedpref', path: '.' },
  exclude: { domain: 'sharedpref', path: 'SecureStore' },
});

const infoPlist = read('ios/eTarv/Info.plist');
const usageTexts = JSON.parse(read('config/usageTexts.json'));
const usagesIn = (text, pattern) => Object.fromEntries([...text.matchAll(pattern)].map((match) => match.slice(1)));
const usagesOf = (language) =>
  Object.fromEntries(
    IOS_USAGES.map((usage) => `NS${usage}UsageDescription`).map((key) => [key, usageTexts[language][key]]),
  );

deepStrictEqual(usagesIn(infoPlist, /<key>(\w+UsageDescription)<\/key>\s*<string>(.*)<\/string>/g), usagesOf('en'));
// A language without its own folder doesn't count, and iOS then speaks the other one to everybody.
for (const language of ['en', 'ar']) {
  const strings = read(`ios/eTarv/Supporting/${language}.lproj/InfoPlist.strings`);
  deepStrictEqual(usagesIn(strings, /(\w+UsageDescription)"? = "(.*)";/g), usagesOf(language));
}
const [, localizations = ''] = /<key>CFBundleLocalizations<\/key>\s*<array>(.*?)<\/array>/s.exec(infoPlist) ?? [];
deepStrictEqual(localizations.match(/\w+(?=<)/g), ['en', 'ar']);

ok(/UIApplicationSceneManifest.*UISceneDelegateClassName/s.test(infoPlist), 'Info.plist has no scene manifest.');
