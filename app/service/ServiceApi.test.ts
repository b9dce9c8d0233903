import { toFunctionSelector } from 'viem/utils';
import { setLocale } from 'app/i18n/strings';
import { keyValueStore } from 'platform/storage';
import { marketplaceAbis } from './marketplaceAbis';
import { isAccepted, isRefused } from './replies';
import { ServiceApi } from './ServiceApi';
import { ServiceHost } from './ServiceHost';

/** The request that an operation sends, and what it makes of this answer. */
async function exchange<Reply>(operation: () => Promise<Reply>, body = '{"status":0}', status = 200) {
  const fetched = jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue({ status, ok: status < 400, text: async () => body } as Response);
  const reply = await operation();
  const [url, init] = fetched.mock.calls[0];
  fetched.mockRestore();
  const headers: Record<string, string> = {};
  (init!.headers as Headers).forEach((value, name) => (headers[name] = value.trim()));
  return {
    path: String(url).replace(ServiceHost.getHost(), ''),
    body: init!.body,
    cache: init!.cache,
    headers,
    reply,
  };
}

beforeAll(() => setLocale('en'));

test.each<[string, () => Promise<unknown>, string | undefined]>([
  [
    '/user/auth/emailExist.json',
    () => ServiceApi.authEmailExists({ selectedAddress: '', email: 'a+b@c.d' }),
    'selectedAddress=&email=a+b@c.d',
  ],
  [
    '/userExtend/updatePassword/a%2Fb%3F%21/%E9%8D%B5%20~?',
    () => ServiceApi.updatePwd('0x1', 'a/b?!', '鍵 ~'),
    undefined,
  ],
  ['/userExtend/userIndexInfo?', () => ServiceApi.getUserInfo([]), undefined],
  ['/api/v1/usercache/search?0=a&1=b', () => ServiceApi.searchUser(['a', 'b']), undefined],
  ['/api/v1/sign/nonce', () => ServiceApi.getSignMessage(undefined, []), undefined],
  [
    '/userExtend/updateInfo',
    () => ServiceApi.updateInfo({ userName: 'Aoi', introduce: '', image: '' }),
    '{"userName":"Aoi","introduce":"","image":""}',
  ],
  ['/product/comfirm/7/3?', () => ServiceApi.publishGood(7, 3), undefined],
  ['/stageorder/updateStatus/12/0', () => ServiceApi.updateFactoryNftStatus({ id: 12, status: '0' }), ''],
  ['/v2/blockchain/getMinPriceByStage', () => ServiceApi.getMinPrice({ selectedAddress: '0x1' }), undefined],
  ['/api/v1/notice/page?type=2', () => ServiceApi.readNotification({ type: 2 }), undefined],
  ['/comment/in/post/9?currentPage=0&pageSize=50', () => ServiceApi.getComment(9), undefined],
  ['/posts/a%2F..%3Fb?', () => ServiceApi.searchArticle('a/..?b'), undefined],
  ['/user/auth/getUserInvitation%20.json', () => ServiceApi.getUserInvitation(), ''],
  ['/apps/static/json/nodes.json?', () => ServiceApi.getNodes(), undefined],
])('%s is asked as the back end reads it', async (path, operation, body) => {
  expect(await exchange(operation)).toMatchObject({ path, body });
});

test('the headers tell whose account it is once somebody is signed in', async () => {
  const ask = async () => (await exchange(() => ServiceApi.getOtherInfo(7))).headers;
  const signedOut = await ask();
  expect(signedOut).toMatchObject({
    authorization: 'Bearer null',
    'x-connect-address': 'undefined',
    lang: 'en',
  });
  expect(signedOut).not.toHaveProperty('ssid');
  await keyValueStore.setItem('login_data', '{"data":{"ssid":"s","ticket":"t"}}');
  expect(await ask()).toMatchObject({ ssid: 's', ticket: 't' });
});

test.each([
  ['{"status":"0"}', 500, 'accepted'],
  ['{"status":1,"message":"No"}', 200, 'refused'],
  ['{"status":504,"message":"Gateway Timeout"}', 504, 'unknown'],
  ['{"message":"Endpoint request timed out"}', 504, 'unknown'],
  ['<html>', 200, 'unknown'],
  ['null', 200, 'unknown'],
])('the answer %s counts whatever its HTTP status (%i): %s', async (body, status, meaning) => {
  const { reply } = await exchange(() => ServiceApi.userLogin({ email: 'a@b.c', passwd: 'p' }), body, status);
  expect(isAccepted(reply) ? 'accepted' : isRefused(reply) ? 'refused' : 'unknown').toBe(meaning);
});

test('the request that carries both passwords forbids every cache to keep it', async () => {
  const { headers, cache } = await exchange(() => ServiceApi.updatePwd('0x1', 'old', 'new'));
  expect([headers['cache-control'], cache]).toEqual([expect.stringContaining('no-store'), 'no-store']);
});

test('a back end that never answers is given up', async () => {
  jest.useFakeTimers();
  const fetched = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      (_url, init) => new Promise((_resolve, reject) => init!.signal!.addEventListener('abort', reject)),
    );
  const reply = ServiceApi.getInstitutions();
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  fetched.mockRestore();
  expect(await reply).toMatchObject({ status: '406', message: expect.stringContaining('does not answer') });
});

const askForUpdate = () =>
  ServiceApi.getShouldUpdateVersion({ packageName: 'a', currentVersion: '1', device: '2' });

test.each<[string, () => Promise<{ data?: unknown }>, unknown, unknown]>([
  [
    'an update whose notes are no text',
    askForUpdate,
    { isUpdate: true, updateContent: { en: 'New' }, updateUrl: 'https://a.b/c.apk' },
    { isUpdate: true, updateUrl: 'https://a.b/c.apk' },
  ],
  ['a forced update that leads nowhere', askForUpdate, { isUpdate: true, forceUpdate: true }, undefined],
  [
    'an account whose e-mail is no text',
    () => ServiceApi.userLogin({ email: 'a@b.c', passwd: 'p' }),
    { email: { a: 1 }, ssid: 's', address: '' },
    { ssid: 's', address: '' },
  ],
  [
    'a profile of wrong types',
    () => ServiceApi.getUserInfo(),
    { userName: [], image: 'file:///a', posts: 3 },
    {},
  ],
  [
    'products with broken JSON texts and without an id',
    () => ServiceApi.getAllProductPage(),
    [{ product: { productId: 1, personalizeLabel: '[{', productPrice: '3' } }, { product: {} }, null],
    [{ product: { productId: 1, productPrice: 3 } }],
  ],
])('of %s only the sound part comes in', async (_what, operation, data, sound) => {
  expect((await exchange(operation, JSON.stringify({ data }))).reply.data).toStrictEqual(sound);
});

test('the interfaces of the contracts can be read whole', () => {
  const { factory, cell, erc20 } = marketplaceAbis();
  expect([factory.length, cell.length, erc20.length]).toEqual([43, 61, 12]);
  const transfers = cell.flatMap(entry =>
    entry.type === 'function' && entry.name === 'safeTransferFrom' ? [toFunctionSelector(entry)] : [],
  );
  expect(transfers).toEqual(['0x42842e0e', '0xb88d4fde']);
});
