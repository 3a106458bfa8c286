/** Packages that are published as they were written, for bundlers. */
const TRANSFORMED =
  '(?:jest-)?react-native|@react-native|expo|@expo|react-navigation|@react-navigation|react-redux|@reduxjs|immer|reselect|redux|redux-thunk|@amplitude|nanoid|uuid|@bugsnag|qiscus-sdk-core|standard-navigation|htmlparser2|dom[a-z-]+|entities|linkify-it|uc.micro';

const shared = {
  setupFilesAfterEnv: ['<rootDir>/test/setup.js'],
  transformIgnorePatterns: [`node_modules/(?!(?:${TRANSFORMED})(?:[-/]|$))`, '/node_modules/@react-native/babel-preset/'],
};

module.exports = {
  // What the phones give is tried on both systems; nothing else asks which one it is.
  projects: [
    { ...shared, preset: 'jest-expo/ios', testMatch: ['<rootDir>/{app,core,ui,features,service,scripts}/**/*.test.ts?(x)'] },
    { ...shared, preset: 'jest-expo/android', testMatch: ['<rootDir>/core/platform/*.test.ts?(x)'] },
  ],
  testTimeout: 120_000,
  workerIdleMemoryLimit: '150MB',
};
