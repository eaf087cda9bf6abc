import { townhallReload } from '#/shared/actions';
import { List } from '#/shared/common/List';
import { Missing } from '#/shared/common/Missing';
import { useAgainWhen, useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { NoPosts, PostToCome } from './NoPosts';
import { PostRow } from './PostRow';
import { readOwnPosts } from './rows';

/** What the user has posted. */
export function MyPostsTab() {
  const { company, email } = useUser() ?? {};
  const { record: posts = [], loading, failed, again } = useRecord(readOwnPosts, company, email);
  useAgainWhen(townhallReload, again);
  if (failed) return <Missing failed loading={false} again={again} color={palette.slate} />;
  return (
    <List
      rows={posts}
      keyOf={({ id }) => id}
      renderRow={(post) => <PostRow post={post} />}
      empty={loading ? <PostToCome /> : <NoPosts />}
      inset={{ paddingBottom: 96 }}
    />
  );
}
