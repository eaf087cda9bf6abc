import { Dimensions, PixelRatio, Platform } from 'react-native';
import { models, type Row } from '#/app/models';

type MapRow = Row<'map'>;

/** Returns the map's smallest scale, which is also its first one. Android phones with many pixels start closer. */
export const smallestScale = () =>
  Platform.OS === 'android' && Dimensions.get('window').height * PixelRatio.get() > 1900 ? 0.5 : 0.4;

/** Returns the last position of the village's map, and what it showed of the user's house. */
export const readMap = (): MapRow | undefined => models.find('map')[0];

export function saveMap(values: Omit<MapRow, 'id' | 'from'>): void {
  models.tryWrite(() => {
    models.remove('map');
    models.create('map', { id: 1, ...values, from: 'village' });
  }, 'The village will open at its old place');
}
