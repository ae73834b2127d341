const { CodeGenerator, withMainActivity, withMainApplication } = require('expo/config-plugins');

/** Puts each piece of Kotlin above its line of Expo's template. Where that line is gone, `expo prebuild` fails. */
const add = (pieces) => (config) => {
  pieces.forEach(([anchor, newSrc], at) => {
    const piece = { tag: `start-${at}`, comment: '//', anchor, offset: 0, newSrc };
    const { contents } = CodeGenerator.mergeContents({ src: config.modResults.contents, ...piece });
    config.modResults.contents = contents;
  });
  return config;
};

// React Native asks the activity which link opened the app. Left alone, it names its first one for ever.
const links = [
  [/^import /, 'import android.content.Intent'],
  [
    /override fun onCreate\(/,
    `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
  ],
  [
    /super\.onCreate\(null\)/,
    `    // The phone brings back an app that it had closed: this link was opened before.
    if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent = Intent(Intent.ACTION_MAIN)
    }`,
  ],
];

// Expo colours the phone's lower bar before it reads `userInterfaceStyle`.
const dark = [
  [/^import /, 'import androidx.appcompat.app.AppCompatDelegate'],
  [/super\.onCreate\(\)/, '    AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_YES)'],
];

/** What has to be settled on Android before any JavaScript runs. */
module.exports = (config) => withMainApplication(withMainActivity(config, add(links)), add(dark));
