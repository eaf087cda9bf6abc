import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '#/shared/common/ErrorBoundary';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

interface Link {
  label: string;
  onPress: () => void;
}

interface Props {
  title?: string;
  link?: Link;
  children: ReactNode;
}

/** A white card about one topic of a house, with an optional link. */
export const Card = ({ title, link, children }: Props) => (
  <View style={styles.card}>
    {title && (
      <View style={styles.head}>
        <Text font="bold" size={17} color={palette.ink} role="heading" style={styles.title}>
          {title}
        </Text>
        {link && (
          <Touch onPress={link.onPress} style={styles.link}>
            <Text font="bold" size={13} color={palette.violet}>
              {link.label}
            </Text>
            <Picture
              source={require('#/images/ic_expand.png')}
              width={16}
              height={16}
              tint={palette.violet}
              style={styles.arrow}
            />
          </Touch>
        )}
      </View>
    )}
    <ErrorBoundary>{children}</ErrorBoundary>
  </View>
);

export const Words = ({ children }: { children: string }) => (
  <Text size={15} color={palette.ink} style={styles.words}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 12, backgroundColor: palette.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12 },
  title: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  arrow: { transform: [{ rotate: '-90deg' }] },
  words: { flex: 1, lineHeight: 22 },
});
