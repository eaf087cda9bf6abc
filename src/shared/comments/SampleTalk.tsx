import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { Missing } from '#/shared/common/Missing';
import { Text } from '#/shared/common/Text';
import { useRecord } from '#/shared/reading';
import { findDocuments } from '#/shared/records/documents';
import { palette } from '#/shared/style/palette';
import { TranslationButton } from '#/shared/writing/TranslationButton';
import { Conversation } from './Conversation';
import { townhallComments } from './places';

const readMostTalkedAbout = async () =>
  (await findDocuments('townhall', { orderBy: [['commentsall', 'desc']], limit: 1 }))[0];

/** The post with most comments, to look at its conversation: `npm run look -- conversation`. */
export function SampleTalk({ disabled, translated: first = false }: { disabled?: boolean; translated?: boolean }) {
  const { record: post, ...reading } = useRecord(readMostTalkedAbout);
  const [translated, setTranslated] = useState(first);
  const [foreign, setForeign] = useState(false);
  const markForeign = useCallback(() => setForeign(true), []);
  const page = { flex: 1, paddingTop: 24, backgroundColor: palette.white };
  if (!post) {
    return (
      <View style={page}>
        <Missing {...reading} />
      </View>
    );
  }
  return (
    <View style={page}>
      <Conversation
        place={townhallComments(post.id)}
        disabled={disabled}
        translated={translated}
        onForeign={markForeign}
        onUntranslated={() => setTranslated(false)}
        header={
          <View style={{ padding: 16, gap: 8 }}>
            <Text font="bold" size={18} color={palette.ink}>
              {post.data.title}
            </Text>
            <Text size={14} color={palette.ink}>
              {post.data.description}
            </Text>
            {foreign && <TranslationButton shown={translated} onChange={setTranslated} color={palette.lagoon} />}
          </View>
        }
      />
    </View>
  );
}
