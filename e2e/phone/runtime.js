/* global __dirname */
const path = require('node:path');
const Runtime = require('jest-runtime').default;

const root = path.join(__dirname, '../..');
const isOfApp = (file) => file.startsWith(path.join(root, 'src', path.sep)) || file === path.join(root, 'index.ts');

/** `jest.resetModules` forgets the app's own modules only, so that React Native is loaded once for each file. */
module.exports = class extends Runtime {
  resetModules() {
    for (const file of this._moduleRegistry.keys()) if (isOfApp(file)) this._moduleRegistry.delete(file);
  }
};
