// Loaded into the bundler that `npm start` runs, where each message is one write: lets through what is wrong.
const { stripVTControlCharacters } = require('node:util');

const CHATTER = /^(\s*$|Starting (project|Metro)|Waiting on|Logs for|env: |Web Bundled| WARN .*DevTools)/;

/** Open pages send their whole console, and the bundler's own failures once more. */
const PAGES = /^Web {2}(?!ERROR)|^Web +ERROR +\[(Transform|UnableToResolve)Error/;

const OTHERS_CODE = /^ +at .*(node_modules|node:|<anonymous>|\(index ).*\n/gm;

const write = process.stdout.write.bind(process.stdout);
process.stdout.write = (message, ...rest) => {
  const text = stripVTControlCharacters(String(message));
  return write(CHATTER.test(text) || PAGES.test(text) ? '' : text.replace(OTHERS_CODE, ''), ...rest);
};
// Otherwise it draws a menu and progress bars.
process.stdout.isTTY = false;
