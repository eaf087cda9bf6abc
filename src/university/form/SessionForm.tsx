import { type ComponentProps, useRef, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import type { SceneProps } from '#/app/router';
import { isForEveryone } from '#/shared/audience/choice';
import { ShareWithField } from '#/shared/audience/ShareWithField';
import { Dialog } from '#/shared/common/Dialog';
import { DateTime } from '#/shared/common/dates/DateTime';
import { Field } from '#/shared/common/Field';
import { Picture } from '#/shared/common/Picture';
import { CardCongrate } from '#/shared/common/StripButton';
import { TextLanguage } from '#/shared/common/Text';
import { useCompany } from '#/shared/company';
import { useSay } from '#/shared/language';
import { useRecord } from '#/shared/reading';
import type { CommentType } from '#/shared/sessions/session';
import { darker, palette } from '#/shared/style/palette';
import { dayjs } from '#/shared/time';
import { useUser } from '#/shared/user';
import { readTopics } from '../topics/records';
import { ChoiceField, PressField } from './ChoiceField';
import { type Draft, draftOf, givenIn, isNumber, missingIn, topicIn, type Wanted } from './draft';

type Texts = 'name' | 'description' | 'location';
type Numbers = 'minutes' | 'limit' | 'price';

const signs = {
  name: require('#/images/university/topic.png'),
  description: require('#/images/university/text.png'),
  location: require('#/images/university/pin.png'),
  minutes: require('#/images/university/clock.png'),
  limit: require('#/images/university/seats.png'),
  price: require('#/images/icon_menu_item/ic_coin.png'),
} as const;

const followers = (count: number): string => (count ? `${count} ${count > 1 ? 'followers' : 'follower'}` : '');

interface Props {
  given: SceneProps<'universitycreateclass'>;
  /** It is being written: nothing can be changed. */
  busy: boolean;
  onSave: (draft: Draft) => void;
}

/** Everything that is asked for a session, from whom it is for to the button that saves it. */
export function SessionForm({ given, busy, onSave }: Props) {
  const say = useSay();
  const { company, email } = useUser() ?? {};
  const { huddles } = useCompany();
  const isNew = !givenIn(given)?.id_primary;
  const [draft, setDraft] = useState(() => draftOf(given));
  const [active, setActive] = useState<'audience' | 'begins' | undefined>('audience');
  /** Since when the start is being chosen: nothing before can be. */
  const [picksSince, setPicksSince] = useState<Date>();
  const [asks, setAsks] = useState(false);
  const fields = useRef<Partial<Record<Wanted, TextInput | null>>>({});
  const { record: topics } = useRecord(readTopics, company, email);
  const byName = (topics ?? []).toSorted((a, b) => (a.name < b.name ? -1 : 1));
  const topic = topicIn(draft, given, topics);

  const change = (changed: Partial<Draft>) => setDraft((now) => ({ ...now, ...changed }));
  const begin = () => setActive(undefined);
  const pickStart = () => {
    Keyboard.dismiss();
    setActive('begins');
    setPicksSince(new Date());
  };
  const save = () => {
    const missing = missingIn(draft, isNew);
    if (missing === 'begins') pickStart();
    else if (missing) fields.current[missing]?.focus();
    else if (isNew) setAsks(true);
    else onSave({ ...draft, topic });
  };

  const input = (name: Texts | Numbers, label: string, caption: string, more: ComponentProps<typeof Field> = {}) => (
    <View>
      <Field
        ref={(field) => void (fields.current[name as Wanted] = field)}
        label={label}
        caption={caption}
        editable={!busy}
        value={draft[name]}
        onFocus={begin}
        onChangeText={(text) => change({ [name]: text })}
        style={styles.signed}
        {...more}
      />
      <Picture source={signs[name]} width={20} height={20} style={styles.sign} />
    </View>
  );
  const number = (name: Numbers, label: string, caption: string, editable = true) => (
    <View style={styles.wide}>
      {input(name, label, caption, {
        keyboardType: 'number-pad',
        editable: editable && !busy,
        onChangeText: (text) => isNumber(text) && change({ [name]: text }),
      })}
    </View>
  );

  const permissions: readonly { key: CommentType; label: string }[] = [
    { key: 1, label: say('Anyone can comment', 'ทุกคน') },
    { key: 2, label: say('Only signees can comment', 'เฉพาะผู้เข้าร่วม') },
    { key: 3, label: say('Only me', 'เฉพาะฉัน') },
  ];
  const color = busy ? palette.slate : palette.lagoon;
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      <ScrollView contentContainerStyle={styles.fields} keyboardShouldPersistTaps="handled">
        {huddles && (
          <ShareWithField
            huddles={draft.huddles}
            onChange={(chosen) => change({ huddles: chosen })}
            caption={say('Who are you sharing this topic with?', 'ต้องการแบ่งปันหัวข้อนี้กับใคร')}
            active={active === 'audience'}
            disabled={busy}
            onPress={() => setActive('audience')}
          />
        )}
        {input(
          'name',
          say('Name of Session', 'ชื่อเซสชั่น'),
          say('Short but descriptive (eg. Excel Analysis 101)', 'สั้นแต่ได้ใจความ เช่น การวิเคราะห์ข้อมูลเบื้องต้น'),
        )}
        {input(
          'description',
          say('Description', 'รายละเอียด'),
          say('A sentence or two about the session', 'คำอธิบายสั้น ๆ เกี่ยวกับเซสชั่น'),
          { multiline: true },
        )}
        <View style={styles.row}>
          <View style={styles.wider}>
            <PressField
              label={say('Date & Time', 'วันและเวลา')}
              caption={say('When', 'เมื่อไร')}
              value={draft.begins && dayjs(draft.begins).format('MMM D [at] h:mm A')}
              sign={require('#/images/university/calendar.png')}
              active={active === 'begins'}
              disabled={busy}
              onPress={pickStart}
            />
          </View>
          {number('minutes', say('minutes', 'ระบุนาที'), say('How long?', 'ระยะเวลา'))}
        </View>
        {input('location', say('Location', 'ระบุสถานที่'), say('Where', 'จัดที่ไหน'))}
        <View style={styles.row}>
          {number('limit', say('Session Limit', 'ระบุที่ว่าง'), say('How Many?', 'จำนวนคน'))}
          {number('price', say('Price', 'ระบุจำนวนเหรียญ'), say('How Much?', 'ค่าเข้าเซสชั่น'), isNew)}
        </View>
        <ChoiceField
          label={say('Add to Topic (optional)', 'เพิ่มหัวข้อ (ถ้าต้องการ)')}
          caption={say('Only add to topic if relevant. Followers notified.', 'เพิ่มหัวข้อเมื่อเกี่ยวข้องเท่านั้น และแจ้งเตือนผู้ติดตาม')}
          options={byName.map(({ key, name, follower }) => ({ key, label: name, note: followers(follower) }))}
          chosen={topic}
          disabled={busy}
          onPress={begin}
          onChoose={(key) => change({ topic: key })}
        />
        <ChoiceField
          label={say('Who can comment in your session?', 'ใครสามารถแสดงความคิดเห็นได้บ้าง')}
          caption={say('Who can comment in your session?', 'ใครสามารถแสดงความคิดเห็นได้บ้าง')}
          options={permissions}
          chosen={draft.comments}
          disabled={busy}
          onPress={begin}
          onChoose={(comments) => change({ comments })}
        />
      </ScrollView>
      <View style={styles.foot}>
        <CardCongrate onPress={busy ? undefined : save} backgroundColor={color} borderColor={darker(color)}>
          {isNew ? say('CREATE SESSION', 'สร้างเซสชั่น') : say('SAVE SESSION', 'บันทึกเซสชั่น')}
        </CardCongrate>
      </View>
      {picksSince && (
        <DateTime
          value={draft.begins || undefined}
          earliest={picksSince}
          onCancel={() => {
            setPicksSince(undefined);
            begin();
          }}
          onConfirm={(begins) => {
            change({ begins });
            setPicksSince(undefined);
          }}
        />
      )}
      {asks && (
        <TextLanguage.Provider value="en">
          <Dialog
            title="Add Session"
            onClose={() => setAsks(false)}
            choices={[
              { label: 'Cancel', onPress: () => setAsks(false), quiet: true },
              {
                label: 'Submit',
                onPress: () => {
                  setAsks(false);
                  onSave({ ...draft, topic });
                },
              },
            ]}
          >
            {isForEveryone(draft.huddles)
              ? 'This session will be made available for sign ups and a shortcut will be posted in the Activity Feed for everyone to see.'
              : 'This session will be made available only for your huddles. It will not be shown in the Activity Feed.'}
          </Dialog>
        </TextLanguage.Provider>
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: { gap: 16, padding: 16, paddingTop: 24 },
  row: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
  wider: { flex: 1.6 },
  signed: { paddingRight: 42 },
  sign: { position: 'absolute', top: 18, right: 14, pointerEvents: 'none' },
  foot: { paddingVertical: 12, borderTopWidth: 1, borderTopColor: palette.fog, backgroundColor: palette.white },
});
