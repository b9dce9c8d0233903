import type { Page } from '@playwright/test';
import { Customer } from 'sandbox/market/Customer';
import type { Figure } from './Figure';
import { withApp } from './withApp';

/** A little more than the time between two refreshes. */
const CYCLE = 6500;

// As texts: the browser knows nothing of the helpers that the compiler would put into functions.

/** The banners and the notice turn by themselves; nothing else on the home tab may change. */
const COUNT_CHANGES = `new Promise(resolve => {
  const counts = { drawn: 0, saved: 0 };
  const turning = '[data-testid="banners"], [data-testid="notice-bar"]';
  new MutationObserver(changes => {
    counts.drawn += changes.filter(({ target }) => !(target.closest ? target : target.parentElement)?.closest(turning)).length;
  }).observe(document.querySelector('[data-testid="home-tab"]'), { subtree: true, childList: true, attributes: true, characterData: true });
  const { put } = IDBObjectStore.prototype;
  IDBObjectStore.prototype.put = function (...given) {
    counts.saved++;
    return put.apply(this, given);
  };
  setTimeout(() => resolve(counts), ${2 * CYCLE});
})`;

const setVisibility = (page: Page, state: 'visible' | 'hidden') =>
  page.evaluate(`Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => '${state}' });
    document.dispatchEvent(new Event('visibilitychange'))`);

/** What the home tab costs while it keeps the NFTs and balances fresh. */
export const benchShop = (): Promise<Figure[]> =>
  withApp(async (page, world) => {
    // The marketplace gets a node address of its own, which tells its requests from the wallet's.
    const node = `${world.url}/chain56/lighthouse`;
    await page.evaluate(`lumacor.values.setItem('CURRENT_NODE_URL_KEY', '${node}')`);
    let requests = 0;
    page.on('request', request => void (requests += Number(request.url() === node)));
    const owner = new Customer(world.chains[56], world.chains[56].accounts[0].address);

    /** The background holds the timers, so that a return from it is exactly one refresh. */
    async function refreshWith(count: number) {
      for (let held = (await owner.nfts()).length; held < count; held++) await owner.getNft(1);
      await page.waitForFunction(`lumacor.state().cell.nftData.length === ${count}`);
      await setVisibility(page, 'hidden');
      await page.waitForTimeout(1000);
      requests = 0;
      await page.waitForTimeout(CYCLE);
      const resting = requests;
      const start = performance.now();
      await Promise.all([page.waitForRequest(node), setVisibility(page, 'visible')]);
      const catchUp = performance.now() - start;
      await page.waitForTimeout(3000);
      return { resting, catchUp, refresh: requests - resting };
    }

    const few = await refreshWith(2);
    const many = await refreshWith(100);
    const { drawn, saved } = await page.evaluate<{ drawn: number; saved: number }>(COUNT_CHANGES);
    return [
      {
        name: 'shop: requests of a refresh with 100 NFTs, beside 2',
        value: many.refresh,
        floor: few.refresh,
        unit: '',
      },
      { name: 'shop: changes on screen in two refreshes without news', value: drawn, floor: 0, unit: '' },
      { name: 'shop: saves in two refreshes without news', value: saved, floor: 0, unit: '' },
      { name: 'shop: requests in the background', value: many.resting, floor: 0, unit: '' },
      {
        name: 'shop: catch up on return with 100 NFTs, beside 2',
        value: many.catchUp,
        floor: few.catchUp,
        unit: 'ms',
      },
    ];
  });
