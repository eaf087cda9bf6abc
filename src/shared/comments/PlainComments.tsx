import { List } from '#/shared/common/List';
import { Text } from '#/shared/common/Text';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { townhallComments } from './commentSections';
import { readComments } from './records';

/** The comments of a post as plain texts. Benchmarks compare the speed of the real list with it. */
export const PlainComments = ({ id }: { id: string }) => (
  <List
    rows={useRecord(readComments, townhallComments(id).path).record ?? []}
    keyOf={(comment) => comment.id}
    renderRow={({ value }) => (
      <Text size={13} color={palette.ink} style={{ minHeight: 56 }}>
        {value}
      </Text>
    )}
  />
);
