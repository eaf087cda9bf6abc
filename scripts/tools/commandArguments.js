// Checks the arguments of commands, such as `npm test -- --phones`.
const { readFileSync } = require('node:fs');
const { join } = require('node:path');

/** Valid arguments by command. Commands that are not listed take none. */
const validArguments = {
  test: /^--(phones|quick)$/,
  bench: /^\w/,
  sheet: /^\w/,
  serve: /^\d+$/,
  // These parse their options themselves.
  screenshot: /./,
  phone: /./,
};

exports.unknownArgument = (name, args) => args.find((word) => !validArguments[name]?.test(word));

/** Returns the help text of a command: the comment above its function. */
exports.helpText = (name) => {
  const [above] = readFileSync(join(__dirname, '..', `${name}.ts`), 'utf8').split('\nexport default');
  const comment = above.slice(above.lastIndexOf('/**'));
  return comment.replace(/ ?\*\/$|^\/\*\* ?|^ \* ?/gm, '').trim();
};
