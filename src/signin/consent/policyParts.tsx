import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { support } from '#/app/settings';
import { Text } from '#/shared/common/Text';
import { composeMail, openPage } from '#/shared/device/links';
import { darker, palette } from '#/shared/style/palette';

interface Props {
  children: ReactNode;
}

export const Paragraph = ({ children }: Props) => <Text style={styles.text}>{children}</Text>;

export const Strong = ({ children }: Props) => <Text style={styles.strong}>{children}</Text>;

export const Section = ({ title, children }: Props & { title: string }) => (
  <View style={styles.section}>
    <Text role="heading" style={styles.heading}>
      {title}
    </Text>
    {children}
  </View>
);

export const Bullet = ({ children }: Props) => (
  <View style={styles.bullet}>
    <Text style={styles.text}>•</Text>
    <Text style={[styles.text, styles.point]}>{children}</Text>
  </View>
);

const Link = ({ onPress, children }: Props & { onPress: () => void }) => (
  <Text role="link" onPress={onPress} style={styles.link}>
    {children}
  </Text>
);

export const SupportLink = () => <Link onPress={() => composeMail(support.email)}>{support.email}</Link>;

/** Link to a web page. Shows the URL without its scheme. */
export const PageLink = ({ address }: { address: string }) => (
  <Link onPress={() => openPage(address)}>{address.replace(/^https?:\/\//, '')}</Link>
);

const styles = StyleSheet.create({
  section: { marginTop: 20 },
  heading: { marginBottom: 6, fontFamily: 'Roboto-Bold', fontSize: 15, lineHeight: 21, color: palette.ink },
  text: {
    marginBottom: 8,
    fontFamily: 'Roboto-Regular',
    fontSize: 14,
    lineHeight: 21,
    color: darker(palette.smoke, 0.6),
  },
  strong: { fontFamily: 'Roboto-Bold', color: palette.ink },
  bullet: { flexDirection: 'row', gap: 8, paddingLeft: 4 },
  point: { flex: 1 },
  link: { color: palette.deep, textDecorationLine: 'underline' },
});
