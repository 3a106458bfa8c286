// Hides all messages of the bundler that aren't problems. `npm start` loads this file into the bundler's process, which calls
// `write` once for each message.
const { stripVTControlCharacters } = require('node:util');

const NOISE = /^(\s*$|Starting (project|Metro)|Waiting on|Logs for|env: |Web Bundled| WARN .*DevTools)/;

/**
 * While the app is open in a browser, the bundler also prints the app's console messages. This pattern matches the ones to
 * hide. Errors stay visible, except for `TransformError` and `UnableToResolveError`, because the bundler has already printed
 * these two itself.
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
