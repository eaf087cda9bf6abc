import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  title: string;
  /** The month's target of the user's house, in kilometres. */
  target?: number;
  /** Shown right of the title. */
  link?: ReactNode;
  children: ReactNode;
}

/** One of the white cards below the track. */
export const PanelCard = ({ title, target, link, children }: Props) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Text font="bold" size={16} color={palette.ink} role="heading">
        {title}
      </Text>
      <View style={styles.target}>
        {target ? (
          <>
            <Picture
              source={require('#/images/running_track/flag_off.png')}
              width={14}
              height={14}
              tint={palette.smoke}
            />
            <Text
              font="bold"
              size={12}
              color={palette.slate}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={styles.distance}
            >
              {target} km
            </Text>
          </>
        ) : null}
      </View>
      {link}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 14,
    padding: 16,
    borderRadius: 6,
    backgroundColor: palette.white,
    boxShadow: '0 1px 3px rgba(43, 33, 85, 0.15)',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  distance: { flexShrink: 1 },
  target: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
});
