const { copyFileSync, mkdirSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

const PICTURE = 'src/assets/drawn/launcher/notification.png';

/** Copies the icon for notifications into the project: the messaging package names it in the manifest but has none. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (modConfig) => {
      const { projectRoot, platformProjectRoot } = modConfig.modRequest;
      const folder = `${platformProjectRoot}/app/src/main/res/drawable-xxxhdpi`;
      mkdirSync(folder, { recursive: true });
      copyFileSync(`${projectRoot}/${PICTURE}`, `${folder}/notification_icon.png`);
      return modConfig;
    },
  ]);
