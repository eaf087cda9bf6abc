import type { Feature } from '../feature';
import { uploadPicture } from '../pictures';

const files = {
  feed_logo: 'companies/demo-board.png',
  village_logo: 'companies/demo-board.png',
  balloon_logo: 'companies/demo-balloon.png',
};

/** The company's own pictures, on the home scene and in the village. */
export const logos: Feature = {
  name: 'logos',
  seed(cloud) {
    for (const [name, file] of Object.entries(files)) {
      const address = uploadPicture(cloud, file);
      if (address) cloud.set(`company/demo/logo/${name}`, address);
    }
  },
};
