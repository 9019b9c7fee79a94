const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Transformed code has these settings written into it: a build with others must not find it in the cache.
config.cacheVersion = JSON.stringify([getConfig(__dirname).exp, process.env.EXPO_PUBLIC_GALLERY]);

// An Arabic letter takes two bytes as it is, and six when it is escaped.
config.transformer.minifierConfig.output.ascii_only = false;

module.exports = config;
