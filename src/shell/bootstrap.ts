import { Asset } from 'expo-asset';
import { urlOf } from '#/shared/common/pictureSource';
import { fontFiles } from './fontFiles';

/** Adds a preload link, which the browser follows while the app's scripts still run. */
function preload(as: 'font' | 'image', href: string): void {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as, href });
  if (as === 'font') link.crossOrigin = 'anonymous';
  document.head.append(link);
}

// Images of the sign-in. Signed-in users have them in the browser's cache.
const pictures = [
  require('#/images/together.png'),
  require('#/images/login_character.png'),
  require('#/images/bg_login_new.png'),
];
for (const picture of pictures) preload('image', urlOf(picture));
for (const name of ['Lato-Regular', 'Lato-Bold', 'Lato-Black']) {
  preload('font', Asset.fromModule(fontFiles[name]!).uri);
}
