const nothing = () => undefined;

/** Replaces the chat library's connection to a message broker, which the app doesn't use. See also `metro.config.js`. */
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
