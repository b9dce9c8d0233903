const FOR_DEVELOPERS = /\/(localWorld|showcase\/Showcase|start\/testDoors)$/;

/** The tests run a production-like bundle from their own entry file, which still needs the test helpers. */
const isForTests = process.argv.some(word => word.endsWith('phoneEntry.ts'));

/**
 * Changes a configuration of Metro so that what is there for developers is not even part of a release. Gradle's
 * release variant asks for a bundle without development mode, and that alone makes it one, whatever the environment
 * says.
 */
module.exports = function leaveOutOfRelease({ resolver }, { isRelease, lacking }) {
  let isTold = lacking.length === 0;
  const resolve = resolver.resolveRequest;
  resolver.resolveRequest = (context, name, platform) => {
    const isReleaseVariant = platform === 'android' && !context.dev && !isForTests;
    if (!(isRelease || isReleaseVariant) || !FOR_DEVELOPERS.test(name))
      return resolve(context, name, platform);

    if (!isTold) console.warn(`This release lacks the settings ${lacking.join(', ')}.`);
    isTold = true;
    return { type: 'empty' };
  };
};
