const nothing = () => undefined;

/** Replaces the chat library's connection to its message broker. The reason is in `metro.config.js`. */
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
