// A fixed time zone, inherited by the workers. Not UTC, where a mix-up of local time and UTC would go unnoticed.
process.env.TZ ??= 'America/New_York';

const ignored = ['<rootDir>/.cache/', '<rootDir>/android/', '<rootDir>/ios/', '<rootDir>/dist/'];

const app = {
  displayName: 'app',
  preset: 'jest-expo',
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)'],
  setupFiles: ['<rootDir>/jest.setup.js'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  modulePathIgnorePatterns: ignored,
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native|expo|@expo|react-navigation|@react-navigation|standard-navigation|@sentry/react-native|react-redux|@reduxjs|immer|redux|firebase|@firebase|@shopify|@noble|dayjs))',
    '/node_modules/react-native-reanimated/plugin/',
  ],
};

const node = {
  displayName: 'node',
  testEnvironment: 'node',
  testMatch: ['<rootDir>/{backend,art,scripts,tests}/**/*.test.ts'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  modulePathIgnorePatterns: ignored,
  transform: { '\\.tsx?$|yoga-layout.+\\.js$': '<rootDir>/scripts/tools/jestTransform.js' },
  transformIgnorePatterns: ['/node_modules/(?!yoga-layout/)'],
};

// High enough for a busy machine.
module.exports = { testTimeout: 900_000, projects: [app, node] };
