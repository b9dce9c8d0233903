const { withAndroidManifest, withMainActivity, withMainApplication } = require('expo/config-plugins');

/** Replaces a text that must be there, so that a new template cannot drop our change unseen. */
function replaced(source, from, to) {
  if (!source.includes(from))
    throw new Error(`The generated project has no "${from}" any more: mend plugins/`);
  return source.replace(from, to);
}

const codeSource = `
/** Locks the password that the app keeps for one run. It lives as long as the process and is never stored. */
private val heronCode: String by lazy {
  val bytes = ByteArray(32).also { java.security.SecureRandom().nextBytes(it) }
  bytes.joinToString("") { "%02x".format(it) }
}
`;

/** The script asks for the activity's intent once it runs: that must be the newest link, and no old one. */
const newestLink = `
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;
const noOldLink = `
    // After the process has ended, Android makes the activity again with the link that once opened it.
    val isOld = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isOld) intent = android.content.Intent(android.content.Intent.ACTION_MAIN)`;

/** The main activity starts the app root by its name, and passes it the launch code `heronCode` and links. */
const withActivity = (config, { name }) =>
  withMainActivity(config, mod => {
    let source = mod.modResults.contents;
    if (source.includes('heronCode')) return mod;
    source = replaced(source, '\nclass MainActivity', `${codeSource}\nclass MainActivity`);
    for (const [line, added] of [
      ['class MainActivity : ReactActivity() {', newestLink],
      ['override fun onCreate(savedInstanceState: Bundle?) {', noOldLink],
    ])
      source = replaced(source, line, line + added);
    source = replaced(
      source,
      'getMainComponentName(): String = "main"',
      `getMainComponentName(): String = "${name}"`,
    );
    source = replaced(
      source,
      /fabricEnabled\s*\)\s*\{\s*\}\)/.exec(source)?.[0] ?? 'fabricEnabled){})',
      `fabricEnabled
          ) {
            override fun getLaunchOptions(): Bundle = Bundle().apply { putString("heronCode", heronCode) }
          })`,
    );
    mod.modResults.contents = source;
    return mod;
  });

/** Asking whether some app opens these links needs saying so beforehand. */
const withQueries = (config, { schemes }) =>
  withAndroidManifest(config, mod => {
    const { manifest } = mod.modResults;
    const intents = schemes.map(scheme => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [...(manifest.queries ?? []), { intent: intents }];
    return mod;
  });

/** Of two view managers with the same name, React Native takes the later: ours asks before a page gets the camera. */
const withAskingWebView = config =>
  withMainApplication(config, mod => {
    const added = 'add(fi.tavrin.phone.AskingWebViewPackage())';
    const { contents } = mod.modResults;
    if (!contents.includes(added))
      mod.modResults.contents = replaced(contents, '// add(MyReactNativePackage())', added);
    return mod;
  });

/** Expo's screen guard has this permission on Android 13 only, and Gradle would merge that limit into ours. */
const withPictures = config =>
  withAndroidManifest(config, mod => {
    for (const { $ } of mod.modResults.manifest['uses-permission'])
      if ($['android:name'] === 'android.permission.READ_MEDIA_IMAGES') $['tools:node'] = 'replace';
    return mod;
  });

module.exports = (config, options) =>
  withAskingWebView(withPictures(withQueries(withActivity(config, options), options)));
