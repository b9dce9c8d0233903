import type { Figure } from './Figure';
import { COUNT_SAVES, setVisibility } from './inPage';
import { withApp } from './withApp';

const MINUTE = 60_000;

const situations = {
  'on the home tab': '',
  'in the background': setVisibility('hidden'),
  locked: `lumacor.controllers().KeyringController.setLocked().then(() => lumacor.open('LockScreen'))`,
};

/** Requests and saves of one real minute in which nothing happens. */
const watchMinute = (accounts: number, situation: string) =>
  withApp(async (page, world) => {
    for (let count = 1; count < accounts; count++)
      await page.evaluate('lumacor.controllers().KeyringController.addNewAccount().then(() => {})');
    // Waits for the start-up requests to finish, since they are not what is measured here.
    await page.waitForTimeout(20_000);
    await page.evaluate(situation);
    await page.waitForTimeout(3000);
    const counts = { node: 0, others: 0 };
    page.on('request', request => {
      if (request.url().startsWith(`${world.url}/chain`)) counts.node++;
      else if (request.url().startsWith(world.url)) counts.others++;
    });
    await page.evaluate(COUNT_SAVES);
    await page.waitForTimeout(MINUTE);
    return { ...counts, saves: await page.evaluate<number>('saves') };
  });

/** What a wallet of ten accounts costs while nobody does anything. */
export async function benchQuiet(): Promise<Figure[]> {
  const watch = async ([name, situation]: [string, string]): Promise<Figure> => {
    const [ten, one] = await Promise.all([watchMinute(10, situation), watchMinute(1, situation)]);
    return {
      name: `Requests to the node in a minute ${name}, with ten accounts`,
      includes: `wallet and marketplace; meanwhile requests to other services: ${ten.others}, writes to the disk: ${ten.saves}`,
      value: ten.node,
      unit: '',
      floors: { 'with one account': one.node },
    };
  };
  return Promise.all(Object.entries(situations).map(watch));
}
