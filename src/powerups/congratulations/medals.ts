import type { FilmSource } from '#/shared/common/Film';

const strength: FilmSource = () => import('#/animations/medal-strength.json');

/** How the box opens on each medal. */
const films: Readonly<Record<string, FilmSource>> = {
  Creativity: () => import('#/animations/medal-creativity.json'),
  Initiative: () => import('#/animations/medal-initiative.json'),
  Strength: strength,
  Kindness: () => import('#/animations/medal-kindness.json'),
  Intelligence: () => import('#/animations/medal-intelligence.json'),
  Charisma: () => import('#/animations/medal-charisma.json'),
};

/** The medal that an image names, be it its key or the address of a picture. Others look like the one for strength. */
export function medalOf(image = '', isPicture = false): string {
  const found = Object.keys(films).find((key) => (isPicture ? image.includes(key) : image === key));
  return found ?? 'Strength';
}

export const medalFilm = (medal: string): FilmSource => films[medal] ?? strength;
