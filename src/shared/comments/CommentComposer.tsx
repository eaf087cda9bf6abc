import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { growing } from '#/shared/common/growing';
import { Input } from '#/shared/common/Input';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { isOnline } from '#/shared/device/connection';
import { inBackground } from '#/shared/inBackground';
import { useSay } from '#/shared/language';
import { type Person, PersonPicture, searchAmong, usePeople } from '#/shared/people';
import { useSteady } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { MentionPanel } from '#/shared/writing/mentions/MentionPanel';
import { keywordIn, tracks, withName } from '#/shared/writing/mentions/mentions';
import { AttachedPicture } from './AttachedPicture';
import { type Answered, answersSame } from './comment';
import type { CommentPlace } from './places';
import { type Draft, emptyDraft, isEmpty, keepUnsent, sendComment, unsentComment, withRefused } from './writing';

interface Props {
  place: CommentPlace;
  /** Nobody may say anything any more. */
  disabled: boolean;
  /** Whom the comment answers. */
  answered: Answered | undefined;
  onAnswer: (answered: Answered | undefined) => void;
  /** It stands in the conversation. */
  onSaid: (answered: Answered | undefined) => void;
  /** The cloud has it. */
  onSent: () => void;
}

/** Where the user says something. What the cloud does not take comes back, unless somebody else is answered by now. */
export function CommentComposer({ place, disabled, answered, onAnswer, onSaid, onSent }: Props) {
  const user = useUser();
  const say = useSay();
  const [draft, setDraft] = useState(emptyDraft);
  const [tracking, setTracking] = useState(false);
  const field = useRef<TextInput>(null);

  const [begun, setBegun] = useState(answered);
  if (begun !== answered) {
    setBegun(answered);
    // A reply begins with an empty field, but for one that comes back.
    if (answered && draft.answered !== answered) setDraft({ ...draft, text: '', mentioned: [], sent: undefined });
  }
  useEffect(() => {
    if (answered) field.current?.focus();
  }, [answered]);

  const comeBack = useSteady((refused: Draft) => {
    const isFree = isEmpty(draft) && !answered;
    if (!isFree && !answersSame(refused.answered, answered)) return;
    const next = withRefused(refused, draft);
    setDraft(next);
    if (isFree) onAnswer(refused.answered);
    else keepUnsent(place, next);
  });
  const [opened] = useState(place);
  useEffect(() => {
    let open = true;
    const look = unsentComment(opened).then((unsent) => unsent && open && comeBack(unsent));
    inBackground(look, 'An unsent comment was not looked for');
    return () => {
      open = false;
    };
  }, [opened, comeBack]);

  function write(text: string): void {
    // From an emptied field comes another comment, which must not take the place of one that has arrived.
    const next = text ? { ...draft, text } : { ...draft, text, mentioned: [], sent: undefined };
    setDraft(next);
    if (draft.sent) keepUnsent(place, next);
    setTracking(tracks(text, tracking, 'new-word-only'));
  }

  function mention(person: Person): void {
    setDraft({ ...draft, text: withName(draft.text, person), mentioned: [...draft.mentioned, person] });
    setTracking(false);
  }

  async function send(): Promise<void> {
    if (isEmpty(draft, place) || !isOnline()) return;
    const said: Draft = { ...draft, answered };
    setDraft(emptyDraft);
    setTracking(false);
    onAnswer(undefined);
    onSaid(answered);
    const refused = await sendComment(place, said);
    if (refused) comeBack(refused);
    else onSent();
  }

  const [english, thai] = place.hint;
  const hint = answered ? ' ' : say(english, thai);
  const cancels = answered && !draft.text && !draft.picture;
  const keyword = tracking ? keywordIn(draft.text) : undefined;
  return (
    <View style={styles.bar}>
      {keyword !== undefined && (
        <View style={styles.suggestions}>
          <Colleagues keyword={keyword} most={place.suggestions} onChoose={mention} />
        </View>
      )}
      <PersonPicture email={user?.email} size={32} />
      <View style={styles.box}>
        {answered && (
          <View style={[styles.chip, !answered.reply && styles.tag]}>
            {!answered.reply && <Picture source={require('#/images/townhall/ic_inreply.png')} width={12} height={12} />}
            <Text font="bold" size={11} color={answered.reply ? palette.lagoon : palette.slate} numberOfLines={1}>
              {answered.reply && '@'}
              {answered.name.trim()}
            </Text>
          </View>
        )}
        <Input
          ref={field}
          multiline
          editable={!disabled}
          aria-label={say(english, thai)}
          placeholder={disabled ? 'Comments disabled' : hint}
          value={draft.text}
          onChangeText={write}
          style={[styles.field, growing]}
        />
      </View>
      {cancels ? (
        <Touch label={say('Cancel', 'ยกเลิก')} onPress={() => onAnswer(undefined)} style={styles.send}>
          <Picture source={require('#/images/townhall/btn-reply-cancel.png')} width={24} height={24} />
        </Touch>
      ) : (
        <Touch label={say('Send', 'ส่ง')} disabled={disabled} onPress={() => void send()} style={styles.send}>
          <Picture
            source={
              disabled ? require('#/images/townhall/ic_send_disabled.png') : require('#/images/townhall/ic_send.png')
            }
            width={44}
            height={32}
          />
        </Touch>
      )}
      {place.pictures && (
        <AttachedPicture
          picture={draft.picture}
          disabled={disabled}
          onChange={(picture) => setDraft((now) => ({ ...now, picture }))}
        />
      )}
    </View>
  );
}

/** How many colleagues an "@" alone suggests. */
const FIRST = 3;

interface ColleaguesProps {
  keyword: string;
  most: number | undefined;
  onChoose: (person: Person) => void;
}

function Colleagues({ keyword, most, onChoose }: ColleaguesProps) {
  const people = usePeople();
  const search = useMemo(() => searchAmong(people, { letters: 1, begins: true }), [people]);
  const found = keyword ? search(keyword).slice(0, most) : people.slice(0, FIRST);
  return <MentionPanel suggestions={found.map((person) => ({ person }))} onChoose={onChoose} />;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '#EBEBEB',
  },
  suggestions: {
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: '100%',
    marginBottom: 8,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: palette.white,
    boxShadow: '0 2px 10px rgba(43, 33, 85, 0.2)',
  },
  box: { flex: 1, minHeight: 32, borderRadius: 3, backgroundColor: palette.white },
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 22,
    marginTop: 4,
    marginLeft: 8,
  },
  tag: { paddingHorizontal: 6, borderWidth: 1, borderColor: '#DDDDDD', borderRadius: 3 },
  field: { minHeight: 32, maxHeight: 80, paddingVertical: 6, paddingHorizontal: 8, fontSize: 13 },
  send: { width: 44, height: 32, alignItems: 'center', justifyContent: 'center' },
});
