/*
 * Drives the Apple Pay routes of the two sellers over HTTP against a running sandbox and checks
 * the buyer's balance on chain 1. Each test goes from request to purchase to settling, so it
 * covers the fee sums, the order's state and the real transfer together. The tests share one
 * world, so each has a wallet of its own that starts empty.
 */
import { parseEther } from 'viem';
import { startWorld, type RunningWorld } from '../../startWorld';

// No journey reaches these routes, since a browser has no Apple Pay.

let world: RunningWorld;
// Starting the world can take long, hence the limit of two minutes. `void` keeps the world from
// being the hook's result.
beforeAll(async () => void (world = await startWorld()), 120_000);
afterAll(() => world.stop());

/**
 * A body makes it a POST; without one it is a GET.
 */
async function ask(path: string, body?: object): Promise<any> {
  const response = await fetch(
    `${world.url}/${path}`,
    body && { method: 'POST', body: JSON.stringify(body) },
  );
  return response.json();
}
const coinsOf = async (wallet: string) =>
  BigInt(await world.chains[1].rpc('eth_getBalance', wallet, 'latest'));

test('a quote that is paid with Apple Pay is delivered once', async () => {
  const wallet = `0x${'a1'.repeat(20)}`;
  const query =
    'payment=/payments/apple-pay&token=/currencies/crypto/1/eth&fiat=/currencies/fiat/usd&amount=100';
  // The first quote is that of the first seller, who takes 4 percent.
  const [{ id: quote }] = await ask(`onramp/quotes?${query}&wallet=${wallet}`);
  const { paymentDetails } = await ask('onramp/apple-pay/request', { quote, labels: { total: 'All' } });
  expect(paymentDetails.total).toEqual({ label: 'All', amount: { currency: 'USD', value: '100.00' } });

  const { order } = await ask('onramp/apple-pay/purchase', { quote, details: {} });
  // Two settlements at once must share one delivery. The fees are 4 + 1, and 95 dollars at 2000
  // for an ether give 0.0475; a second transfer would double it.
  await Promise.all([1, 2].map(() => ask('onramp/settle', { id: order.id })));
  expect(await coinsOf(wallet)).toBe(parseEther('0.0475'));
});

test('an order of Wyre gets its transfer when it completes', async () => {
  const wallet = `0x${'a2'.repeat(20)}`;
  const orderRequest = { amount: '107.00', dest: `ethereum:${wallet}`, sourceCurrency: 'USD' };
  const { id } = await ask('wyre/v3/apple-pay/process/partner', {
    payload: { orderRequest, paymentObject: { token: {} } },
  });
  await ask('wyre/settle', { id });
  const { transferId } = await ask(`wyre/v3/orders/${id}`);
  // 107 less the fee of 7 leaves 100 dollars, which is 0.05 ether.
  expect(await ask(`wyre/v2/transfer/${transferId}/track`)).toMatchObject({ destAmount: 0.05, fee: 7 });
  expect(await coinsOf(wallet)).toBe(parseEther('0.05'));
});
