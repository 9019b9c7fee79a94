const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const { addStartTexts } = require('./scripts/lib/addStartTexts');
const { splitSharedCode } = require('./scripts/lib/splitSharedCode');
const { withSandbox } = require('./scripts/lib/withSandbox');

const config = getDefaultConfig(__dirname);

// Transformed code has these settings written into it: a build with others must not find it in the cache.
config.cacheVersion = JSON.stringify([getConfig(__dirname).exp, process.env.EXPO_PUBLIC_TEST_BUILD]);

// An Arabic letter takes two bytes as it is, and six when it is escaped.
config.transformer.minifierConfig.output.ascii_only = false;

config.transformer.asyncRequireModulePath = require.resolve('./scripts/lib/asyncRequire.js');

config.resolver.assetExts.push('woff2');

const serialize = config.serializer.customSerializer;

/** Keeps the first load of the browser build small, however many screens and texts there are. */
async function serializeForBrowser(entry, preModules, graph, options) {
  const output = await serialize(entry, preModules, graph, options);
  const { artifacts } = output;
  const script = (name) =>
    artifacts?.find(({ filename }) => filename.includes(`/${name}-`) && filename.endsWith('.js'));
  const [index, shared] = [script('index'), script('__common')];
  if (shared) {
    addStartTexts(index);
    splitSharedCode({ artifacts, index, shared }, graph, options);
  }
  return output;
}
config.serializer.customSerializer = Object.assign(serializeForBrowser, serialize);

if (process.env.WITH_SANDBOX) config.server.enhanceMiddleware = withSandbox;

module.exports = config;
