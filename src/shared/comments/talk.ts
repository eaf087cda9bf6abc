import { createContext, useContext } from 'react';
import type { Answered, Comment } from './comment';

/** What the rows of a conversation tell the whole, and need to know of it. */
export interface Talk {
  /** Foreign texts show in the user's language. */
  translated: boolean;
  /** A text could not be translated. */
  onUntranslated: () => void;
  onAnswer: (answered: Answered) => void;
  /** Something was held, to see what can be done with it. */
  onHold: (held: Held) => void;
  onPicture: (address: string) => void;
}

/** A comment, or a reply with the comment below which it stands. */
export interface Held {
  comment: Comment;
  /** Its document. */
  path: string;
  below?: string;
}

const TalkContext = createContext<Talk | undefined>(undefined);
export const TalkProvider = TalkContext.Provider;

export function useTalk(): Talk {
  const talk = useContext(TalkContext);
  if (!talk) throw new Error('A comment stands outside of a conversation');
  return talk;
}
