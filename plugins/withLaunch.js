const { withAndroidManifest, withMainActivity } = require('expo/config-plugins');

/** Replaces a text that must be there, so that a new template cannot drop our change unseen. */
function replaced(source, from, to) {
  if (!source.includes(from)) throw new Error(`The main activity has no "${from}" any more: mend plugins/`);
  return source.replace(from, to);
}

const codeSource = `
/** Locks the password that the app keeps for one run. It lives as long as the process and is never stored. */
private val heronCode: String by lazy {
  val bytes = ByteArray(32).also { java.security.SecureRandom().nextBytes(it) }
  bytes.joinToString("") { "%02x".format(it) }
}
`;

/** The main activity starts the app root by its name and passes it the launch code \`heronCode\`. */
const withLaunchOptions = (config, { name }) =>
  withMainActivity(config, mod => {
    let source = mod.modResults.contents;
    if (source.includes('heronCode')) return mod;
    source = replaced(source, '\nclass MainActivity', `${codeSource}\nclass MainActivity`);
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

module.exports = (config, options) => withQueries(withLaunchOptions(config, options), options);
