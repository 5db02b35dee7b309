const { withAppDelegate, withMainActivity } = require('expo/config-plugins');
const { name } = require('../app.json');

const replaced = (from, to) => (config) => {
  const { contents } = config.modResults;
  if (!contents.includes(from)) throw new Error(`The generated project has no "${from.trim()}".`);
  config.modResults.contents = contents.replace(from, to);
  return config;
};

const ANDROID = 'getMainComponentName(): String = ';
const IOS = 'class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {\n';

/** The generated projects start a component called "main"; index.ts registers the app under its own name. */
module.exports = (config) =>
  withAppDelegate(
    withMainActivity(config, replaced(`${ANDROID}"main"`, `${ANDROID}"${name}"`)),
    replaced(IOS, `${IOS}  let reactNativeFactoryModuleName = "${name}"\n\n`),
  );
