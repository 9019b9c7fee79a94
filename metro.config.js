const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Transformed code has these settings written into it: a build with others must not find it in the cache.
config.cacheVersion = JSON.stringify([getConfig(__dirname).exp, process.env.EXPO_PUBLIC_GALLERY]);

// An Arabic letter takes two bytes as it is, and six when it is escaped.
config.transformer.minifierConfig.output.ascii_only = false;

const serialize = config.serializer.customSerializer;

/** Loads what several screens share together with the first of them, and not before the first page shows. */
async function deferCommon(...bundle) {
  const output = await serialize(...bundle);
  const script = (name) => output.artifacts?.find(({ filename }) => filename.includes(`/${name}-`) && filename.endsWith('.js'));
  const common = script('__common');
  if (common) {
    common.metadata.isAsync = true;
    script('index').source += `
(() => {
  const load = globalThis.__loadBundleAsync;
  globalThis.__loadBundleAsync = (path) => Promise.all([load('/${common.filename}'), load(path)]);
})();`;
  }
  return output;
}
config.serializer.customSerializer = Object.assign(deferCommon, serialize);

module.exports = config;
