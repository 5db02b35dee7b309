const { withProjectBuildGradle } = require('expo/config-plugins');

const LIBRARIES = `
subprojects { library ->
  library.plugins.withId('com.android.library') {
    library.androidComponents.finalizeDsl { it.compileSdk = rootProject.ext.compileSdkVersion }
  }
}
`;

/** Some libraries name an older Android SDK than React Native needs, which would stop a release build. */
module.exports = (config) =>
  withProjectBuildGradle(config, (changed) => {
    changed.modResults.contents += LIBRARIES;
    return changed;
  });
