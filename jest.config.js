/** Packages published as ES modules or as sources, which Jest can only load after Babel has transformed them. */
const untranspiled =
  '@noble|@react-native|react-native|@react-navigation|expo|@expo|react-navigation|standard-navigation';

const appOptions = {
  transformIgnorePatterns: [
    `/node_modules/(?!(${untranspiled}))`,
    '/node_modules/@react-native/babel-preset/',
  ],
  setupFiles: ['<rootDir>/test/clock.ts', '<rootDir>/test/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/timeouts.ts'],
};
const ignoredFolders = ['/node_modules/', '/build/'];

module.exports = {
  // The first test of a file also loads the app's code. This takes long while the bundles are being built.
  testTimeout: 120_000,
  projects: [
    {
      preset: 'jest-expo/android',
      ...appOptions,
      testMatch: ['<rootDir>/app/**/*.test.ts?(x)', '<rootDir>/test/**/*.test.ts?(x)'],
      testPathIgnorePatterns: [...ignoredFolders, '\\.web\\.test\\.tsx?$'],
    },
    {
      // Tests of differences between Android and iOS run for both.
      preset: 'jest-expo/ios',
      ...appOptions,
      testMatch: ['<rootDir>/app/**/*.phones.test.ts?(x)'],
      testPathIgnorePatterns: ignoredFolders,
    },
    {
      preset: 'jest-expo/web',
      ...appOptions,
      testMatch: ['<rootDir>/app/**/*.web.test.ts?(x)'],
      testPathIgnorePatterns: ignoredFolders,
    },
    {
      displayName: { name: 'Server', color: 'cyan' },
      testEnvironment: 'node',
      transformIgnorePatterns: appOptions.transformIgnorePatterns,
      testMatch: ['<rootDir>/server/**/*.test.ts'],
      testPathIgnorePatterns: ignoredFolders,
    },
  ],
};
