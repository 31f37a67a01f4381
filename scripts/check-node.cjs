/**
 * Ends a command if the version of Node is too old for it. Written in plain JavaScript, because the tools for TypeScript
 * may not start there.
 */
const { engines } = require('../package.json');

const needed = engines.node.replace('>=', '');
if (process.versions.node.localeCompare(needed, 'en', { numeric: true }) < 0) {
  console.error(`Murvels needs Node ${needed} or newer. This is Node ${process.versions.node}.`);
  process.exit(1);
}
