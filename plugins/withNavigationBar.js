const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/** Each with the first Android version (API level) that knows it. */
const ITEMS = [
  { name: 'android:enforceNavigationBarContrast', value: 'false', targetApi: '29' },
  { name: 'android:windowLightNavigationBar', value: 'true', targetApi: '27' },
];

/**
 * The app's pages are white in both appearances, and reach down behind Android's three buttons. By default, a dark
 * appearance puts a grey strip with white buttons there.
 */
module.exports = (config) =>
  withAndroidStyles(config, (modConfig) => {
    const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
    for (const item of ITEMS) {
      modConfig.modResults = assignStylesValue(modConfig.modResults, {
        add: true,
        parent: getAppThemeGroup(),
        ...item,
      });
    }
    return modConfig;
  });
