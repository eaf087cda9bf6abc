import { StyleSheet } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { levelBadge } from '#/shared/houses/levelBadge';

export interface Level {
  house: string | null | undefined;
  level: number;
  isManager: boolean;
}

export const LevelPicture = ({ house, level, isManager }: Level) => (
  <Picture source={levelBadge(house, level, isManager)} width={20} height={20} />
);

/** Position on the ring around the user's picture. */
export const { badgePosition } = StyleSheet.create({
  badgePosition: { position: 'absolute', width: 20, height: 20, right: -7.5, bottom: -5 },
});
