const { appendFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

/** Told where to put a map, Xcode keeps what only error reports need out of the bytecode, as the Android build does. */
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
