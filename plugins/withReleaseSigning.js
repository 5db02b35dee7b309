const { withAppBuildGradle } = require('expo/config-plugins');

/** The key's path and passwords are in the builder's own ~/.gradle/gradle.properties or environment. */
const SIGNING = `release {
            if (project.hasProperty('uploadStoreFile')) {
                storeFile file(uploadStoreFile)
                storePassword uploadStorePassword
                keyAlias uploadKeyAlias
                keyPassword uploadKeyPassword
            }
        }
        `;
const AS_DEBUG = /(release \{[^}]*?signingConfig )signingConfigs\.debug/;

/** The generated project signs releases with the debug key, which the store refuses. */
module.exports = (config) =>
  withAppBuildGradle(config, (changed) => {
    const { contents } = changed.modResults;
    if (!AS_DEBUG.test(contents)) throw new Error('The generated app/build.gradle signs its release in another way.');
    changed.modResults.contents = contents
      .replace(AS_DEBUG, "$1project.hasProperty('uploadStoreFile') ? signingConfigs.release : signingConfigs.debug")
      .replace('signingConfigs {\n        ', `$&${SIGNING}`);
    return changed;
  });
