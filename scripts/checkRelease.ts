/** Builds a release for Android and one for browsers, and looks for what must not be in them. */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { exportApp } from './buildApp';
import { bundleForPhone } from './phone/bundleForPhone';
import { FakePhone } from './phone/FakePhone';
import { runTool } from './phone/runTool';

const root = path.join(__dirname, '..');
const SECRET = 'the-password-of-the-signing-key';

/** Texts that must not be in a release, under the file by which they would get there. */
const FORBIDDEN = {
  'app/localWorld.ts': ['localhost:4400', 'market.localhost', 'lumacor.test', '0x5a170000'],
  'app/shell/start/testDoors.ts': ['skipSplash'],
  'app/components/showcase/Showcase.tsx': ['0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045'],
};

function checkText(what: string, text: string) {
  for (const [file, forbidden] of Object.entries(FORBIDDEN))
    for (const one of forbidden) {
      assert.ok(
        readFileSync(path.join(root, file), 'utf8').includes(one),
        `${file} has no "${one}" to look for`,
      );
      assert.ok(!text.includes(one), `${what} holds "${one}"`);
    }
  assert.ok(!text.includes(SECRET), `${what} holds the password of the signing key`);
}

function compileToByteCode(bundle: string) {
  const system = { darwin: 'osx', win32: 'win64' }[process.platform as string] ?? 'linux64';
  const compiler = path.join(root, 'node_modules', 'hermes-compiler', 'hermesc', `${system}-bin`, 'hermesc');
  execFileSync(compiler, ['-w', '-O', '-emit-binary', '-out', `${bundle}.hbc`, bundle], { stdio: 'inherit' });
}

/** As Gradle's release variant makes it when nobody has set `LUMACOR_RELEASE`. */
async function checkAndroid() {
  const { file, said } = bundleForPhone(root, 'app/index.ts', 'release');
  assert.match(said, /This release lacks the settings .*\bBACKEND_URL\b/);
  checkText('The Android bundle', readFileSync(file, 'utf8'));
  compileToByteCode(file);

  // A release must not contact the sandbox, even if its URL was left in the environment.
  const worldUrl = 'http://localhost:4400';
  const phone = new FakePhone(file, { worldUrl });
  try {
    phone.launch();
    await phone.untilShown('onboarding-screen');
    await phone.until('its first request', () => phone.network.asked.length);
    assert.deepEqual(
      phone.network.asked.filter(url => url.startsWith(worldUrl)),
      [],
    );
    assert.equal(phone.engine.global.lumacor, undefined, "The testers' doors are open");
  } finally {
    phone.switchOff();
  }
  console.log('The release for Android compiles to byte code and starts, without doors and local addresses');
}

async function checkBrowser() {
  const folder = path.join(root, '.build', 'release');
  rmSync(folder, { recursive: true, force: true });
  await exportApp('web', folder);
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(file =>
    /\.(js|html)$/.test(file),
  );
  const texts = files.map(file => readFileSync(path.join(folder, file), 'utf8'));
  assert.ok(
    texts.some(text => text.includes('not-named.invalid')),
    'The settings are not among these files',
  );
  texts.forEach((text, index) => checkText(files[index], text));
  console.log('The release for browsers has no doors and no local addresses');
}

async function main() {
  for (const name of Object.keys(process.env)) if (name.startsWith('LUMACOR_')) delete process.env[name];
  process.env.LUMACOR_KEYSTORE_PASSWORD = SECRET;
  await checkAndroid();

  Object.assign(process.env, { LUMACOR_RELEASE: 'true', LUMACOR_WORLD_URL: 'http://localhost:4400' });
  // On the phone the settings lie beside the bundle, in this text.
  checkText("The app's configuration", runTool(root, 'expo', ['config', '--type', 'public', '--json']));
  await checkBrowser();
}

main().catch(error => {
  console.error(error.message);
  process.exit(1);
});
