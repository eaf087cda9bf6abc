import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { HuddleStrip, Huddles } from '#/shared/audience/Huddles';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { PersonPicture } from '#/shared/people';
import { useLatest } from '#/shared/reading';
import { type ListedSession, organiserOf } from '#/shared/sessions/session';
import { palette } from '#/shared/style/palette';
import { changedSessions } from './changes';

/** How a session stands for the user, in a few English words. */
export interface Status {
  text: string;
  color: string;
}

interface Props {
  session: ListedSession;
  statusOf: (session: ListedSession) => Status;
  /** The organiser's picture leads to them. */
  leads?: boolean;
  onHold?: (session: ListedSession) => void;
}

/** A session in a list, whichever tab shows it. */
export const SessionRow = memo(function SessionRow({ session: read, statusOf, leads = true, onHold }: Props) {
  const session = useLatest(changedSessions, read.class_id, read);
  const say = useSay();
  const { class_name, class_description, create_user, huddles } = session;
  const organiser = organiserOf(session);
  const { text, color } = statusOf(session);
  const picture = <PersonPicture email={create_user} size={20} />;
  return (
    <Touch
      onPress={() => open('universitydetailclass', { value: { ...session } })}
      delayLongPress={500}
      onLongPress={onHold && (() => onHold(session))}
      style={[styles.row, huddles && styles.shared]}
    >
      {huddles && <HuddleStrip huddles={huddles} />}
      {huddles && <Huddles huddles={huddles} />}
      <Text font="bold" size={16} color={palette.ink} numberOfLines={1}>
        {class_name}
      </Text>
      {class_description ? (
        <Text size={14} color={palette.slate} numberOfLines={2} style={styles.description}>
          {class_description}
        </Text>
      ) : null}
      <View style={styles.foot}>
        {leads ? (
          <Touch label={organiser} onPress={() => open('profileview', { email: create_user })}>
            {picture}
          </Touch>
        ) : (
          picture
        )}
        <Text size={12} color={palette.slate} numberOfLines={1} style={styles.organiser}>
          {say('Led by ', 'นำโดย ')}
          {organiser}
        </Text>
        {text ? (
          <Text size={12} color={palette.slate}>
            {'•  '}
            <Text font="bold" color={color}>
              {text}
            </Text>
          </Text>
        ) : null}
      </View>
    </Touch>
  );
});

const styles = StyleSheet.create({
  row: {
    gap: 6,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: palette.mist,
    backgroundColor: palette.white,
  },
  shared: { backgroundColor: palette.mist },
  description: { lineHeight: 20 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  organiser: { flexShrink: 1 },
});
