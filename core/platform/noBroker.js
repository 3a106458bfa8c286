const nothing = () => undefined;

/**
 * An empty replacement for the code that connects the chat library to a message broker. The app doesn't need this connection.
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
