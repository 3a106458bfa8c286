/**
 * Loads the settings of the build when they are needed, not when this module is imported. The local service imports the
 * endpoints into Node.js, where the native modules behind the settings can't be loaded.
 */
export function readConfig() {
  return require('@/core/platform/appConfig') as typeof import('@/core/platform/appConfig');
}
