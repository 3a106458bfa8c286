// Loaded into the bundler that `npm start` runs, where each message is one write: lets through what is wrong.
const { stripVTControlCharacters } = require('node:util');

const NOISE = /^(\s*$|Starting (project|Metro)|Waiting on|Logs for|env: |Web Bundled| WARN .*DevTools)/;

/** Open pages send their whole console, and the bundler's own failures once more. */
const PAGE_LOGS = /^Web {2}(?!ERROR)|^Web +ERROR +\[(Transform|UnableToResolve)Error/;

const LIBRARY_FRAMES = /^ +at .*(node_modules|node:|<anonymous>|\(index ).*\n/gm;

const write = process.stdout.write.bind(process.stdout);
process.stdout.write = (message, ...rest) => {
  const text = stripVTControlCharacters(String(message));
  return write(NOISE.test(text) || PAGE_LOGS.test(text) ? '' : text.replace(LIBRARY_FRAMES, ''), ...rest);
};
// Otherwise it draws a menu and progress bars.
process.stdout.isTTY = false;
