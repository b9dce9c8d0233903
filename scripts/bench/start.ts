/*
 * Compares the app with an empty one made by the same toolkit: time to the first screen, script
 * size, Android byte code and modules evaluated. The exports and the runs on a FakePhone come
 * first, and only then do two servers and a browser start for the visits. Builds, servers and
 * visits keep one order, the app at 0 and the empty app at 1, and `beside` turns such a pair into
 * a value and its floor. The test id in FIRST_SCREEN tells both the phone and the browser when to
 * stop.
 */
import { mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Browser } from '@playwright/test';
import { serveApp } from 'sandbox/serveApp';
import { startWorld } from 'sandbox/startWorld';
import { buildApp, exportApp } from '../buildApp';
import { bundleForPhone } from '../phone/bundleForPhone';
import { FakePhone } from '../phone/FakePhone';
import type { Figure } from './Figure';
import { median } from './median';

const root = path.join(__dirname, '..', '..');
const folder = path.join(root, '.build', 'bench');
const FIRST_SCREEN = 'onboarding-screen';

/** One line of text, made with the same toolkit. */
const emptyApp = {
  'package.json': JSON.stringify({ name: 'empty', version: '1.0.0', main: 'index.js' }),
  'app.json': JSON.stringify({ name: 'Empty', slug: 'empty', platforms: ['android', 'web'] }),
  'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
    module.exports = { ...config, watchFolders: [${JSON.stringify(root)}] };`,
  'index.js': `import { registerRootComponent } from 'expo';
    import { Text } from 'react-native';
    registerRootComponent(() => <Text testID="${FIRST_SCREEN}">Empty</Text>);`,
};

/**
 * The project lies below the root and gets no node_modules of its own, so its imports resolve by
 * climbing to the root's; the Metro config watches the root for that reason. A repeated run
 * overwrites the files.
 */
function writeEmptyApp(): string {
  const project = path.join(folder, 'empty');
  mkdirSync(project, { recursive: true });
  for (const [name, text] of Object.entries(emptyApp)) writeFileSync(path.join(project, name), text);
  return project;
}

async function byteCodeSize(project: string): Promise<number> {
  const output = path.join(project, '.build', 'android');
  await exportApp('android', output, { project });
  // The bundle is found by its ending, wherever in the folder the export put it. If there is none,
  // `path.join` throws below and the benchmark stops.
  const bundle = readdirSync(output, { recursive: true, encoding: 'utf8' }).find(file =>
    file.endsWith('.hbc'),
  );
  return statSync(path.join(output, bundle!)).size / 1e6;
}

/** Their files are listed in `.build/phone/bench.js.modules` of the project. */
async function modulesBeforeFirstScreen(project: string, entry: string, rootName: string): Promise<number> {
  const { file } = bundleForPhone(project, entry, 'bench');
  const phone = new FakePhone(file);
  try {
    phone.launch(rootName);
    await phone.untilShown(FIRST_SCREEN);
    // Taken once the screen is shown, so modules evaluated after that are not waited for.
    writeFileSync(`${file}.modules`, phone.engine.evaluated.join('\n'));
    return phone.engine.evaluated.length;
  } finally {
    phone.switchOff();
  }
}

/** A first visit: nothing is in the browser's cache. Sizes are gzip's, whichever packing the browser asked for. */
async function visit(browser: Browser, url: string, build: string): Promise<{ ms: number; kB: number }> {
  // `browser.newPage` opens a context of its own, so no visit finds scripts that an earlier one
  // cached.
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  // Must be registered before `goto`, to watch the document from its start. The list of scripts is
  // taken when the screen is first seen, so later ones stay out of the size.
  await page.addInitScript(`new MutationObserver((_, observer) => {
    if (!document.querySelector('[data-testid="${FIRST_SCREEN}"]')) return;
    observer.disconnect();
    const scripts = performance.getEntriesByType('resource').filter(one => one.name.endsWith('.js'));
    globalThis.firstScreen = { ms: performance.now(), files: scripts.map(one => new URL(one.name).pathname) };
  }).observe(document, { childList: true, subtree: true })`);
  await page.goto(url);
  const figures = await (await page.waitForFunction('globalThis.firstScreen')).jsonValue();
  await page.close();
  const { ms, files } = figures as { ms: number; files: string[] };
  // The paths begin with a slash, and `path.join` hangs them under the build folder. Files are
  // packed one by one: packed sizes of 300,000 and 20,000 bytes give 320 kB.
  const bytes = files.reduce((sum, file) => sum + gzipSync(readFileSync(path.join(build, file))).length, 0);
  return { ms, kB: bytes / 1000 };
}

const beside = (value: number, floor: number) => ({
  value,
  floors: { 'an empty app of the same toolkit': floor },
});

/** The first screen in a browser and on a phone, beside an empty app. */
export async function benchStart(): Promise<Figure[]> {
  const empty = writeEmptyApp();
  const emptyWeb = path.join(empty, '.build', 'web');
  await exportApp('web', emptyWeb, { project: empty });
  const builds = [await buildApp().done, emptyWeb];
  const size = beside(await byteCodeSize(root), await byteCodeSize(empty));
  // Expo's `registerRootComponent` registers its component as 'main', so the empty app is launched
  // under that name.
  const modules = beside(
    await modulesBeforeFirstScreen(root, 'app/index.ts', 'TAVRIN'),
    await modulesBeforeFirstScreen(empty, 'index.js', 'main'),
  );

  // The builds and phone runs have been awaited by now, so they do not compete with the browser
  // for the processor.
  const world = await startWorld();
  const servers = await Promise.all(builds.map(() => serveApp()));
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  try {
    servers.forEach((server, side) => server.show(builds[side], { WORLD_URL: world.url }));
    const visits: { ms: number; kB: number }[][] = [[], []];
    // The two apps take turns, so a busy spell of the machine tends to fall on both. The median is
    // the fourth of seven sorted visits.
    for (let round = 0; round < 7; round++)
      for (const [side, server] of servers.entries())
        visits[side].push(await visit(browser, server.url, builds[side]));
    const both = (field: 'ms' | 'kB') => {
      const [value, floor] = visits.map(side => median(side.map(one => one[field])));
      return beside(value, floor);
    };
    return [
      {
        name: 'First screen in the browser',
        includes: 'a first visit, until the screen is built; the splash picture covers it for 3 s more',
        ...both('ms'),
        unit: 'ms',
      },
      {
        name: 'Script that travels until then',
        includes:
          "every script, packed with gzip; no fonts or pictures; the testers' doors, which a release lacks",
        ...both('kB'),
        unit: 'kB',
        goal: 520,
      },
      {
        name: 'Byte code for Android',
        includes: 'the whole app with all catalogues, unpacked; no native code',
        ...size,
        unit: 'MB',
      },
      {
        name: 'Modules evaluated on Android until the first screen',
        includes: 'the real bundle, run in Node over faked native modules',
        ...modules,
        unit: '',
        goal: 1200,
      },
    ];
  } finally {
    // Also runs when a visit fails, since the browser and the servers would otherwise stay up.
    await Promise.all([browser.close(), world.stop(), ...servers.map(server => server.stop())]);
  }
}
