import { Pressable, StyleSheet, View } from 'react-native';
import { useCompany } from '#/shared/company';
import { CompanyLogo } from '../feed/CompanyLogo';
import { Scenery } from './Scenery';
import { VillageButton } from './VillageButton';

interface Props {
  visit: number;
  onEnter: () => void;
}

/** The village at the bottom of the screen: who leads, what is new there, and the way in. */
export function VillageStrip({ visit, onEnter }: Props) {
  const { house_village } = useCompany();
  return (
    <>
      {/* It is wider than a phone: a browser would scroll the whole scene to what sticks out. */}
      <View style={styles.scenery}>
        <Scenery visit={visit} />
      </View>
      <CompanyLogo />
      {house_village && (
        <>
          <Pressable aria-hidden tabIndex={-1} onPress={onEnter} style={styles.village} />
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
