const { withAppBuildGradle } = require('expo/config-plugins');

/**
 * The key's path and passwords are in the builder's own ~/.gradle/gradle.properties or environment. A key below
 * android/ would be deleted with it by the next `expo prebuild`.
 */
const SIGNING = `release {
            if (project.hasProperty('uploadStoreFile')) {
                def store = new File(uploadStoreFile)
                if (!store.absolute || store.canonicalPath.startsWith(rootDir.canonicalPath + File.separator)) {
                    throw new GradleException("uploadStoreFile must be a whole path outside of android/, which is deleted and written anew: " + uploadStoreFile)
                }
                storeFile store
                storePassword uploadStorePassword
                keyAlias uploadKeyAlias
                keyPassword uploadKeyPassword
            }
        }
        `;
const DEBUG_SIGNING = /(release \{[^}]*?signingConfig )signingConfigs\.debug/;

/**
 * Signs releases with the key for uploads, if there is one. The debug key of the generated project is for trials only.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (modConfig) => {
    const { contents } = modConfig.modResults;
    if (!DEBUG_SIGNING.test(contents))
      throw new Error('The generated app/build.gradle signs its release in another way.');
    modConfig.modResults.contents = contents
      .replace(
        DEBUG_SIGNING,
        "$1project.hasProperty('uploadStoreFile') ? signingConfigs.release : signingConfigs.debug",
      )
      .replace('signingConfigs {\n        ', `$&${SIGNING}`);
    return modConfig;
  });
