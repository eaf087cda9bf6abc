import { Pressable, StyleSheet } from 'react-native';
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
      <Scenery visit={visit} />
      <CompanyLogo />
      {house_village && (
        <>
          <Pressable aria-hidden focusable={false} onPress={onEnter} style={styles.village} />
          <VillageButton visit={visit} onPress={onEnter} />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({ village: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 90 } });
