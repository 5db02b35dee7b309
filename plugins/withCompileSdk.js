const { withProjectBuildGradle } = require('expo/config-plugins');

const LIBRARIES = `
subprojects { library ->
  library.plugins.withId('com.android.library') {
    library.androidComponents.finalizeDsl { it.compileSdk = rootProject.ext.compileSdkVersion }
  }
}
`;

/** Some libraries name an Android version of their own, older than what React Native's ask of them: no release is built. */
module.exports = (config) =>
  withProjectBuildGradle(config, (changed) => {
    changed.modResults.contents += LIBRARIES;
    return changed;
  });
