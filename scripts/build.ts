import { browserVersion, copyToDist, settingsOf } from './tools/build';
import { say } from './tools/steps';

/**
 * Builds the browser version into the folder dist, ready to be published:
 * npx firebase-tools deploy --only hosting --project my-project
 */
export default async () => {
  copyToDist(await browserVersion());
  const project = settingsOf().EXPO_PUBLIC_FIREBASE_PROJECT;
  say(
    project
      ? `dist is ready to be published. It uses the Firebase project "${project}".`
      : 'warning: no Firebase project is set, so dist only works with the local cloud. See .env.example',
  );
};
