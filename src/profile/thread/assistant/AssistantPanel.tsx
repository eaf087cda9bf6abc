import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useLanguage } from '#/app/store/language';
import { Spinner } from '#/shared/common/Spinner';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { useTimers } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { isScored } from '../role';
import type { Thread } from '../thread';
import { Box } from './Box';
import { Insights } from './Insights';
import { type Suggestion, suggestReply } from './suggest';

interface Props {
  thread: Thread;
  /** A reply was sent, and its score is loading. */
  scoring: boolean;
}

/** Suggests a reply, and later shows the score of the one that was sent. */
export function AssistantPanel({ thread, scoring }: Props) {
  const email = useUser()?.email ?? '';
  if (scoring || (isScored(thread, email) && thread.replyinsights)) {
    return <Insights insights={scoring ? undefined : thread.replyinsights} />;
  }
  return <Suggested thread={thread} email={email} />;
}

/** Requests a new suggestion each time the panel opens. */
function useSuggestion(thread: Thread, email: string): Suggestion | undefined {
  const language = useLanguage();
  const [asked] = useState({ thread, email, language });
  const [suggestion, setSuggestion] = useState<Suggestion>();
  useEffect(() => {
    let open = true;
    const show = (found: Suggestion) => open && setSuggestion(found);
    suggestReply(asked.thread, asked.email, asked.language).then(show, () => show({ reply: '' }));
    return () => {
      open = false;
    };
  }, [asked]);
  return suggestion;
}

const DOUBLE_TAP_MS = 500;
const GUIDE_MS = 4000;

function Suggested({ thread, email }: { thread: Thread; email: string }) {
  const suggestion = useSuggestion(thread, email);
  const [guided, setGuided] = useState(false);
  const lastTap = useRef(0);
  const after = useTimers();
  function tap(): void {
    const now = Date.now();
    if (now - lastTap.current < DOUBLE_TAP_MS && !guided) {
      setGuided(true);
      after(GUIDE_MS, () => setGuided(false));
    }
    lastTap.current = now;
  }
  return (
    <>
      {guided && <Guide />}
      <Box title="AI-Assisted Reply">
        <ScrollView keyboardShouldPersistTaps="always" style={styles.scroll}>
          {!suggestion && (
            <View style={styles.wait}>
              <Spinner size="small" />
            </View>
          )}
          {suggestion?.reply === '' && (
            <Text size={13} color={palette.slate} style={[styles.text, styles.aside]}>
              An assisted reply is not available for this feedback. We’ll continue to do our best to improve
              recommendations.
            </Text>
          )}
          {suggestion?.reply ? (
            <Touch role="none" activeOpacity={1} onPress={tap}>
              {suggestion.context ? (
                <Text size={13} color={palette.slate} style={[styles.text, styles.aside]}>
                  {suggestion.context}
                </Text>
              ) : null}
              <Text size={13} color={palette.ink} style={styles.text}>
                {suggestion.reply}
              </Text>
            </Touch>
          ) : null}
        </ScrollView>
      </Box>
    </>
  );
}

/** Shown after a double tap on the suggestion: asks not to copy it. */
function Guide() {
  const say = useSay();
  return (
    <Animated.View entering={FadeIn.duration(800)} style={styles.guide}>
      <Text size={13} color={palette.white} style={styles.text}>
        {say(
          'Please use the generated reply as a guide. Your unique voice makes a difference.',
          'ใช้คำตอบที่สร้างให้เป็นไกด์ในการตอบ เพราะคำที่เป็นเอกลักษณ์ของคุณนั้นสร้างความแตกต่าง',
        )}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, maxHeight: 130 },
  wait: { height: 40 },
  text: { lineHeight: 19 },
  aside: { marginBottom: 4 },
  guide: { marginHorizontal: 24, marginBottom: 8, padding: 12, borderRadius: 16, backgroundColor: '#222222' },
});
