const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const RULES = 'data_extraction_rules';

/** Every place where an app keeps data. Excluding the root does not exclude the others. */
const exclusions = ['root', 'file', 'database', 'sharedpref', 'external']
  .map(domain => `    <exclude domain="${domain}" path="." />`)
  .join('\n');

const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${exclusions}
  </cloud-backup>
  <device-transfer>
${exclusions}
  </device-transfer>
</data-extraction-rules>
`;

const withRulesFile = config =>
  withDangerousMod(config, [
    'android',
    mod => {
      const folder = path.join(mod.modRequest.platformProjectRoot, 'app', 'src', 'main', 'res', 'xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(path.join(folder, `${RULES}.xml`), rules);
      return mod;
    },
  ]);

/** Keeps the vault on this phone, and other apps out of the wallet's task. */
module.exports = config =>
  withAndroidManifest(withRulesFile(config), mod => {
    const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    // Since Android 12, `allowBackup` no longer stops the transfer to a new phone.
    getMainApplicationOrThrow(mod.modResults).$['android:dataExtractionRules'] = `@xml/${RULES}`;
    // An app that claims our task affinity could show its own password page over ours (task hijacking).
    getMainActivityOrThrow(mod.modResults).$['android:taskAffinity'] = '';
    return mod;
  });
