/** Small words that nearly every sentence of a language has. */
const signs: Record<string, RegExp> = {
  th: /\p{Script=Thai}/gu,
  ms: /\b(yang|dengan|saya|kami|untuk|dan|pada|semasa|kerana|kepada|supaya|walaupun|mereka|rakan|semua|sebelum|sendiri|me(?:mbantu|njadi)\w*)\b/gi,
  pt: /[ãõç]|\b(que|para|com|uma?|não|eu|me|em|de|do|da|quando|tudo|ele|ela|os|as)\b/gi,
  en: /\b(the|and|that|for|with|was|when|you|my|our|of|to|a|in)\b/gi,
};

/** The code of the language that a text is written in, as far as its small words tell. */
export function detectLanguage(text: string): string {
  const scored = Object.entries(signs).map(([code, sign]) => ({ code, score: text.match(sign)?.length ?? 0 }));
  return scored.reduce((most, one) => (one.score > most.score ? one : most), { code: 'en', score: 0 }).code;
}
