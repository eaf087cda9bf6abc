import { useWindowDimensions } from 'react-native';
import { isIphoneX } from '#/shared/scene/windowHeight';

/** Where the summary begins: phones whose status bar covers a part of the screen need more room. */
export const useStateTop = (): number => (isIphoneX(useWindowDimensions()) ? 56 : 36);
