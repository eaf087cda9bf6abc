import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { open } from '#/app/router';
import { collapseWhitespace } from '#/shared/common/collapseWhitespace';
import { contextMenuProps } from '#/shared/common/keyboardProps';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { PersonPicture } from '#/shared/people';
import { type ListedSession, organiserOf } from '#/shared/sessions/session';
import { palette } from '#/shared/style/palette';

/** Status of a session in a few words, in English in every language. */
export interface Status {
  text: string;
  color: string;
}

interface Props {
  session: ListedSession;
  status?: Status;
  /** Smaller text, for a card. */
  small?: boolean;
  /** The organiser's picture opens their profile. */
  linksOrganiser?: boolean;
  onLongPress?: (session: ListedSession) => void;
  style?: StyleProp<ViewStyle>;
  /** Shown above the name. */
  children?: ReactNode;
}

/** A session's name, description, organiser and status. A tap opens it. */
export function SessionSummary({
  session,
  status,
  small = false,
  linksOrganiser = true,
  onLongPress,
  style,
  children,
}: Props) {
  const say = useSay();
  const { class_name, class_description, create_user } = session;
  const organiser = organiserOf(session);
  const led = say('Led by ', 'นำโดย ') + organiser;
  const touch = {
    onPress: () => open('universitydetailclass', { value: { ...session } }),
    delayLongPress: 500,
    onLongPress: onLongPress && (() => onLongPress(session)),
  };
  const picture = <PersonPicture email={create_user} size={small ? 16 : 20} />;
  return (
    <View style={style}>
      <Touch
        {...touch}
        label={[class_name, class_description, led, status?.text].filter(Boolean).join(', ')}
        style={styles.face}
      >
        {children}
        <Text font="bold" size={small ? 15 : 16} color={palette.ink} numberOfLines={1}>
          {class_name}
        </Text>
        {class_description ? (
          <Text size={small ? 13 : 14} color={palette.slate} numberOfLines={2} style={styles.description}>
            {collapseWhitespace(class_description)}
          </Text>
        ) : null}
      </Touch>
      <View style={styles.foot}>
        {linksOrganiser ? (
          <Touch label={organiser} onPress={() => open('profileview', { email: create_user })}>
            {picture}
          </Touch>
        ) : (
          picture
        )}
        <Pressable {...touch} {...contextMenuProps(touch.onLongPress)} aria-hidden tabIndex={-1} style={styles.state}>
          <Text size={12} color={palette.slate} numberOfLines={1} style={styles.organiser}>
            {led}
          </Text>
          {status?.text ? (
            <Text size={12} color={palette.slate} style={styles.status}>
              {'•  '}
              <Text font="bold" color={status.color}>
                {status.text}
              </Text>
            </Text>
          ) : null}
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  face: { gap: 6 },
  description: { lineHeight: 20 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingTop: 6, marginTop: 'auto' },
  state: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  organiser: { flexShrink: 1 },
  // Browsers shrink flex items by default.
  status: { flexShrink: 0 },
});
