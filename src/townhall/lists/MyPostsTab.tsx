import { List } from '#/shared/common/List';
import { Missing } from '#/shared/common/Missing';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { NoPosts, PostToCome } from './NoPosts';
import { PostRow } from './PostRow';
import { useReload } from './reload';
import { readOwnPosts } from './rows';

/** What the user has posted. */
export function MyPostsTab({ reloads }: { reloads: number }) {
  const { company, email } = useUser() ?? {};
  const { record: posts = [], loading, failed, again } = useRecord(readOwnPosts, company, email);
  useReload(reloads, again);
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
