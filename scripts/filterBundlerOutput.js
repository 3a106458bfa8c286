// Hides all messages of the bundler that aren't problems. `npm start` loads this file into the bundler's process, which calls
// `write` once for each message.
const { stripVTControlCharacters } = require('node:util');

const NOISE = /^(\s*$|Starting (project|Metro)|Waiting on|Logs for|env: |Web Bundled| WARN .*DevTools)/;

/**
 * Matches the console messages of open pages, but not their errors. There is one exception: errors of the bundler are hidden,
 * too, because the pages only repeat what the bundler has already printed.
 */
const PAGE_LOGS = /^Web {2}(?!ERROR)|^Web +ERROR +\[(Transform|UnableToResolve)Error/;

const LIBRARY_FRAMES = /^ +at .*(node_modules|node:|<anonymous>|\(index ).*\n/gm;

const write = process.stdout.write.bind(process.stdout);
process.stdout.write = (message, ...rest) => {
  const text = stripVTControlCharacters(String(message));
  return write(NOISE.test(text) || PAGE_LOGS.test(text) ? '' : text.replace(LIBRARY_FRAMES, ''), ...rest);
};
// Without this line, the bundler would draw a menu and progress bars in a terminal.
process.stdout.isTTY = false;
