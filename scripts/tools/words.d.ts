export function strangeWord(name: string, words: readonly string[]): string | undefined;
export function commentOf(name: string): string;
