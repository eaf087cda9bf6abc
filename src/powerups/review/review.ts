/** Texts that a company prepares for its managers' reviews. */
export interface Template {
  goals?: string;
  culture?: string;
  next_review?: string;
}

/** Summary of what colleagues have recently said about a person. Empty if there is nothing to sum up. */
export interface Highlight {
  text: string;
  /** The prompt that was sent to the language model. */
  prompt: string;
}

export const noHighlight: Highlight = { text: '', prompt: '' };

/** Verdict on an example that was not checked, or whose check has failed. */
export const UNCHECKED = -1;

/** One of the two ratings, with the example that supports it. */
export interface Rating {
  /** From 1 to 4; 0 until one is chosen. */
  level: number;
  example: string;
  /** Result of the last check, from 0 (not relevant) to 4 (clear, specific and detailed), or `UNCHECKED`. */
  verdict: number;
  /** Level and example at the last check. */
  checked?: Pick<Rating, 'level' | 'example'>;
  /** The manager keeps this example, though it could be more specific. */
  insists?: boolean;
  /** Suggested wording of the example. */
  suggestion?: string;
  /** The last prompt that was sent to the language model. */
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
  /** The company's template has been applied. */
  prepared: boolean;
}

const unrated: Rating = { level: 0, example: '', verdict: UNCHECKED, prompt: '' };
export const emptyReview: Review = { goal: unrated, culture: unrated, notes: '', focus: '', prepared: false };

/** Fills the empty texts from the template. */
export const withTemplate = (review: Review, template: Template | null): Review => ({
  goal: { ...review.goal, example: review.goal.example || template?.goals || '' },
  culture: { ...review.culture, example: review.culture.example || template?.culture || '' },
  notes: review.notes || template?.next_review || '',
  focus: review.focus,
  prepared: true,
});
