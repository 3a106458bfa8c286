/**
 * The settings of the build, read when something needs them and not with the module that asks: the local service takes
 * the endpoint catalogue into Node, where the native parts behind the configuration don't load.
 */
export function readConfig() {
  return require('@/core/platform/appConfig') as typeof import('@/core/platform/appConfig');
}
