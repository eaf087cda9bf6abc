import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PostFiles } from '#/shared/attachments/PostFiles';
import { Huddles } from '#/shared/audience/Huddles';
import { contextMenuProps } from '#/shared/common/keyboardProps';
import { LinkedText } from '#/shared/common/LinkedText';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { Coins } from '../Coins';
import { CreatorPicture } from '../Creator';
import { countsOf } from '../lists/counts';
import type { Post } from '../records';
import { creatorName } from '../rules';
import { GiftMenu } from './GiftMenu';
import { viewOf } from './views';

interface Props {
  post: Post;
  /** Button that switches the translation on and off. */
  translation: ReactNode;
  onGifted: () => void;
}

/** The post itself, above its comments. */
export function PostBody({ post, translation, onGifted }: Props) {
  const say = useSay();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const { huddles, title, description, read = 0 } = post;
  const { by, onlyTitleLongPresses, AnswerSection } = viewOf(post);
  const user = useUser();
  const canGift = post.create_user !== undefined && post.create_user !== user?.email;
  const longPress = canGift && { delayLongPress: 500, onLongPress: () => setMenuOpen(true) };
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      {...(!onlyTitleLongPresses && longPress && { ...longPress, ...contextMenuProps(longPress.onLongPress) })}
      style={styles.post}
    >
      {huddles && <Huddles huddles={huddles} />}
      <Touch role="none" focusable={canGift} {...longPress} activeOpacity={1}>
        <Text font="bold" size={20} color={palette.ink} role="heading">
          {title}
        </Text>
      </Touch>
      {translation}
      {description?.trim() ? (
        <LinkedText size={15} color={palette.ink} style={styles.description}>
          {description}
        </LinkedText>
      ) : null}
      <View style={styles.line}>
        <CreatorPicture post={post} />
        <Text size={12} color={palette.slate} style={styles.names}>
          {say(...by)} {creatorName(post)}
          {countsOf(post)}
        </Text>
        <Coins count={post.giftcoin} />
        <View style={styles.read}>
          <Picture source={require('#/images/townhall/ic_read.png')} width={14} height={14} />
          <Text size={12} color={palette.slate}>
            Read by {read}
          </Text>
        </View>
      </View>
      <PostFiles post={post} />
      {AnswerSection && <AnswerSection post={post} />}
      {isMenuOpen && <GiftMenu post={post} onGifted={onGifted} onClose={() => setMenuOpen(false)} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  post: { gap: 10, paddingVertical: 16, paddingHorizontal: 12 },
  description: { lineHeight: 22 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  names: { flexShrink: 1 },
  read: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
