const { withGradleProperties } = require('expo/config-plugins');

/** With the generated project's 512 MB, release builds end in "OutOfMemoryError: Metaspace". */
module.exports = (config) =>
  withGradleProperties(config, (changed) => {
    const memory = changed.modResults.find(({ key }) => key === 'org.gradle.jvmargs');
    memory.value = '-Xmx4096m -XX:MaxMetaspaceSize=1536m';
    return changed;
  });
