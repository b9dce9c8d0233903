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
 * Where the local world is. The bundler leaves this file out of a release, and that is how the app knows that it is
 * one: no setting can bring the world or the testers' doors back.
 */
export const localWorld: ReturnType<typeof describeWorld> | undefined = describeWorld();
