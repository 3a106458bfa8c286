// Shows only the problems among the messages of the bundler. `npm start` loads this file into the bundler's process, where
// each message arrives as one call of `write`.
const { stripVTControlCharacters } = require('node:util');

const NOISE = /^(\s*$|Starting (project|Metro)|Waiting on|Logs for|env: |Web Bundled| WARN .*DevTools)/;

/**
 * Matches the console messages of open pages, except their errors. Also matches the bundler's own errors, because the pages
 * only repeat them.
 */
const PAGE_LOGS = /^Web {2}(?!ERROR)|^Web +ERROR +\[(Transform|UnableToResolve)Error/;

const LIBRARY_FRAMES = /^ +at .*(node_modules|node:|<anonymous>|\(index ).*\n/gm;

const write = process.stdout.write.bind(process.stdout);
process.stdout.write = (message, ...rest) => {
  const text = stripVTControlCharacters(String(message));
  return write(NOISE.test(text) || PAGE_LOGS.test(text) ? '' : text.replace(LIBRARY_FRAMES, ''), ...rest);
};
// In a terminal, the bundler would draw a menu and progress bars.
process.stdout.isTTY = false;
