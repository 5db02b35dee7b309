const { withAppBuildGradle } = require('expo/config-plugins');

const TASKS = `

tasks.matching { it.name ==~ /create\\w+(JsAndAssets|UpdatesResources)/ }.configureEach {
    outputs.upToDateWhen { false }
}
`;

/**
 * Writes the app's code and pictures anew for each build. Gradle watches only files with code: after a change of a
 * setting or a picture, the next build would contain the old one.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (modConfig) => {
    modConfig.modResults.contents += TASKS;
    return modConfig;
  });
