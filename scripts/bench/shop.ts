import { Customer } from 'sandbox/market/Customer';
import type { Figure } from './Figure';
import { COUNT_SAVES, setVisibility } from './inPage';
import { withApp } from './withApp';

/** A little more than the time between two refreshes. */
const CYCLE = 6500;

/** The banners and the notice turn by themselves; nothing else on the home tab may change. */
const COUNT_CHANGES = `new Promise(resolve => {
  let drawn = 0;
  const turning = '[data-testid="banners"], [data-testid="notice-bar"]';
  new MutationObserver(changes => {
    drawn += changes.filter(({ target }) => !(target.closest ? target : target.parentElement)?.closest(turning)).length;
  }).observe(document.querySelector('[data-testid="home-tab"]'), { subtree: true, childList: true, attributes: true, characterData: true });
  ${COUNT_SAVES}
  setTimeout(() => resolve({ drawn, saved: saves }), ${2 * CYCLE});
})`;

/** What the home tab costs while it keeps the NFTs and balances fresh. */
export const benchShop = (): Promise<Figure[]> =>
  withApp(async (page, world): Promise<Figure[]> => {
    // The marketplace gets a node address of its own, which tells its requests from the wallet's.
    const node = `${world.url}/chain56/lighthouse`;
    await page.evaluate(`lumacor.values.setItem('CURRENT_NODE_URL_KEY', '${node}')`);
    let requests = 0;
    page.on('request', request => void (requests += Number(request.url() === node)));
    const owner = new Customer(world.chains[56], world.chains[56].accounts[0].address);

    /** Polling pauses in the background, so returning to the foreground causes exactly one refresh. */
    async function refreshWith(count: number) {
      for (let held = (await owner.nfts()).length; held < count; held++) await owner.getNft(1);
      await page.waitForFunction(`lumacor.state().cell.nftData.length === ${count}`);
      await page.evaluate(setVisibility('hidden'));
      await page.waitForTimeout(1000);
      requests = 0;
      await page.waitForTimeout(CYCLE);
      const resting = requests;
      const start = performance.now();
      await Promise.all([page.waitForRequest(node), page.evaluate(setVisibility('visible'))]);
      const catchUp = performance.now() - start;
      await page.waitForTimeout(3000);
      return { resting, catchUp, refresh: requests - resting };
    }

    const few = await refreshWith(2);
    const many = await refreshWith(100);
    const { drawn, saved } = await page.evaluate<{ drawn: number; saved: number }>(COUNT_CHANGES);
    const none = { unit: '', floors: { none: 0 } };
    return [
      {
        name: 'Requests of one refresh with 100 NFTs',
        includes: "the marketplace's requests to the node, not the wallet's",
        value: many.refresh,
        unit: '',
        floors: { 'with 2 NFTs': few.refresh },
      },
      {
        name: 'Changes on screen in two refreshes without news',
        includes: 'the home tab, without the banners and the notice, which turn by themselves',
        value: drawn,
        ...none,
      },
      { name: 'Saves meanwhile', includes: 'every write of the app', value: saved, ...none },
      {
        name: 'Requests in the background',
        includes: "the marketplace's, in the time of one refresh",
        value: many.resting,
        ...none,
      },
      {
        name: 'Catch up on return with 100 NFTs',
        includes: 'only the time until the first request leaves; measured once',
        value: many.catchUp,
        unit: 'ms',
        floors: { 'with 2 NFTs': few.catchUp },
      },
    ];
  });
