const { writeLicences } = require('./scripts/tools/licences');
const { missingSettings } = require('./scripts/tools/missingSettings');

// Phones keep React Native's own `fetch`: the app needs nothing of Expo's, which others have seen fail at random.
process.env.EXPO_PUBLIC_USE_RN_FETCH ??= '1';

// Marks code and map of a build, so that Sentry can read the reports of phones.
const create = process.env.SENTRY_ORG
  ? require('@sentry/react-native/metro').getSentryExpoConfig
  : require('expo/metro-config').getDefaultConfig;
const config = create(__dirname);

const warning = missingSettings(process.env);
if (warning) console.warn(warning);

// Phones get it as an asset, see src/shell/firstFiles.native.ts.
writeLicences();
config.resolver.assetExts.push('txt');

// Settings are written into the code: without this, a changed one would not arrive before the cache is cleared.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

// On a phone a module runs when something first needs it: half of those that the first page names do not.
config.transformer.getTransformOptions = async (_, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform !== 'web' },
});

module.exports = config;
