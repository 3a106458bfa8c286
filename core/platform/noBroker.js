const nothing = () => undefined;

/**
 * This module replaces the chat library's connection to a message broker. The app doesn't use this connection.
 * See also `metro.config.js`.
 */
module.exports = () => ({
  _resubscribeTopics: {},
  on: nothing,
  addListener: nothing,
  removeAllListeners: nothing,
  subscribe: nothing,
  unsubscribe: nothing,
  publish: nothing,
  end: nothing,
});
