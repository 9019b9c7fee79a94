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

const IOS_USAGES = ['Camera', 'FaceID', 'LocationWhenInUse', 'Motion', 'PhotoLibrary', 'PhotoLibraryAdd'];

const [project] = process.argv.slice(2);
const read = (path) => readFileSync(join(project, path), 'utf8');

const xml = new XMLParser({ ignoreAttributes: false, attributeNamePrefix: '', removeNSPrefix: true });
const permissionsIn = (path) => [xml.parse(read(path)).manifest['uses-permission'] ?? []].flat();

/** As Gradle merges them: the app's own word holds over that of a library. */
function mergedPermissions() {
  const libraries = Object.keys(JSON.parse(read('package-lock.json')).packages)
    .map((folder) => join(folder, 'android/src/main/AndroidManifest.xml'))
    .filter((path) => existsSync(join(project, path)));
  const declared = [...libraries, 'android/app/src/main/AndroidManifest.xml'].flatMap(permissionsIn);
  return [...new Map(declared.map((permission) => [permission.name, permission])).values()]
    .filter(({ node }) => node !== 'remove')
    .map(({ name, maxSdkVersion }) => (maxSdkVersion ? `${name} up to ${maxSdkVersion}` : name))
    .map((name) => name.replace('android.permission.', ''));
}

deepStrictEqual(mergedPermissions().sort(), ANDROID_PERMISSIONS);

const infoPlist = read('ios/eTarv/Info.plist');
const usageTexts = JSON.parse(read('config/usageTexts.json'));
const written = {
  en: infoPlist.matchAll(/<key>(\w+UsageDescription)<\/key>\s*<string>(.*)<\/string>/g),
  ar: read('ios/eTarv/Supporting/ar.lproj/InfoPlist.strings').matchAll(/(\w+UsageDescription)"? = "(.*)";/g),
};
for (const [language, matches] of Object.entries(written)) {
  const keys = IOS_USAGES.map((usage) => `NS${usage}UsageDescription`);
  deepStrictEqual(
    Object.fromEntries([...matches].map(([, key, text]) => [key, text])),
    Object.fromEntries(keys.map((key) => [key, usageTexts[language][key]])),
  );
}

ok(/UIApplicationSceneManifest.*UISceneDelegateClassName/s.test(infoPlist), 'Info.plist has no scene manifest.');
