import { Asset } from 'expo-asset';
import { urlOf } from '#/shared/common/pictureSource';
import { fontFiles } from './fontFiles';

/** A link is followed at once, while the rest of the app is still run. */
function fetchNow(as: 'font' | 'image', href: string): void {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as, href });
  if (as === 'font') link.crossOrigin = 'anonymous';
  document.head.append(link);
}

// The sign-in shows these. Whoever is signed in has them from there.
const pictures = [
  require('#/images/together.png'),
  require('#/images/login_character.png'),
  require('#/images/bg_login_new.png'),
];
for (const picture of pictures) fetchNow('image', urlOf(picture));
for (const name of ['Lato-Regular', 'Lato-Bold', 'Lato-Black']) {
  fetchNow('font', Asset.fromModule(fontFiles[name]!).uri);
}
