const asyncRequire = require('expo/internal/async-require-module');

/** What `import()` becomes. In the browser it also fetches the shared code that it needs (see splitSharedCode.js). */
async function importLater(moduleId, paths, name) {
  const { sharedCode, __loadBundleAsync: load } = globalThis;
  if (sharedCode) {
    asyncRequire.prefetch(moduleId, paths);
    await load(sharedCode.list);
    await Promise.all((sharedCode.needs[moduleId] ?? []).map((part) => load(sharedCode.parts[part])));
  }
  return asyncRequire(moduleId, paths, name);
}

module.exports = Object.assign(importLater, asyncRequire);
