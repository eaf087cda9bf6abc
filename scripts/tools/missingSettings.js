// Plain JavaScript: metro.config.js loads it, also where Xcode or Gradle builds the app.

/** A Firebase project cannot be used without these. */
const needed = ['EXPO_PUBLIC_FIREBASE_API_KEY', 'EXPO_PUBLIC_FIREBASE_APP_ID', 'EXPO_PUBLIC_COMPANY_URL'];

/** The warning for a build whose settings name a Firebase project, but not all that it needs. */
exports.missingSettings = (env) => {
  const missing = env.EXPO_PUBLIC_FIREBASE_PROJECT ? needed.filter((name) => !env[name]) : [];
  // Xcode and Android Studio show lines that begin like this among their warnings.
  return missing.length ? `warning: ${missing.join(', ')} missing, see .env.example` : undefined;
};
