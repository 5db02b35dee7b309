const { withMainActivity } = require('expo/config-plugins');

const IMPORTS = 'import android.os.Build\n';
const CREATE = '    super.onCreate(null)\n';
const NEXT_METHOD = '  /**\n   * Returns the name of the main component';

const IGNORE_OLD_INTENT = `    // The system opens the screen again with the link or message that opened it first: the user has seen that one.
    if (savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      setIntent(Intent(Intent.ACTION_MAIN))
    }
`;
const KEEP_NEW_INTENT = `  /** The app's code may not have loaded yet, and then asks for the link or message that has opened the app. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/**
 * When Android has ended the app in the background, the link or message that opens it again arrives as a "new intent".
 * React Native passes that on only to code that is already running. Without this plugin it would be lost, and the app
 * would open the previous link or message again.
 */
module.exports = (config) =>
  withMainActivity(config, (modConfig) => {
    for (const [anchor, code] of [
      [IMPORTS, 'import android.content.Intent\n'],
      [CREATE, IGNORE_OLD_INTENT],
      [NEXT_METHOD, KEEP_NEW_INTENT],
    ]) {
      const { contents } = modConfig.modResults;
      if (!contents.includes(anchor)) throw new Error(`The generated MainActivity has no "${anchor.trim()}".`);
      modConfig.modResults.contents = contents.replace(anchor, code + anchor);
    }
    return modConfig;
  });
