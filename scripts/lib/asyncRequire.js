const asyncRequire = require('expo/internal/async-require-module');

/** What `import()` becomes. In the browser it first fetches what the pages share (see metro.config.js). */
function importLater(moduleId, paths, name) {
  const { loadSharedCode } = globalThis;
  if (!loadSharedCode) return asyncRequire(moduleId, paths, name);
  asyncRequire.prefetch(moduleId, paths);
  return loadSharedCode().then(() => asyncRequire(moduleId, paths, name));
}

module.exports = Object.assign(importLater, asyncRequire);
