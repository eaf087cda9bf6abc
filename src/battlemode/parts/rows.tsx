import { StyleSheet, View, type ViewStyle } from 'react-native';
import { levelOf } from '#/shared/battle/levels';
import type { RankedEntry } from '#/shared/battle/ranking';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { RankedPerson } from '#/shared/people/RankedPerson';
import { palette } from '#/shared/style/palette';
import type { OwnRank } from './ownRank';
import { frameColour } from './pictures';
import { Xp } from './Xp';

const LABEL = '#8900FF';

interface FramedProps {
  /** Without a picture, a question mark is shown. */
  picture: string | undefined;
  house: string | undefined;
}

/** A small picture of an entry in the colour of its house. */
export const Framed = ({ picture, house }: FramedProps) => (
  <View style={[styles.frame, { borderColor: frameColour(house) }]}>
    {picture ? (
      <Picture source={picture} width={38} height={38} fit="cover" />
    ) : (
      <Text font="black" size={18} color={palette.slate}>
        ?
      </Text>
    )}
  </View>
);

interface EntryRowProps {
  entry: RankedEntry;
  onPress: () => void;
  style?: ViewStyle;
}

/** A row of a mission's leaderboard. */
export const EntryRow = ({ entry, onPress, style }: EntryRowProps) => (
  <RankedPerson
    rank={entry.rank}
    face={<Framed picture={entry.images_small || entry.images} house={entry.house} />}
    name={entry.create_name}
    note={entry.label || levelOf(entry.qty)}
    noteColor={entry.label ? LABEL : palette.slate}
    figure={<Xp value={entry.vote} />}
    onPress={onPress}
    style={style}
  />
);

interface OwnRowProps {
  own: OwnRank;
  name?: string;
  nameColor?: string;
  /** Shows the entry's label. Otherwise the level is always shown. */
  labelled?: boolean;
  /** Shown on a dark background. */
  striking?: boolean;
  onOpen: (entry: RankedEntry) => void;
  style?: ViewStyle;
}

/** The user's own row, which opens their entry if there is one. */
export function OwnRow({ own, name, nameColor, labelled, striking, onOpen, style }: OwnRowProps) {
  const { entry } = own;
  return (
    <RankedPerson
      striking={striking}
      rank={own.rank}
      face={<Framed picture={entry && (entry.images_small || entry.images)} house={own.house} />}
      name={name ?? own.name}
      nameColor={nameColor}
      note={(labelled && entry?.label) || levelOf(entry?.qty)}
      figure={<Xp value={entry?.vote ?? 0} color={striking ? palette.white : undefined} />}
      onPress={entry && (() => onOpen(entry))}
      style={style}
    />
  );
}

const styles = StyleSheet.create({
  frame: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: '#EDEDED',
  },
});
