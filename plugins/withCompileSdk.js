const { withProjectBuildGradle } = require('expo/config-plugins');

const LIBRARIES = `
subprojects { library ->
  library.plugins.withId('com.android.library') {
    library.androidComponents.finalizeDsl { it.compileSdk = rootProject.ext.compileSdkVersion }
  }
}
`;

/** Builds all libraries with the project's Android SDK. Some name an older one, with which a release build fails. */
module.exports = (config) =>
  withProjectBuildGradle(config, (modConfig) => {
    modConfig.modResults.contents += LIBRARIES;
    return modConfig;
  });
