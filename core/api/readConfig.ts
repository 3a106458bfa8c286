/**
 * Returns the settings of the build. They are only loaded when this function is called, because the end-to-end tests also
 * import this module. These tests run in Node.js, where the settings can't be loaded, because they need native modules.
 */
export function readConfig() {
  return require('@/core/platform/appConfig') as typeof import('@/core/platform/appConfig');
}
