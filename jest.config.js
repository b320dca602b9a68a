/** Published as modules that Jest can't read as they stand, or as sources for Metro. */
const modern =
  '@noble|@react-native|react-native|@react-navigation|expo|@expo|react-navigation|standard-navigation';

const screens = {
  transformIgnorePatterns: [
    `/node_modules/(?!(${modern}))`,
    '/node_modules/@react-native/babel-preset/',
  ],
  setupFiles: ['<rootDir>/test/clock.ts', '<rootDir>/test/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/timeouts.ts'],
};
const ignored = ['/node_modules/', '/build/'];

module.exports = {
  // The first test of a file also loads the app's code, on a machine that is busy building it.
  testTimeout: 120_000,
  projects: [
    {
      preset: 'jest-expo/android',
      ...screens,
      testMatch: ['<rootDir>/app/**/*.test.ts?(x)', '<rootDir>/test/**/*.test.ts?(x)'],
      testPathIgnorePatterns: [...ignored, '\\.web\\.test\\.tsx?$'],
    },
    {
      // What the two phone systems do differently is tried on both.
      preset: 'jest-expo/ios',
      ...screens,
      testMatch: ['<rootDir>/app/**/*.phones.test.ts?(x)'],
      testPathIgnorePatterns: ignored,
    },
    {
      preset: 'jest-expo/web',
      ...screens,
      testMatch: ['<rootDir>/app/**/*.web.test.ts?(x)'],
      testPathIgnorePatterns: ignored,
    },
    {
      displayName: { name: 'Server', color: 'cyan' },
      testEnvironment: 'node',
      transformIgnorePatterns: screens.transformIgnorePatterns,
      testMatch: ['<rootDir>/server/**/*.test.ts'],
      testPathIgnorePatterns: ignored,
    },
  ],
};
