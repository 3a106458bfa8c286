const { AndroidConfig, withGradleProperties, withProjectBuildGradle } = require('expo/config-plugins');

const edit = require('./edit');

const { updateAndroidBuildProperty } = AndroidConfig.BuildProperties;

// With Expo's default of 512 MB for classes ("Metaspace"), the build of a release runs out of memory.
const MEMORY = '-Xmx4096m -XX:MaxMetaspaceSize=1024m';

const FACEBOOK_VERSION = `ext.facebookSdkVersion = "18.1.3"
`;

/**
 * Raises the memory limit of builds for Android, and sets the version of Facebook's library. Otherwise,
 * `react-native-fbsdk-next` would use the newest 18.x version at each build.
 */
module.exports = (config) => {
  config = withGradleProperties(config, (android) => {
    android.modResults = updateAndroidBuildProperty(android.modResults, 'org.gradle.jvmargs', MEMORY);
    return android;
  });
  return withProjectBuildGradle(config, edit([['apply plugin: "expo-root-project"\n', FACEBOOK_VERSION]]));
};
