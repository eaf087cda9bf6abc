import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { useCompany } from '#/shared/company';

/** The company's logo below the village, or a default banner. */
export function CompanyLogo() {
  const { name, logo } = useCompany();
  if (!name) return null;
  return (
    <View style={styles.area}>
      <Picture
        source={logo.feed_logo || require('#/images/home/banner_default.png')}
        width={48}
        height={32}
        label={name}
        style={logo.feed_logo ? styles.logo : styles.banner}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 120, pointerEvents: 'none' },
  logo: { position: 'absolute', bottom: 12, alignSelf: 'center' },
  banner: { position: 'absolute', top: 17, right: 14 },
});
