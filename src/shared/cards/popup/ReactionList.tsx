import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { PersonPicture } from '#/shared/people/PersonPicture';
import { palette } from '#/shared/style/palette';
import type { Reaction } from '../card';
import { openProfileReaction, type Place } from '../openProfileReaction';
import { ReactionPicture } from '../ReactionPicture';
import { renderShowText } from '../reactionKinds';
import { Heading, Name } from './texts';

interface Props {
  reactions: readonly Reaction[];
  place: Place;
}

/** The people who have reacted and their reactions, newest first. */
export function ReactionList({ reactions, place }: Props) {
  const say = useSay();
  return (
    <View style={styles.list}>
      <Heading>{say('Reactions', 'การแสดงความรู้สึก')}</Heading>
      {reactions.map((reaction) => (
        <Touch key={reaction.email} onPress={() => openProfileReaction(reaction.email, place)} style={styles.row}>
          <View>
            <PersonPicture email={reaction.email} size={24} />
            <View style={styles.kind}>
              <ReactionPicture type={reaction.type} size={12} />
            </View>
          </View>
          <Text size={13} color={palette.ink} numberOfLines={1} style={styles.line}>
            <Name of={reaction} />
            {say(' reacts with ', ' แสดงความรู้สึกด้วย ')}
            <Text font="bold">{renderShowText(reaction.type)}</Text>
          </Text>
        </Touch>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 6 },
  row: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 10 },
  kind: { position: 'absolute', right: -4, bottom: -2 },
  line: { flex: 1 },
});
