/** Frequent short words of each language. A word that exists in two languages is listed for only one. */
const patterns: Record<string, RegExp> = {
  en: /\b(the|and|that|this|for|with|was|is|it|when|what|who|how|you|we|us|my|our|of|to|do|as|a|in|on|at)\b/gi,
  th: /\p{Script=Thai}/gu,
  ms: /\b(yang|dengan|saya|kami|untuk|dan|pada|semasa|kerana|kepada|supaya|walaupun|mereka|rakan|semua|sebelum|sendiri|me(?:mbantu|njadi)\w*)\b/gi,
  pt: /[ãõç]|\b(que|para|com|uma?|não|eu|em|de|da|dos?|quando|tudo|ele|ela|os)\b/gi,
};

/** Guesses the language of a text by its frequent words, and returns its code. */
export function detectLanguage(text: string): string {
  const scored = Object.entries(patterns).map(([code, pattern]) => ({ code, score: text.match(pattern)?.length ?? 0 }));
  return scored.reduce((most, one) => (one.score > most.score ? one : most), { code: 'en', score: 0 }).code;
}
