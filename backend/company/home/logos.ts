import type { Feature } from '../feature';
import { uploadPicture } from '../pictures';

const files = {
  feed_logo: 'companies/demo-board.png',
  village_logo: 'companies/demo-board.png',
  balloon_logo: 'companies/demo-balloon.png',
};

/** The company's logos, for the home scene and the village. */
export const logos: Feature = {
  name: 'logos',
  seed(cloud) {
    for (const [name, file] of Object.entries(files)) {
      const address = uploadPicture(cloud, file);
      if (address) cloud.set(`company/demo/logo/${name}`, address);
    }
  },
};
