import type { Locator, Route } from '@playwright/test';
import { askBackend, loseAnswer, makeAccount, watchSecrets } from './account';
import { AppPage, expect, PASSWORD, test } from './app';
import { becomeShopper, expectNotice } from './shopper';
import { isStored, pickFiles, picture, uploadFiles, video } from './uploads';

const on = ({ page }: AppPage, testId: string) => page.getByTestId(testId).filter({ visible: true }).last();
const button = (within: Locator, name: string) => within.getByRole('button', { name, exact: true });
const tab = ({ page }: AppPage, name: string) => page.getByRole('tab', { name, exact: true });
const card = (within: Locator, title: string) => within.getByTestId('post-card').filter({ hasText: title });
const back = (app: AppPage, testId: string) => button(on(app, testId), 'Back').click();
const sent = ({ world }: AppPage, path: string) =>
  world.seen('backend').filter(one => one.path.startsWith(path));
/** The back end has also seen the posts of other journeys. */
const sentPosts = (app: AppPage, title: string) =>
  sent(app, '/posts/put').flatMap(({ body }) => (body.includes(title) ? JSON.parse(body) : []));
const answer = (route: Route, json: unknown) =>
  route.fulfill({ json, headers: { 'access-control-allow-origin': '*' } });

async function openFeed(app: AppPage): Promise<Locator> {
  await tab(app, 'Community').click();
  await expect(on(app, 'feed').getByTestId('post-card').first()).toBeVisible();
  return on(app, 'feed');
}

async function write(app: AppPage, title: string): Promise<Locator> {
  await app.open('KeldaCreate');
  await app.page.getByTestId('post-title').fill(title);
  await app.page.getByTestId('post-content').fill('It went well.');
  return on(app, 'post-editor');
}

/** Scrolls down until `target` can be seen. */
const scrollTo = (feed: Locator, target: Locator) =>
  expect(async () => {
    await feed.getByTestId('post-grid').evaluate(list => list.scrollBy(0, 500));
    await expect(target).toBeInViewport({ timeout: 150 });
  }).toPass({ intervals: [0] });

const pull = (feed: Locator) => feed.getByTestId('refresh').press('Enter');

test('what one account posts another sees, with exactly the pictures that the editor showed', async ({
  app: ann,
  browser,
  appUrl,
  camera,
}) => {
  test.slow();
  await becomeShopper(ann);
  await tab(ann, 'Me').click();
  await ann.page.getByTestId('profile-row').click();
  const form = on(ann, 'edit-info');
  await uploadFiles(button(form, 'Profile picture'), picture('ann', 900, 1200));
  await form.getByRole('textbox', { name: 'Name' }).fill('Ann Heron');
  await expectNotice(ann, button(form, 'Submit').click(), 'Success !');
  await expect(form).toBeHidden();
  await expect(ann.page.getByTestId('profile-row')).toContainText('Ann Heron');

  // The feed is open already, so it has to hear of the new post.
  await openFeed(ann);
  const editor = await write(ann, 'Three days in Kyoto');
  const [first, second, third, fourth] = ['first', 'second', 'third', 'fourth'].map(name => picture(name));
  const replacement = picture('replacement', 600, 900);
  const held: Route[] = [];
  await ann.page.route(/file\/upload/, route => void held.push(route));
  await pickFiles(button(editor, 'Select picture'), first, second, third, fourth);
  await expect.poll(() => held.length).toBe(4);
  await button(editor.getByTestId('thumbnail').nth(1), 'Delete').click();
  await pickFiles(button(editor, 'Picture 2'), replacement);
  await expect.poll(() => held.length).toBe(5);
  await expectNotice(ann, button(editor, 'Post notes').click(), 'Uploading...');
  // The answers come last to first, also for the two pictures that are gone.
  for (const route of held.reverse()) await Promise.all([route.continue(), route.request().response()]);
  await expect(editor.getByTestId('upload-sending')).toHaveCount(0);
  await expectNotice(ann, button(editor, 'Post notes').dblclick(), 'Success !');

  await expect(on(ann, 'feed').getByTestId('post-card').first()).toContainText('Three days in Kyoto');
  const posts = sentPosts(ann, 'Three days in Kyoto');
  expect(posts).toHaveLength(1);
  const { images, ...rest } = posts[0];
  expect(rest).toEqual({ type: 1, title: 'Three days in Kyoto', content: 'It went well.', video: '' });
  const shown = [first, replacement, fourth];
  expect(await Promise.all(images.map((url: string, at: number) => isStored(url, shown[at])))).toEqual([
    true,
    true,
    true,
  ]);
  await expect(ann.page.getByTestId('post-title')).toHaveValue('');
  await expect(ann.page.getByTestId('thumbnail')).toHaveCount(0);

  const ben = new AppPage(
    await browser.newPage({ viewport: { width: 360, height: 800 } }),
    ann.world,
    camera,
  );
  await ben.page.goto(appUrl);
  await ben.ready();
  await ben.choose({ language: 'en' });
  await becomeShopper(ben);
  const seen = card(await openFeed(ben), 'Three days in Kyoto');
  await expect(seen).toContainText('Ann Heron');
  // The portrait was shrunk before it left.
  const avatar = seen.getByTestId('post-author').locator('img');
  await expect(avatar).toHaveJSProperty('naturalHeight', 800);
  await expect(avatar).toHaveJSProperty('naturalWidth', 600);
  await button(seen, 'Comments').click();
  const post = on(ben, 'post-page');
  await expect(post).toContainText('It went well.');
  // The tallest picture gives the room its shape.
  await expect(post.getByTestId('post-media')).toHaveCSS('height', '540px');
  await expectNotice(ben, button(post, 'Send').click(), 'All information must be filled!');
  await post.getByRole('textbox').fill('Which clinic was it?');
  await ben.page.route(/comment\/put/, route => route.abort(), { times: 1 });
  await expectNotice(ben, button(post, 'Send').click(), 'No answer yet');
  await loseAnswer(ben, /comment\/put/);
  await expectNotice(ben, button(post, 'Send').click(), 'Success !');
  await expect(post.getByTestId('comments')).toContainText('Share1Comment');
  await expect(post.getByRole('textbox')).toHaveValue('');
  await ben.page.close();

  await tab(ann, 'Me').click();
  await ann.open('MyArticle');
  await expect(on(ann, 'own-posts').getByTestId('post-card')).toHaveCount(1);
  await on(ann, 'own-posts').getByText('Three days in Kyoto').click();
  const comment = on(ann, 'comment');
  await expect(comment).toContainText('Which clinic was it?');
  await comment.getByRole('button').click();
  await expect(on(ann, 'author-page')).toContainText(/\* a\+\w+Notes of \*/);
  await expect(on(ann, 'author-page').getByTestId('post-card')).toHaveCount(0);
});

test('a failed upload and a refused post say so and keep the draft; a video goes alone', async ({ app }) => {
  const { page, world } = app;
  await becomeShopper(app);
  const editor = await write(app, 'The heron again');
  const publish = (notice: string) => expectNotice(app, button(editor, 'Post notes').click(), notice);
  const choose = (kind: string) => editor.getByRole('radio', { name: kind }).click();
  await publish('Media file missing');

  for (const mode of ['fail', 'nonsense'] as const) {
    world.fault('backend', { mode });
    try {
      await expectNotice(
        app,
        uploadFiles(button(editor, 'Select picture'), picture(mode)),
        'The upload failed',
      );
    } finally {
      world.fault('backend', { mode: 'ok' });
    }
  }
  const failed = editor.getByTestId('upload-failed');
  await failed.first().click();
  await expect(failed).toHaveCount(1);
  await expect(editor.getByTestId('upload-sending')).toHaveCount(0);
  await publish('The upload failed');
  await button(editor.getByTestId('thumbnail').last(), 'Delete').click();

  await choose('Video');
  await publish('Media file missing');
  await uploadFiles(button(editor, 'Select your video'), video());
  await button(editor, 'Delete').click();
  await publish('All information must be filled!');
  await choose('Picture');
  await expect(editor.getByTestId('thumbnail')).toHaveCount(1);
  await choose('Video');
  const film = video('no ending');
  await uploadFiles(button(editor, 'Select your video'), film);
  expect(sentPosts(app, 'The heron again')).toEqual([]);

  await page.route(/posts\/put/, route => answer(route, { success: false }), { times: 1 });
  await publish('failed !');
  // It arrives only after the app has given up and looked for it.
  let arrive: () => Promise<unknown> = async () => {};
  const hold = async (route: Route) => {
    const request = route.request();
    arrive = () => page.request.fetch(request);
    await route.abort();
  };
  await page.route(/posts\/put/, hold, { times: 1 });
  await publish('No answer yet');
  await arrive();
  await publish('Success !');
  expect(sentPosts(app, 'The heron again')).toHaveLength(1);
  const { title, images } = sentPosts(app, 'The heron again')[0];
  expect([title, images.length, await isStored(images[0], film)]).toEqual(['The heron again', 1, true]);
  await card(on(app, 'feed'), title).getByRole('button').first().click();
  await expect(on(app, 'post-page').locator('video[controls]')).toHaveAttribute('src', images[0]);
});

test('a visitor reads the feed to its end, visits authors and products, searches, and cannot write', async ({
  app,
}) => {
  const { page } = app;
  await app.withWallet();
  await page.route(/posts\/index/, route => route.abort(), { times: 1 });
  await tab(app, 'Community').click();
  const feed = on(app, 'feed');
  await button(feed, 'Try again').click();

  const product = card(feed, 'Full-body MRI');
  await scrollTo(feed, product);
  await product.getByTestId('post-author').click();
  await expect(on(app, 'product-page')).toContainText('Full-body MRI check-up');
  await back(app, 'product-page');

  const last = card(feed, 'Welcome to the community');
  await scrollTo(feed, last);
  await scrollTo(feed, feed.getByText('Reached the bottom of the page'));
  await last.getByTestId('post-author').click();
  await expect(on(app, 'author-page').getByRole('heading')).toHaveText('Clinique du Lac Clair');
  await on(app, 'author-page').getByText('What to bring').click();
  await on(app, 'post-page').getByRole('textbox').fill('Thank you');
  await expectNotice(app, button(on(app, 'post-page'), 'Send').click(), 'Please login first!');
  await back(app, 'post-page');
  await back(app, 'author-page');

  await button(feed, 'Search ...').click();
  const search = on(app, 'post-search');
  const results = search.getByTestId('post-card');
  const find = async (words: string) => {
    await search.getByRole('textbox').fill(words);
    await search.getByTestId('search-button').click();
  };
  await find('knee');
  await expect(results).toHaveText([/Six months after/, /Swimming while/]);
  await search.getByTestId('search-category').click();
  await page.getByRole('radio', { name: 'Organization' }).click();
  await expect(results).toHaveCount(2);
  await find('knee');
  await expect(results).toHaveText([/Stem cell knee therapy/]);
  await expectNotice(app, find('id/1?x=#'), 'No search results found');
  await page.route(/posts\/heron/, route => route.abort(), { times: 1 });
  await expectNotice(app, find('heron'), 'Failed to load');
  await expect(results).toHaveCount(1);
  await expectNotice(app, find('Swimming'), 'No search results found');
  await expect(results).toHaveCount(0);

  const editor = await write(app, 'From nobody');
  await expectNotice(app, button(editor, 'Post notes').click(), 'Please login first!');
  await tab(app, 'Me').click();
  await button(on(app, 'me-screen'), 'Posting History').click();
  await expect(on(app, 'own-posts')).toContainText('Please login first!');
});

test('hostile records are drawn as text, spoil only their own card and load nothing but web addresses', async ({
  app,
}) => {
  const { page } = app;
  const markup = '<img src=x onerror="globalThis.hacked=1">';
  const stranger = {
    authorId: '../../userExtend/userIndexInfo',
    authorName: 'W'.repeat(5000),
    authorImg: 'file:///etc/passwd',
  };
  const hostile = {
    ...stranger,
    postId: 1,
    title: `${markup}${'a\u0301\u0301\u0301'.repeat(4000)}`,
    content: `${'x'.repeat(200_000)}`,
    images: `javascript:alert(1);data:image/svg+xml,<svg/>;file:///a.mp4; ${app.world.url}/nothing.png ;;`,
    createTime: { year: 1 },
  };
  const posts = [
    hostile,
    null,
    'post',
    { title: 'Without an id' },
    { postId: 2, title: { a: 1 }, images: 7, authorName: [], withGoodId: 9 },
    {
      postId: 3,
      title: 'A sound one',
      images: `${app.world.url}/nothing.MP4`,
      authorId: 1,
      authorName: 'Aoi',
    },
    { postId: '3', title: 'A sound one' },
  ];
  const comments = [
    { ...stranger, content: markup, createTime: '2026-03-04T23:30:05-08:00' },
    null,
    { content: {} },
  ];
  await page.route(/posts\/index/, route =>
    answer(route, { data: route.request().url().includes('currentPage=0') ? posts : [] }),
  );
  await page.route(/posts\/id\/1/, route => answer(route, { data: hostile }));
  await page.route(/comment\/in/, route => answer(route, { data: comments }));
  const sources = () =>
    page
      .locator('img, video')
      .evaluateAll(all =>
        all
          .map(one => one.getAttribute('src'))
          .filter(src => /^(file|javascript|data:image\/svg\+xml,<|x$)/.test(src ?? '')),
      );
  await app.withWallet();
  const feed = await openFeed(app);

  const cards = feed.getByTestId('post-card');
  await expect(cards).toHaveText([/^<img src=x/, '', /A sound one/]);
  await expect(cards.last().getByTestId('play-icon')).toBeVisible();
  const sizes = await cards.evaluateAll(all =>
    all.map(({ clientWidth, clientHeight }) => `${clientWidth} ${clientHeight}`),
  );
  expect(new Set(sizes).size).toBe(1);
  expect(await sources()).toEqual([]);

  await cards.first().getByTestId('post-author').click();
  await button(cards.first(), 'Comments').click();
  const post = on(app, 'post-page');
  await expect(post.getByTestId('post-media')).toHaveText('Media not found');
  await expect(post.getByTestId('comment')).toHaveCount(2);
  await expect(post.getByTestId('comment').first()).toContainText(`2026-03-04 23:30:05${markup}`);
  await expect(post).toContainText('xxxx…');
  await expect(button(post, 'Send')).toBeInViewport({ ratio: 1 });
  expect(await sources()).toEqual([]);
  await back(app, 'post-page');

  posts.unshift({ postId: 4, title: 'Newer', images: '', authorId: 1, authorName: 'Aoi' });
  await pull(feed);
  await expect(cards.first()).toContainText('Newer');
});

test('a new password is that of account and wallet, follows the rules of the registration and is told nowhere', async ({
  app,
}) => {
  test.slow();
  const { page, world } = app;
  const expectUntold = await watchSecrets(app);
  const email = await makeAccount(app, world.chains[56].accounts[0].address);
  const session = JSON.stringify(await askBackend(app, 'login', { email, passwd: PASSWORD }));
  await page.evaluate(given => (globalThis as any).lumacor.values.setItem('login_data', given), session);
  await app.withWallet();
  await app.open('setting');
  await expect(on(app, 'account-settings')).toContainText(email);
  await button(on(app, 'account-settings'), 'Change your password').click();

  const form = on(app, 'update-password');
  const submit = async (notice: string | RegExp, ...typed: string[]) => {
    for (const [at, text] of typed.entries()) await form.locator('input').nth(at).fill(text);
    await expectNotice(app, button(form, 'Submit').click(), notice);
  };
  const next = 'quiet/lake?#%42';
  const asked = sent(app, '/userExtend/updatePassword').length;
  await submit('Please input old password', '', '', '');
  await submit('New password error !', PASSWORD, next, `${next}3`);
  await submit(/8/, PASSWORD, 'short', 'short');
  await submit(/&/, PASSWORD, 'salt&pepper', 'salt&pepper');
  await submit('Incorrect password', 'not my password', next, next);
  expect(sent(app, '/userExtend/updatePassword').length).toBeLessThanOrEqual(asked);

  await page.route(/updatePassword/, route => route.abort(), { times: 1 });
  await submit('Failed !', PASSWORD, next, next);
  await submit('Success !');
  await expect(form).toBeHidden();
  expect((await askBackend(app, 'login', { email, passwd: next })).status).toBe(0);
  await expectUntold(PASSWORD, next);
  await app.restart();
  await app.logIn(next);
  await expect(page.getByRole('tablist').last()).toBeVisible();
});
