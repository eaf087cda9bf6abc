import { Dimensions, PixelRatio, Platform } from 'react-native';
import { models } from '#/app/models';
import { open } from '#/app/router';

/** The map's scale: Android phones with many pixels come closer. */
const scale = () =>
  Platform.OS === 'android' && Dimensions.get('window').height * PixelRatio.get() > 1900 ? 0.5 : 0.4;

function prepareMap(): void {
  models.write(() => {
    if (!models.get('tutorial', 1)) models.create('tutorial', { id: 1, type: 'quizend', value: 1 });
    const [map] = models.find('map');
    if (map) models.upsert('map', { id: map.id, from: 'quizend', positionX: -6, positionY: 0, scale: scale() });
  });
}

/** Opens the village where it is nearest to the feed. */
export function enterVillage(): void {
  try {
    prepareMap();
  } catch (error) {
    console.warn('The village will open at its old place', error);
  }
  open('village', { src: 'feed' });
}
