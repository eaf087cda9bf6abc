import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { levelBadge } from '#/shared/houses/levelBadge';
import type { Member } from './members';

interface Props {
  member: Member;
  house_id: string;
  size: number;
}

/** A member's picture with the badge of their level and house. */
export const MemberPicture = ({ member: { image, star, isManager }, house_id, size }: Props) => (
  <View>
    <Avatar picture={image} size={size} />
    <Picture source={levelBadge(house_id, star, isManager)} width={16} height={16} style={styles.badge} />
  </View>
);

const styles = StyleSheet.create({ badge: { position: 'absolute', right: -3, bottom: -3 } });
