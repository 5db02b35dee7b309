const { appendFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

/**
 * Sets a path for the source map. Xcode's build then writes the data for error reports into that file and not into the
 * bytecode, as the Android build does.
 */
const LINE =
  '\n# The source map: error reports need it, and the bytecode is smaller without its data.\nexport SOURCEMAP_FILE="$TARGET_TEMP_DIR/main.jsbundle.map"\n';

module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (modConfig) => {
      appendFileSync(`${modConfig.modRequest.platformProjectRoot}/.xcode.env`, LINE);
      return modConfig;
    },
  ]);
