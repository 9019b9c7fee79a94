const preset = require('jest-expo/jest-preset');

const sources = '\\.[jt]sx?$';
const [babel, options] = preset.transform[sources];
// Without the plug-in, what the app loads on first use can't be loaded in a test.
const transform = [babel, { ...options, plugins: ['@babel/plugin-transform-dynamic-import'] }];

// These come as ES modules only.
const modules = 'htmlparser2|dom|entities|@noble|d3-|internmap';

module.exports = {
  // The first test of a screen loads it, which takes its time on a busy machine.
  testTimeout: 30_000,
  projects: [
    {
      displayName: 'app',
      runtime: './jest.runtime.js',
      preset: 'jest-expo',
      testMatch: ['<rootDir>/src/**/*.test.(ts|tsx)'],
      setupFiles: ['./jest.setup.js'],
      transform: { [sources]: transform, '\\.mjs$': transform },
      transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
        pattern.replace('(?!(', `(?!(${modules}|`),
      ),
    },
    {
      displayName: 'sandbox',
      runtime: './jest.runtime.js',
      testMatch: ['<rootDir>/sandbox/**/*.test.ts'],
      moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
      transform: { '\\.ts$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
  ],
};
