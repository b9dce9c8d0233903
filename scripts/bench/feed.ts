import type { Page } from '@playwright/test';
import type { Figure } from './Figure';
import { byTestId, frame, scroll } from './inPage';
import { median } from './median';
import { withApp } from './withApp';

const PAGE = 30;
const LONG = 3000;
/** As far as one page of posts can be scrolled. */
const FRAMES = 48;
const LIST = byTestId('post-grid');
const CARDS = `${LIST}.querySelectorAll('[data-testid="post-card"]')`;

/** Waits until the cards in the middle of the screen are drawn and no more are being added. */
const SETTLE = `(async () => {
  for (let calm = 0, count = 0; calm < 20; count = ${CARDS}.length, await ${frame})
    calm = ${CARDS}.length === count ? calm + 1 : 0;
})()`;

/**
 * Scrolls on until the post with this number has been drawn. The small step back is needed in the browser: unlike the
 * phone's, its list notices an end that it has jumped to only at the next scroll event.
 */
const readTo = (last: number) => `(async () => {
  const deadline = performance.now() + 300000;
  while (!${LIST}?.textContent.includes('No. ${last}:')) {
    if (performance.now() > deadline) throw new Error('The feed stops at ' + ${LIST}?.textContent.slice(-200));
    for (const step of [100000, -2]) {
      ${LIST}?.scrollBy(0, step);
      await ${frame};
    }
  }
})()`;

/** A swipe from each of these places, given as parts of the list's length. */
async function swipe(page: Page, places: number[]) {
  const times: number[] = [];
  let cards = 0;
  for (const place of places) {
    await page.evaluate(`${LIST}.scrollTop = ${LIST}.scrollHeight * ${place}`);
    await page.evaluate(SETTLE);
    times.push(await page.evaluate<number>(scroll(LIST, FRAMES)));
    cards = Math.max(cards, await page.evaluate<number>(`${CARDS}.length`));
  }
  return { time: median(times), cards };
}

/** A feed that has been read to its 3,000th post, beside one of a single page. */
export const benchFeed = (): Promise<Figure[]> =>
  withApp(async (page, world): Promise<Figure[]> => {
    const reply = await fetch(`${world.url}/backend/posts/index?currentPage=0&pageSize=${PAGE}`);
    const samples: { title: string }[] = (await reply.json()).data;
    let total = PAGE;
    await page.route(/posts\/index/, route => {
      const first = Number(new URL(route.request().url()).searchParams.get('currentPage')) * PAGE;
      const data = samples.map((post, at) => ({
        ...post,
        postId: first + at,
        title: `No. ${first + at + 1}: ${post.title}`,
      }));
      return route.fulfill({
        json: { data: first < total ? data : [] },
        headers: { 'access-control-allow-origin': '*' },
      });
    });

    await page.getByRole('tab', { name: 'Community' }).click();
    await page.evaluate(readTo(PAGE));
    const short = await swipe(page, [0, 0, 0, 0, 0]);
    total = LONG;
    await page.getByTestId('feed').getByTestId('refresh').press('Enter');
    await page.getByTestId('busy-sign').waitFor({ state: 'detached' });
    await page.evaluate(readTo(LONG));
    const long = await swipe(page, [0.1, 0.3, 0.5, 0.7, 0.9]);
    return [
      {
        name: 'One frame of scrolling 3,000 posts',
        includes: 'the wait for the screen, so about 17 ms is the least',
        value: long.time,
        unit: 'ms',
        floors: { 'scrolling 30 posts': short.time },
      },
      {
        name: 'Cards that exist meanwhile',
        includes: 'those drawn ahead of and behind the screen',
        value: long.cards,
        unit: '',
        floors: { 'with 30 posts': short.cards },
      },
    ];
  });
