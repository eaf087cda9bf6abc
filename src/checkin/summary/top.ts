import { useWindowDimensions } from 'react-native';
import { useTopRoom } from '#/shared/scene/topRoom';
import { isIphoneX } from '#/shared/scene/windowHeight';

/** Where the summary begins. */
export const useStateTop = (): number => Math.max(isIphoneX(useWindowDimensions()) ? 56 : 0, useTopRoom());
