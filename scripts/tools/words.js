// The one place that knows which words a command takes: `npm test -- --phones`.
const { readFileSync } = require('node:fs');
const { join } = require('node:path');

/** What the words of a command look like; those that are missing here take none. */
const taken = {
  test: /^--phones$/,
  bench: /^\w/,
  sheet: /^\w/,
  serve: /^\d+$/,
  // They read their many options themselves.
  screenshot: /./,
  phone: /./,
};

exports.strangeWord = (name, words) => words.find((word) => !taken[name]?.test(word));

/** What a command says of itself: the comment above its function. */
exports.commentOf = (name) => {
  const [above] = readFileSync(join(__dirname, '..', `${name}.ts`), 'utf8').split('\nexport default');
  const comment = above.slice(above.lastIndexOf('/**'));
  return comment.replace(/ ?\*\/$|^\/\*\* ?|^ \* ?/gm, '').trim();
};
