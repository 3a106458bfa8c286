const nothing = () => undefined;

/** Stands in for the chat library's connection to its broker: see `metro.config.js`. */
module.exports = () => ({
  _resubscribeTopics: {}, on: nothing, addListener: nothing, removeAllListeners: nothing, subscribe: nothing, unsubscribe: nothing,
  publish: nothing, end: nothing,
});
