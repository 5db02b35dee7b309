const { withAppDelegate, withMainActivity } = require('expo/config-plugins');
const { name } = require('../app.json');

/** The generated shells start a component called "main"; index.ts registers the app under its own name. */
const renamed = (source, call) => {
  const text = source.replace(`${call}"main"`, `${call}"${name}"`);
  if (!text.includes(`${call}"${name}"`)) throw new Error(`The generated shell has no ${call}"main" to rename.`);
  return text;
};

const changed = (call) => (config) => {
  config.modResults.contents = renamed(config.modResults.contents, call);
  return config;
};

module.exports = (config) =>
  withAppDelegate(withMainActivity(config, changed('getMainComponentName(): String = ')), changed('withModuleName: '));
