// The one place that knows which args a command takes: `npm test -- --phones`.
const { readFileSync } = require('node:fs');
const { join } = require('node:path');

/** What the args of a command look like; those that are missing here take none. */
const validArguments = {
  test: /^--phones$/,
  bench: /^\w/,
  sheet: /^\w/,
  serve: /^\d+$/,
  // They read their many options themselves.
  screenshot: /./,
  phone: /./,
};

exports.unknownArgument = (name, args) => args.find((word) => !validArguments[name]?.test(word));

/** What a command says of itself: the comment above its function. */
exports.helpText = (name) => {
  const [above] = readFileSync(join(__dirname, '..', `${name}.ts`), 'utf8').split('\nexport default');
  const comment = above.slice(above.lastIndexOf('/**'));
  return comment.replace(/ ?\*\/$|^\/\*\* ?|^ \* ?/gm, '').trim();
};
