// Runs one of the project's commands: `node scripts/run.js start`.
// Old JavaScript only, so that an outdated Node can still print the message below.
var node = process.versions.node.split('.').map(Number);
var newEnough = (node[0] === 20 && node[1] >= 19) || (node[0] === 22 && node[1] >= 12) || node[0] > 22;

if (newEnough) {
  void require('./tools/command.js')(process.argv[2], process.argv.slice(3));
} else {
  console.error('Brevola needs Node 20.19 or newer. This is Node ' + process.versions.node + ': https://nodejs.org');
  process.exitCode = 1;
}
