import { StyleSheet, View } from 'react-native';
import { TapArea } from '#/shared/common/TapArea';
import { useCompany } from '#/shared/company';
import { CompanyLogo } from '../feed/CompanyLogo';
import { Scenery } from './Scenery';
import { VillageButton } from './VillageButton';

interface Props {
  visit: number;
  onEnter: () => void;
}

/** The village at the bottom of the screen, with its news and the button that opens it. */
export function VillageStrip({ visit, onEnter }: Props) {
  const { house_village } = useCompany();
  return (
    <>
      {/* Clips the image, which is wider than the window: otherwise browsers could scroll the whole scene sideways. */}
      <View style={styles.scenery}>
        <Scenery visit={visit} />
      </View>
      <CompanyLogo />
      {house_village && (
        <>
          <TapArea onTap={onEnter} style={styles.village} />
          <VillageButton visit={visit} onPress={onEnter} />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  scenery: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  village: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 90 },
});
