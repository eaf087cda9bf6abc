/** What a company gives its managers to start from. */
export interface Template {
  goals?: string;
  culture?: string;
  next_review?: string;
}

/** What colleagues lately said about somebody, in two sentences. Empty if there is nothing to sum up. */
export interface Highlight {
  text: string;
  /** What the language model was asked. */
  prompt: string;
}

export const noHighlight: Highlight = { text: '', prompt: '' };

/** No check has answered. */
export const UNCHECKED = -1;

/** One of the two ratings, with the example that supports it. */
export interface Rating {
  /** From 1 to 4; 0 while none is chosen. */
  level: number;
  example: string;
  /** From 0 (not relevant) to 4 (clear, specific and detailed): what the last check thought of the example. */
  verdict: number;
  /** What that check has seen. */
  checked?: Pick<Rating, 'level' | 'example'>;
  /** The manager goes on with this example, though it could be more specific. */
  insists?: boolean;
  /** How the example could be worded. */
  suggestion?: string;
  /** What the language model was asked last. */
  prompt: string;
}

/** What a manager has written about one person. */
export interface Review {
  goal: Rating;
  culture: Rating;
  /** What the manager wants to see until the next review. */
  notes: string;
  /** The skill to develop. */
  focus: string;
  /** The company's template was looked up. */
  prepared: boolean;
}

const unrated: Rating = { level: 0, example: '', verdict: UNCHECKED, prompt: '' };
export const emptyReview: Review = { goal: unrated, culture: unrated, notes: '', focus: '', prepared: false };

/** Fills what nobody has written yet. */
export const withTemplate = (review: Review, template: Template | null): Review => ({
  goal: { ...review.goal, example: review.goal.example || template?.goals || '' },
  culture: { ...review.culture, example: review.culture.example || template?.culture || '' },
  notes: review.notes || template?.next_review || '',
  focus: review.focus,
  prepared: true,
});
