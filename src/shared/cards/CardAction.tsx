import { StyleSheet } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useOptimisticRecord, useRecord, useRefetchOnFocus } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { type Card, isPost } from './card';
import { actionLabel, onViewDetailClick, readLinkedPost } from './linkedPosts';
import { changedVotes } from './votes';

/** The button under a card about a post or session. It fetches the post or session itself. */
export const CardAction = ({ card }: { card: Card }) => (isPost(card) ? <Action card={card} /> : null);

/** Fetches the post or session, and again when the user returns: they may have voted, commented or signed up. */
function useBehind({ topic_id = '', class_id = '' }: Card) {
  const { record, refetch } = useRecord(readLinkedPost, topic_id, class_id, useUser()?.email);
  useRefetchOnFocus(refetch);
  const pending = useOptimisticRecord(changedVotes, topic_id, null);
  return record && pending ? { ...record, vote: true } : record;
}

function Action({ card }: { card: Card }) {
  const record = useBehind(card);
  const label = actionLabel(card, record);
  // While the post is loading, an empty button reserves the space for its label.
  if (record !== undefined && !label) return null;
  return (
    <Touch
      disabled={!label}
      aria-hidden={!label}
      onPress={() => void onViewDetailClick(card)}
      style={[styles.button, !label && styles.waits]}
    >
      <Text font="bold" size={13} color={palette.violet}>
        {label}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: palette.mist,
  },
  waits: { opacity: 0.5 },
});
