// Installs the packages if necessary, then runs a command in `scripts/`.
const { installPackages } = require('./packages.js');
const { helpText, unknownArgument } = require('./commandArguments.js');

/** Returns only the message of errors that it fully explains. All others are bugs, and keep their stack trace. */
const sentence = (error) => {
  if (error?.code === 'ENOSPC' || /ENOSPC|no space left/i.test(error?.message)) {
    return 'The disk is full. Free some space and try again.';
  }
  return error?.name === 'Problem' ? error.message : error;
};

module.exports = async (name, args) => {
  const unknown = unknownArgument(name, args);
  if (unknown) {
    if (unknown !== '--help') console.error(`"${name}" does not take "${unknown}", so nothing was done.\n`);
    process.exitCode = unknown === '--help' ? 0 : 1;
    return console.log(helpText(name));
  }
  try {
    await installPackages();
    await import('tsx');
    await require(`../${name}.ts`).default(args);
  } catch (error) {
    console.error(sentence(error));
    process.exit(1);
  }
};
