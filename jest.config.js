const preset = require('jest-expo/jest-preset');

// These come as ES modules only.
const modules = 'htmlparser2|dom|entities|@noble';

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/(src|sandbox|scripts)/**/*.test.(ts|tsx)'],
  setupFiles: ['./jest.setup.js'],
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) => pattern.replace('(?!(', `(?!(${modules}|`)),
};
