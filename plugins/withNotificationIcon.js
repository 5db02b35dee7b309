const { copyFileSync, mkdirSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

const PICTURE = 'src/assets/drawn/launcher/notification.png';

/** The messaging package names this picture in the manifest, but the project has to bring it. */
module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (changed) => {
      const { projectRoot, platformProjectRoot } = changed.modRequest;
      const folder = `${platformProjectRoot}/app/src/main/res/drawable-xxxhdpi`;
      mkdirSync(folder, { recursive: true });
      copyFileSync(`${projectRoot}/${PICTURE}`, `${folder}/notification_icon.png`);
      return changed;
    },
  ]);
