/**
 * Adds to app.json what depends on a setting: the web address whose links open the app, and no browser.
 * @param {import('expo/config').ConfigContext} context
 */
module.exports = ({ config }) => {
  const link = process.env.EXPO_PUBLIC_APP_LINK;
  if (!link?.startsWith('https:')) return config;
  const { host } = new URL(link);
  const category = ['BROWSABLE', 'DEFAULT'];
  const opener = { action: 'VIEW', autoVerify: true, data: [{ scheme: 'https', host }], category };
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: [`applinks:${host}`] },
    android: { ...config.android, intentFilters: [opener] },
  };
};
