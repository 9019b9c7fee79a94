module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/(src|sandbox|scripts)/**/*.test.(ts|tsx)'],
  setupFiles: ['./jest.setup.js'],
};
