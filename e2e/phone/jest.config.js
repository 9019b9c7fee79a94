/* global __dirname */
const path = require('node:path');

const rootDir = path.join(__dirname, '../..');
const sources = '\\.[jt]sx?$';
const ownFolder = path.join(rootDir, 'e2e/').replace(/\W/g, '\\$&');

// These come as ES modules only.
const modules = 'htmlparser2|dom|entities|@noble|d3-|internmap|pdf-lib/dist';

// The tests keep their `await`, so that a failure leads to its line.
const forNode = {
  presets: ['@babel/preset-typescript'],
  plugins: [
    '@babel/plugin-transform-modules-commonjs',
    ['@babel/plugin-transform-react-jsx', { runtime: 'automatic' }],
  ],
};

function project(os) {
  const { watchPlugins, snapshotResolver, passWithNoTests, ...preset } = require(`jest-expo/${os}/jest-preset`);
  const [babel, options] = preset.transform[sources];
  const plugins = ['@babel/plugin-transform-dynamic-import'];
  const transform = [
    babel,
    { caller: { ...options.caller, engine: 'hermes' }, presets: ['babel-preset-expo'], plugins },
  ];
  return {
    ...preset,
    displayName: os,
    rootDir,
    roots: ['<rootDir>/e2e'],
    testMatch: ['<rootDir>/e2e/*/*.spec.ts'],
    runtime: '<rootDir>/e2e/phone/runtime.js',
    setupFiles: ['<rootDir>/e2e/phone/engine.ts', ...preset.setupFiles, '<rootDir>/e2e/phone/native/index.ts'],
    moduleNameMapper: {
      ...preset.moduleNameMapper,
      '^@playwright/test$': '<rootDir>/e2e/phone/playwright/index.ts',
    },
    transform: {
      [`^${ownFolder}.*\\.tsx?$`]: [babel, forNode],
      ...preset.transform,
      [sources]: transform,
      '\\.mjs$': transform,
    },
    transformIgnorePatterns: preset.transformIgnorePatterns.map((one) => one.replace('(?!(', `(?!(${modules}|`)),
  };
}

module.exports = {
  rootDir,
  projects: ['android', 'ios'].map(project),
  // Waits end by the phone's own clock. This limit is only for a test that hangs.
  testTimeout: 240_000,
  workerIdleMemoryLimit: '700MB',
};
