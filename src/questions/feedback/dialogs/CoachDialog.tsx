import { useEffect } from 'react';
import { useAppSelector } from '#/app/store';
import { ToneAnalyzeModal } from '#/questions/coach/ToneAnalyzeModal';
import { Over } from '#/shared/common/Dialog';
import { readLanguageName } from '../records';
import type { Writing } from '../writing/Writing';

interface Props {
  writing: Writing;
  onClose(): void;
}

/** The coach explains the text, in the user's language. A tap beside the card takes it away. */
export function CoachDialog({ writing, onClose }: Props) {
  const language = useAppSelector((state) => state.main.language);
  useEffect(() => {
    void readLanguageName(language)
      .catch(() => 'English')
      .then((name) => writing.explain(name));
  }, [writing, language]);
  return (
    <Over dim={0.63} onClose={onClose} onTapBeside={onClose}>
      <ToneAnalyzeModal onCallCloseToneModal={onClose} />
    </Over>
  );
}
