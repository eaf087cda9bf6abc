import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { type Currency, currencyIcons, useAmountInWords } from '../currencies';
import { Picture } from '../Picture';
import { MaxFontSizeMultiplier, Text, TextLanguage } from '../Text';
import type { Customer, Reward } from './rules';

/** Title and description in the user's language. Titles exist in Thai and English only. */
export const rewardTexts = (item: Reward, { language = 'en' }: Customer): { title?: string; description?: string } => {
  const translated = item.descriptions?.[language];
  return language === 'th'
    ? { title: item.reward, description: translated || item.description }
    : { title: item.reward_en, description: translated || item.description_en };
};

interface TextsProps {
  title?: string;
  description?: string;
  /** A progress bar follows: limits the description to two lines. */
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

/** Progress bar for the taken places of a group. */
export const GroupBar = ({ filled }: { filled: number }) => {
  const label = useSay()('Spots taken', 'จำนวนที่จองแล้ว');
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

/** Limit for the system's font scale: larger texts would leave no space for a card's title. */
const MAX_FONT_SCALE = 1.6;

/** Sets the language of a card's texts, and limits their size. */
export const CardTexts = ({ language, children }: { language?: string; children: ReactNode }) => (
  <TextLanguage value={language}>
    <MaxFontSizeMultiplier value={MAX_FONT_SCALE}>{children}</MaxFontSizeMultiplier>
  </TextLanguage>
);

/** Height of a card in points. It grows with the system's font size. */
export const useCardHeight = (): number => 120 * Math.min(Math.max(useWindowDimensions().fontScale, 1), MAX_FONT_SCALE);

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

/** Styles that all reward cards share. */
export const cardStyles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginTop: 10,
    marginHorizontal: 16,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: palette.white,
  },
  /** For the first card of a list. */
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
