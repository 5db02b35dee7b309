const { withGradleProperties } = require('expo/config-plugins');

/**
 * Gives Gradle more memory. With the generated project's 512 MB, release builds end in "OutOfMemoryError: Metaspace".
 */
module.exports = (config) =>
  withGradleProperties(config, (modConfig) => {
    const jvmArgs = modConfig.modResults.find(({ key }) => key === 'org.gradle.jvmargs');
    jvmArgs.value = '-Xmx4096m -XX:MaxMetaspaceSize=1536m';
    return modConfig;
  });
