import { useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { AttachmentField } from '#/shared/attachments/AttachmentField';
import { useAttachments } from '#/shared/attachments/useAttachments';
import { ShareWithField } from '#/shared/audience/ShareWithField';
import { CardCongrate } from '#/shared/common/StripButton';
import { TextLanguage } from '#/shared/common/Text';
import { Toast, useToast } from '#/shared/common/Toast';
import { useCompany } from '#/shared/company';
import { useSay } from '#/shared/language';
import type { PostKind } from '#/shared/records/posts';
import { darker, palette } from '#/shared/style/palette';
import type { Post } from '../records';
import { ClosingBar } from './ClosingBar';
import { type Draft, draftOf, type FieldName, missingIn, newDraft } from './draft';
import { TextField } from './fields/TextField';
import { FormProvider } from './form';
import { forms } from './forms';
import { useSaving } from './useSaving';

/** Milliseconds for which the form tells what has become of it. */
const SUCCESS = 5000;
const FAILURE = 8000;

interface Props {
  kind: PostKind;
  /** Changes this one; without it a new one is written. */
  post?: Post;
  /** The post is in the cloud, or gone from it. */
  onDone: () => void;
}

/** Everything that is asked for a post, from whom it is for to the button that sends it. */
export function PostForm({ kind, post, onDone }: Props) {
  const say = useSay();
  const { huddles } = useCompany();
  const [draft, setDraft] = useState<Draft>(() => (post ? draftOf({ ...post, type: kind }) : newDraft(kind)));
  const [atAudience, setAtAudience] = useState(true);
  const [told, tell] = useToast<string>();
  const fields = useRef(new Map<FieldName, TextInput>());
  const attachments = useAttachments(post);
  const { stage, save, settle } = useSaving(kind, post, attachments);
  const busy = stage.name !== 'writing';
  const { title, audience, fields: own, takesFiles, [post ? 'edit' : 'create']: texts } = forms[kind];
  const words = stage.name === 'writing' ? stage.failure : stage.name === 'saved' ? stage.words : undefined;
  const isDone = stage.name === 'saved';

  const latest = useRef({ onDone, settle });
  latest.current = { onDone, settle };
  useEffect(() => {
    if (!isDone && !words) return undefined;
    const end = () => (isDone ? latest.current.onDone() : latest.current.settle());
    const timer = setTimeout(end, !words ? 0 : isDone ? SUCCESS : FAILURE);
    return () => clearTimeout(timer);
  }, [isDone, words]);

  const begin = () => setAtAudience(false);
  const change = (changed: Partial<Draft>) => setDraft((now) => ({ ...now, ...changed }));
  const hold = (name: FieldName) => (field: TextInput | null) => {
    if (field) fields.current.set(name, field);
    else fields.current.delete(name);
  };
  const send = () => {
    const missing = missingIn(kind, draft);
    if (missing === undefined) void save(draft);
    else fields.current.get(missing)?.focus();
  };

  return (
    <FormProvider value={{ kind, draft, busy, change, begin, hold }}>
      <KeyboardAvoidingView behavior="padding" style={styles.page}>
        <ScrollView contentContainerStyle={styles.fields} keyboardShouldPersistTaps="handled">
          {huddles && (
            <ShareWithField
              huddles={draft.huddles}
              onChange={(chosen) => change({ huddles: chosen })}
              caption={say(...audience)}
              active={atAudience}
              disabled={busy}
              onPress={() => setAtAudience(true)}
            />
          )}
          <TextField
            name="title"
            label={say(...title)}
            caption={say('Short but descriptive', 'สั้นแต่ได้ใจความ')}
            value={draft.title}
            onChange={(text) => change({ title: text })}
          />
          {own}
          {takesFiles && (
            <AttachmentField
              attachments={attachments}
              disabled={busy}
              onPress={begin}
              onRefused={() => tell(`Videos cannot be uploaded with other media in the same ${kind}`)}
            />
          )}
        </ScrollView>
        {words && (
          <TextLanguage.Provider value="en">
            <ClosingBar words={words} action={isDone ? 'HIDE' : 'RETRY'} onPress={isDone ? onDone : send} />
          </TextLanguage.Provider>
        )}
        <View style={styles.foot}>
          <CardCongrate
            onPress={busy ? undefined : send}
            backgroundColor={busy ? palette.slate : palette.lagoon}
            borderColor={darker(busy ? palette.slate : palette.lagoon)}
          >
            {say(...texts.save)}
          </CardCongrate>
        </View>
        {told && <Toast bottom={96}>{told}</Toast>}
      </KeyboardAvoidingView>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: { gap: 16, padding: 16, paddingTop: 24 },
  foot: { paddingVertical: 12, borderTopWidth: 1, borderTopColor: palette.fog, backgroundColor: palette.white },
});
