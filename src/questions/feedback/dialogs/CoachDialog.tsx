import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useAppSelector } from '#/app/store';
import { ToneAnalyzeModal } from '#/questions/coach/ToneAnalyzeModal';
import { readLanguageName } from '../records';
import type { Writing } from '../writing/Writing';
import { Over } from './Dialog';

interface Props {
  writing: Writing;
  onClose(): void;
}

/** The coach explains the text, in the user's language. A tap beside the card takes it away. */
export function CoachDialog({ writing, onClose }: Props) {
  const language = useAppSelector((state) => state.main.language);
  useEffect(() => {
    readLanguageName(language)
      .catch(() => 'English')
      .then((name) => writing.explain(name));
  }, [writing, language]);
  return (
    <Over dim="rgba(0, 0, 0, 0.63)" onClose={onClose}>
      <Pressable style={StyleSheet.absoluteFill} onPress={onClose} aria-hidden />
      <ToneAnalyzeModal onCallCloseToneModal={onClose} />
    </Over>
  );
}
