const { withAppBuildGradle } = require('expo/config-plugins');
const settingsOfBuild = require('./settingsOfBuild');

/** Each field of Gradle's signing configuration, and the variable that holds it. */
const VARIABLES = {
  storeFile: 'LUMACOR_KEYSTORE',
  storePassword: 'LUMACOR_KEYSTORE_PASSWORD',
  keyAlias: 'LUMACOR_KEY_ALIAS',
  keyPassword: 'LUMACOR_KEY_PASSWORD',
};
const REFUSAL = 'A release needs its own signing key. Set ';

/** Gradle reads the variables when it runs, so that no password is written into the generated project. */
const signing = `
android.signingConfigs.create("release")
def lackingForKey = ${JSON.stringify(Object.values(VARIABLES))}.findAll { !System.getenv(it) }
if (lackingForKey.isEmpty()) {
    def key = android.signingConfigs.release
    key.storeFile = rootDir.parentFile.toPath().resolve(System.getenv("${VARIABLES.storeFile}")).toFile()
    key.storePassword = System.getenv("${VARIABLES.storePassword}")
    key.keyAlias = System.getenv("${VARIABLES.keyAlias}")
    key.keyPassword = System.getenv("${VARIABLES.keyPassword}")
}
android.buildTypes.release.signingConfig = android.signingConfigs.release

def appProject = project
gradle.taskGraph.whenReady { graph ->
    def makesRelease = graph.allTasks.any { it.project == appProject && it.name ==~ /(package|sign)Release(Bundle)?/ }
    if (makesRelease && !lackingForKey.isEmpty()) {
        throw new GradleException("${REFUSAL}" + lackingForKey.join(", ") + ".")
    }
}
`;

const DEBUG_KEY_IN_RELEASE = /(\brelease \{\n)(?:\s*\/\/.*\n)*\s*signingConfig signingConfigs\.debug\n/;

/**
 * The template signs releases with a debug key that everybody has. Anybody could then make an update which the phone
 * installs over the wallet.
 */
module.exports = config =>
  withAppBuildGradle(config, mod => {
    const lacking = Object.values(VARIABLES).filter(name => !process.env[name]);
    if (settingsOfBuild().isRelease && lacking.length) throw new Error(`${REFUSAL}${lacking.join(', ')}.`);

    const source = mod.modResults.contents;
    if (source.includes(signing)) return mod;
    if (!DEBUG_KEY_IN_RELEASE.test(source))
      throw new Error('The Gradle file is not as expected: delete the folder android, or mend plugins/');
    mod.modResults.contents = source.replace(DEBUG_KEY_IN_RELEASE, '$1') + signing;
    return mod;
  });
