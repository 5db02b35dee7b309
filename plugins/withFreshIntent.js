const { withMainActivity } = require('expo/config-plugins');

const IMPORTS = 'import android.os.Build\n';
const CREATE = '    super.onCreate(null)\n';
const NEXT_METHOD = '  /**\n   * Returns the name of the main component';

const FORGET_OLD = `    // The system opens the screen again with the link or message that opened it first: the user has seen that one.
    if (savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      setIntent(Intent(Intent.ACTION_MAIN))
    }
`;
const KEEP_NEW = `  /** The app's code may not have loaded yet, and then asks for the link or message that has opened the app. */
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/**
 * When Android has ended the app in the background, a link or message that opens it again comes as a "new intent".
 * React Native passes it on only to code that is already running: it would be lost, and the one before be opened again.
 */
module.exports = (config) =>
  withMainActivity(config, (changed) => {
    for (const [place, code] of [
      [IMPORTS, 'import android.content.Intent\n'],
      [CREATE, FORGET_OLD],
      [NEXT_METHOD, KEEP_NEW],
    ]) {
      const { contents } = changed.modResults;
      if (!contents.includes(place)) throw new Error(`The generated MainActivity has no "${place.trim()}".`);
      changed.modResults.contents = contents.replace(place, code + place);
    }
    return changed;
  });
