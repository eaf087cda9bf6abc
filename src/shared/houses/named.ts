import { house as colours, type HouseName } from '#/shared/style/palette';

const house = <Name extends HouseName>(name: Name, title: string, house_id: string) => ({
  /** Key of the house in the database. */
  house_id,
  name,
  title,
  colours: colours[name],
  /** Colour in lower-case hex, as stored in records. */
  color: colours[name].main.toLowerCase(),
});

/** The three houses, for the app, the back end and the art scripts. `table.ts` adds their images. */
export const namedHouses = {
  delphinus: house('delphinus', 'Delphinus', '-LWOr-XsbZM2digYl1QL'),
  leonos: house('leonos', 'Leonos', '-LWPrOElCYViBd6j6qP-'),
  corvus: house('corvus', 'Corvus', '-LWPrZbcyHAVHIFUsWLd'),
};
