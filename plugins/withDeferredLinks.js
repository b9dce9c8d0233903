const {
  AndroidConfig,
  withAndroidManifest,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins');

const after = (source, pattern, added) => {
  if (!pattern.test(source)) throw new Error(`Nothing fits ${pattern} any more: mend plugins/`);
  return source.replace(pattern, found => found + added);
};
const module_ = 'io.branch.rnbranch.RNBranchModule';

/** Starts the service for links that were followed before the app was installed. Only used with its key. */
module.exports = function withDeferredLinks(config, { key }) {
  config = withAndroidManifest(config, mod => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, 'io.branch.sdk.BranchKey', key);
    return mod;
  });
  config = withMainApplication(config, mod => {
    if (mod.modResults.contents.includes(module_)) return mod;
    mod.modResults.contents = after(
      mod.modResults.contents,
      /super\.onCreate\(\)\n/,
      `    ${module_}.getAutoInstance(this)\n`,
    );
    return mod;
  });
  return withMainActivity(config, mod => {
    if (mod.modResults.contents.includes(module_)) return mod;
    mod.modResults.contents = after(
      mod.modResults.contents,
      /class MainActivity : ReactActivity\(\) \{\n/,
      `  override fun onStart() {
    super.onStart()
    ${module_}.initSession(intent.data, this)
  }

`,
    );
    mod.modResults.contents = after(
      mod.modResults.contents,
      /super\.onNewIntent\(intent\)\n/,
      `    ${module_}.onNewIntent(intent)\n`,
    );
    return mod;
  });
};
