const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Transformed code has these settings written into it: a build with others must not find it in the cache.
config.cacheVersion = JSON.stringify([getConfig(__dirname).exp, process.env.EXPO_PUBLIC_TEST_BUILD]);

// An Arabic letter takes two bytes as it is, and six when it is escaped.
config.transformer.minifierConfig.output.ascii_only = false;

config.transformer.asyncRequireModulePath = require.resolve('./scripts/lib/asyncRequire.js');

const serialize = config.serializer.customSerializer;

/** Takes what several pages share out of the first load: it comes with the first `import()`. */
async function serializeForBrowser(...bundle) {
  const output = await serialize(...bundle);
  const script = (name) =>
    output.artifacts?.find(({ filename }) => filename.includes(`/${name}-`) && filename.endsWith('.js'));
  const shared = script('__common');
  if (shared) {
    shared.metadata.isAsync = true;
    const index = script('index');
    index.source = `globalThis.loadSharedCode = () => __loadBundleAsync('/${shared.filename}');${index.source}`;
  }
  return output;
}
config.serializer.customSerializer = Object.assign(serializeForBrowser, serialize);

module.exports = config;
