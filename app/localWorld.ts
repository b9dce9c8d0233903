import { environment } from 'platform/environment';

function describeWorld() {
  const url = environment('WORLD_URL') ?? 'http://localhost:4400';
  return {
    url,
    /** Pages of the web app's origin may steer the app, so here too it has a host of its own. */
    webAppOrigin: url.replace('//localhost', '//market.localhost'),
    domain: 'lumacor.test',
    swapsContract: '0x5a17000000000000000000000000000000005a17',
  };
}

/**
 * The addresses of the local sandbox. The bundler leaves this file out of a release, which is how the app detects one:
 * no setting can bring back the sandbox or the test helpers.
 */
export const localWorld: ReturnType<typeof describeWorld> | undefined = describeWorld();
