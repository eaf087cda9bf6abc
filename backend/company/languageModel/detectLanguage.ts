/** Small words that nearly every sentence of a language has. Some are words of two: then it is the first one here. */
const signs: Record<string, RegExp> = {
  en: /\b(the|and|that|this|for|with|was|is|it|when|what|who|how|you|we|us|my|our|of|to|do|as|a|in|on|at)\b/gi,
  th: /\p{Script=Thai}/gu,
  ms: /\b(yang|dengan|saya|kami|untuk|dan|pada|semasa|kerana|kepada|supaya|walaupun|mereka|rakan|semua|sebelum|sendiri|me(?:mbantu|njadi)\w*)\b/gi,
  pt: /[ãõç]|\b(que|para|com|uma?|não|eu|em|de|da|dos?|quando|tudo|ele|ela|os)\b/gi,
};

/** The code of the language that a text is written in, as far as its small words tell. */
export function detectLanguage(text: string): string {
  const scored = Object.entries(signs).map(([code, sign]) => ({ code, score: text.match(sign)?.length ?? 0 }));
  return scored.reduce((most, one) => (one.score > most.score ? one : most), { code: 'en', score: 0 }).code;
}
