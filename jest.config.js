/** Packages that Jest has to transform, because they are published as source code for bundlers. */
const TRANSFORMED =
  '(?:jest-)?react-native|@react-native|expo|@expo|react-navigation|@react-navigation|react-redux|redux|@amplitude|nanoid|uuid|@bugsnag|qiscus-sdk-core|standard-navigation|htmlparser2|dom[a-z-]+|entities';

const shared = {
  setupFilesAfterEnv: ['<rootDir>/test/setup.js'],
  transformIgnorePatterns: [`node_modules/(?!(?:${TRANSFORMED})(?:[-/]|$))`, '/node_modules/@react-native/babel-preset/'],
};

module.exports = {
  // The tests of core/platform run twice: as iOS and as Android. All other tests only run as iOS, because little of their code
  // depends on the system.
  projects: [
    {
      ...shared,
      preset: 'jest-expo/ios',
      testMatch: ['<rootDir>/{app,core,ui,features,plugins,service,scripts}/**/*.test.ts?(x)'],
    },
    { ...shared, preset: 'jest-expo/android', testMatch: ['<rootDir>/core/platform/*.test.ts?(x)'] },
  ],
  testTimeout: 120_000,
  workerIdleMemoryLimit: '150MB',
};
