import { Text } from '#/shared/common/Text';
import { ShowName } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { LinkedText } from './LinkedText';
import { piecesOf } from './pieces';
import type { Held } from './talk';
import { useText } from './useText';

/** Who said something, to whom, and what. */
export function CommentText({ comment, path, below }: Held) {
  const text = useText(comment, path);
  const { name, firstname, lastname, value_mention, notifications } = comment;
  return (
    <Text size={13} color={palette.ink} style={{ lineHeight: 20 }}>
      <Text font="bold">{firstname && lastname && !below ? ShowName(firstname, lastname) : name.trim()}</Text>{' '}
      {comment.delete ? (
        <Text font="bold" color={palette.slate}>
          [Deleted]
        </Text>
      ) : (
        <>
          {value_mention ? <Text color={palette.lagoon}>{value_mention.trim()} </Text> : null}
          <LinkedText pieces={piecesOf(text, notifications)} />
        </>
      )}
    </Text>
  );
}
