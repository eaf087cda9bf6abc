import { house as colours, type HouseName } from '#/shared/style/palette';

const house = <Name extends HouseName>(name: Name, title: string, house_id: string) => ({
  /** Its key in the cloud's records. */
  house_id,
  name,
  title,
  colours: colours[name],
  /** Its colour as records write it. */
  color: colours[name].main.toLowerCase(),
});

/** What everybody needs of the three houses: the app, the back end and the pictures. How they look stands in `table.ts`. */
export const namedHouses = {
  delphinus: house('delphinus', 'Delphinus', '-LWOr-XsbZM2digYl1QL'),
  leonos: house('leonos', 'Leonos', '-LWPrOElCYViBd6j6qP-'),
  corvus: house('corvus', 'Corvus', '-LWPrZbcyHAVHIFUsWLd'),
};
