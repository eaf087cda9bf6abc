// JavaScript, because metro.config.js loads it, also in builds that Xcode or Gradle start.

/** A Firebase project cannot be used without these. */
const needed = ['EXPO_PUBLIC_FIREBASE_API_KEY', 'EXPO_PUBLIC_FIREBASE_APP_ID', 'EXPO_PUBLIC_COMPANY_URL'];

/** Returns a warning if the settings name a Firebase project, but lack others that it needs. */
exports.missingSettings = (env) => {
  const missing = env.EXPO_PUBLIC_FIREBASE_PROJECT ? needed.filter((name) => !env[name]) : [];
  // Xcode and Android Studio list lines that begin with "warning:" among their warnings.
  return missing.length ? `warning: ${missing.join(', ')} missing, see .env.example` : undefined;
};
