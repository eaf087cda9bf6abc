import { models } from '#/app/models';
import { open } from '#/app/router';
import { readMap, smallestScale } from '#/shared/village/mapRow';

function prepareMap(): void {
  models.tryWrite(() => {
    if (!models.get('tutorial', 1)) models.create('tutorial', { id: 1, type: 'quizend', value: 1 });
    const map = readMap();
    if (map) models.upsert('map', { id: map.id, from: 'quizend', positionX: -6, positionY: 0, scale: smallestScale() });
  }, 'The village will open at its last position');
}

/** Opens the village at the position that looks closest to the strip below the feed. */
export function enterVillage(): void {
  prepareMap();
  open('village', { src: 'feed' });
}
