import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { type Currency, currencyIcons, useAmountInWords } from '../currencies';
import { Picture } from '../Picture';
import { MaxFontSizeMultiplier, Text, TextLanguage } from '../Text';
import type { Customer, Reward } from './rules';

/** Titles are Thai or English; a description may have come in more languages. */
export const rewardTexts = (item: Reward, { language = 'en' }: Customer): { title?: string; description?: string } => {
  const translated = item.descriptions?.[language];
  return language === 'th'
    ? { title: item.reward, description: translated || item.description }
    : { title: item.reward_en, description: translated || item.description_en };
};

interface TextsProps {
  title?: string;
  description?: string;
  /** A bar stands below: both texts keep to two lines. */
  short?: boolean;
}

export const Texts = ({ title, description, short = false }: TextsProps) => (
  <View style={styles.texts}>
    <Text font="bold" size={16} color={palette.ink} numberOfLines={2}>
      {title}
    </Text>
    <Text size={12} color={palette.ink} numberOfLines={short ? 2 : 3} style={styles.description}>
      {description}
    </Text>
  </View>
);

/** How many of a group's places are taken. */
export const GroupBar = ({ filled }: { filled: number }) => {
  const label = useSay()('Spots taken', 'ที่ที่มีคนจองแล้ว');
  return (
    <View style={styles.track} role="progressbar" aria-label={label} aria-valuenow={Math.round(filled * 100)}>
      <LinearGradient
        colors={[palette.aqua, palette.plum]}
        start={[0, 0]}
        end={[1, 0]}
        style={[styles.filled, { width: `${filled * 100}%` }]}
      />
    </View>
  );
};

/** Larger letters would leave a card no room for its title. */
const LARGEST_LETTERS = 1.6;

/** Around a card: in which language it is written, and how far its letters grow. */
export const CardTexts = ({ language, children }: { language?: string; children: ReactNode }) => (
  <TextLanguage value={language}>
    <MaxFontSizeMultiplier value={LARGEST_LETTERS}>{children}</MaxFontSizeMultiplier>
  </TextLanguage>
);

/** 120, and more where the system's letters are larger. */
export const useCardHeight = (): number =>
  120 * Math.min(Math.max(useWindowDimensions().fontScale, 1), LARGEST_LETTERS);

export const RewardPicture = ({ source }: { source: string | number | undefined }) => (
  <Picture source={source} width={120} height={useCardHeight()} fit="cover" style={styles.picture} />
);

const Price = ({ currency, amount }: { currency: Currency; amount: number }) => (
  <View role="img" aria-label={useAmountInWords(currency, amount)} style={styles.price}>
    <Picture source={currencyIcons[currency]} width={16} height={16} />
    <Text font="bold" size={12} color={palette.ink}>
      {amount}
    </Text>
  </View>
);

export const Prices = ({ coins = 0, gems = 0 }: Pick<Reward, 'coins' | 'gems'>) => (
  <View>
    {coins > 0 && <Price currency="coin" amount={coins} />}
    {gems > 0 && <Price currency="gem" amount={gems} />}
  </View>
);

/** The frame of every reward, and the texts beside its picture. */
export const cardStyles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginTop: 10,
    marginHorizontal: 16,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: palette.white,
  },
  /** Keeps more distance from the top of its list. */
  first: { marginTop: 16 },
  column: { flex: 1, paddingHorizontal: 12, paddingVertical: 8 },
});

const styles = StyleSheet.create({
  texts: { flex: 1, overflow: 'hidden' },
  description: { marginTop: 2, opacity: 0.7 },
  track: { height: 8, marginVertical: 4, borderRadius: 4, overflow: 'hidden', backgroundColor: palette.fog },
  filled: { height: 8, borderRadius: 4 },
  picture: { backgroundColor: palette.mist },
  price: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 18 },
});
