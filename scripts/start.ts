import { serveApp, type AppServer } from '../sandbox/serveApp';
import { giveMoney } from '../sandbox/settleChain';
import { startWorld, type WorldOptions } from '../sandbox/startWorld';
import { buildApp } from './buildApp';

/** Where an app that was built without settings looks for the world. */
const WORLD_PORT = 4400;

const isBusy = (error: unknown) => (error as { code?: string }).code === 'EADDRINUSE';

function fail(line: string): never {
  console.error(line);
  process.exit(1);
}

/** Starts the world, builds the app meanwhile, and serves it until Ctrl-C. */
export async function start() {
  const port = Number(process.env.PORT || 3000);
  if (!Number.isInteger(port) || port < 0 || port > 65_535)
    fail(`PORT is "${process.env.PORT}": give it a number, such as PORT=3000 npm start.`);

  const stops: (() => unknown)[] = [];
  let stopping = false;
  const stop = async (code: number) => {
    if (stopping) process.exit(code);
    stopping = true;
    await Promise.allSettled(stops.map(end => end()));
    process.exit(code);
  };
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => void stop(0));
  // The script in package.json begins with `exec` so that npm hands signals to us and not to a shell between
  // (where a shell knows no `exec`, its second half runs). Only a killed npm leaves us to find out by ourselves.
  const parent = process.ppid;
  if (process.env.npm_lifecycle_event)
    setInterval(() => process.ppid !== parent && !stopping && void stop(0), 300).unref();

  let app: AppServer;
  try {
    app = await serveApp({ port });
  } catch (error) {
    if (!isBusy(error)) fail(`Port ${port} cannot be used (${(error as Error).message}): try another PORT.`);
    fail(`Port ${port} is in use: end what runs there, or take another one with PORT=${port + 1} npm start.`);
  }
  stops.push(app.stop);

  try {
    const build = buildApp();
    stops.push(build.cancel);
    console.log(
      build.needed ? 'Building the app (about a minute) and starting the world …' : 'Starting the world …',
    );
    const began = Date.now();
    const options: WorldOptions = {
      log: build.needed ? console.log : undefined,
      onMail: ({ to, code }) => console.log(`Mail to ${to}: the code is ${code}`),
      onHint: console.log,
      onWallet: giveMoney,
    };
    const starting = startWorld({ ...options, port: WORLD_PORT }).catch(error => {
      if (isBusy(error)) return startWorld(options);
      throw error;
    });
    stops.push(async () => (await starting).stop());
    const [world, folder] = await Promise.all([starting, build.done]);
    if (build.needed) console.log(`The app is built after ${Math.round((Date.now() - began) / 1000)} s`);
    world.appUrl = app.url;
    app.show(folder, { WORLD_URL: world.url });
    console.log(
      `\nApp    ${app.url}\nWorld  ${world.url}\nPeer   ${world.url}/peer/ (a dapp that connects by WalletConnect)\n`,
    );
    console.log('Register with any e-mail address: its code shows here, and the new wallet is given money.');
    console.log('The wallet is behind the button at the top of the home tab. Ctrl-C ends it all.');
  } catch (error) {
    if (stopping) return;
    console.error((error as Error).message);
    await stop(1);
  }
}
