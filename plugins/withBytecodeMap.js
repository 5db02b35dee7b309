const { appendFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

/**
 * With a place for a source map, Xcode leaves data for error reports out of the bytecode, as the Android build does.
 */
const LINE =
  '\n# Error reports need it beside the bytecode.\nexport SOURCEMAP_FILE="$TARGET_TEMP_DIR/main.jsbundle.map"\n';

module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (changed) => {
      appendFileSync(`${changed.modRequest.platformProjectRoot}/.xcode.env`, LINE);
      return changed;
    },
  ]);
