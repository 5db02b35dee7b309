const { withAppDelegate, withMainActivity } = require('expo/config-plugins');
const { name } = require('../app.json');

const replaceText = (from, to) => (config) => {
  const { contents } = config.modResults;
  if (!contents.includes(from)) throw new Error(`The generated project has no "${from.trim()}".`);
  config.modResults.contents = contents.replace(from, to);
  return config;
};

const ANDROID = 'getMainComponentName(): String = ';
const IOS = 'class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {\n';

/**
 * The generated projects start a component called "main", but index.ts registers the app under the name in app.json.
 */
module.exports = (config) =>
  withAppDelegate(
    withMainActivity(config, replaceText(`${ANDROID}"main"`, `${ANDROID}"${name}"`)),
    replaceText(IOS, `${IOS}  let reactNativeFactoryModuleName = "${name}"\n\n`),
  );
