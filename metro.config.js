const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Transformed code has this setting written into it: a build with another value must not find it in the cache.
config.cacheVersion = `gallery ${process.env.EXPO_PUBLIC_GALLERY}`;

module.exports = config;
