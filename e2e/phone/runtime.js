/* global __dirname */
const path = require('node:path');

const Runtime = require('../../jest.runtime').default;

const root = path.join(__dirname, '../..');
const isOfApp = (file) => file.startsWith(path.join(root, 'src', path.sep)) || file === path.join(root, 'index.ts');

/** What each file has required, by name. */
const required = new Map();
let depth = 0;

module.exports = class extends Runtime {
  constructor(...parts) {
    super(...parts);
    required.clear();
  }

  /** `jest.resetModules` forgets the app's own modules only, so that React Native is loaded once for each file. */
  resetModules() {
    for (const modules of [this._moduleRegistry, required]) {
      for (const file of modules.keys()) if (isOfApp(file)) modules.delete(file);
    }
  }

  /** React Native requires its parts anew at each use, and jest would look for them each time. */
  requireModuleOrMock(from, name) {
    const known = required.get(from) ?? required.set(from, new Map()).get(from);
    if (known.has(name)) return known.get(name);
    depth++;
    try {
      const exported = super.requireModuleOrMock(from, name);
      // Within another module's loading, a circle of imports may hand out one that is half made.
      if (depth === 1) known.set(name, exported);
      return exported;
    } finally {
      depth--;
    }
  }
};
