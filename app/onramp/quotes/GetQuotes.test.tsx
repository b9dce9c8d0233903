/*
 * Runs the quotes screen on the test bench with prepared answers and a fake clock, and checks
 * order, totals, polling, expiry and analytics. One component puts the flow state in place, `open`
 * sets the answer and shows the screen, and `seconds` moves the clock on. The mock that `open`
 * returns lets a test count the requests or change later answers.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { bench, navigation } from '../testing/purchaseBench';
import { GetQuotes } from './GetQuotes';

const asset = { id: 'eth', symbol: 'ETH', decimals: 18 };
/**
 * `more` is spread last, so it can override any of the defaults.
 */
const quote = (name: string, amountOut?: number, more = {}) => ({
  provider: { id: name, name },
  ...{ amountIn: 100, amountOut, networkFee: 1.5, providerFee: 3, extraFee: 0.5 },
  fiat: { id: 'usd', symbol: 'USD', denomSymbol: '$', decimals: 2 },
  crypto: asset,
  ...more,
});

/**
 * The setters change the provider's state, which must not happen while this component renders,
 * hence the effect.
 */
function AfterTheAmount() {
  const { setSelectedRegion, setSelectedAsset, setSelectedFiatCurrencyId } = useFiatOnRampSDK();
  useEffect(() => {
    setSelectedRegion({ id: 'de', name: 'Germany' });
    setSelectedAsset(asset);
    setSelectedFiatCurrencyId('usd');
  }, [setSelectedRegion, setSelectedAsset, setSelectedFiatCurrencyId]);
  return <GetQuotes navigation={navigation} route={{ name: 'GetQuotes', params: { amount: 100 } }} />;
}

/**
 * The answer has to be in place before the screen is shown, since that sets off the first request.
 * One second passes here, which is why the countdown reads 0:19 afterwards.
 */
async function open(answer: () => unknown) {
  const asked = (bench.answers['/quotes'] = jest.fn(answer));
  await bench.show(<AfterTheAmount />);
  await bench.pass(1000);
  return asked;
}

/** In steps, so that what a tick sets off is drawn before the next one. */
async function seconds(count: number) {
  for (let i = 0; i < count; i++) await bench.pass(1000);
}

it('puts the best quote first and those without an amount last, and tells analytics', async () => {
  await open(() => [
    quote('A', 0.5),
    quote('None'),
    quote('B', 0.7),
    quote('Out', 9, { error: true }),
    quote('C', 0.5),
  ]);
  // B gives the most. A and C tie at 0.5 and keep the order of the answer. Out is left out for its
  // error, although its 9 is the highest amount.
  expect(screen.getAllByText(/^(A|B|C|None|Out)$/).map(({ children }) => children[0])).toEqual([
    'B',
    'A',
    'C',
    'None',
  ]);
  // 100 less the network fee of 1.5 and the provider fee of 3 leaves 95.5.
  expect(screen.getAllByTestId('quote')[0]).toHaveTextContent(
    /0.7 ETH.*≈ \$ 95.5 USDTotal Fees\$ 4.5 USD.*Buy with B/,
  );

  // Index 2 is C, which analytics reports as position 3, counted from 1.
  fireEvent.press(screen.getAllByTestId('quote')[2]);
  fireEvent.press(screen.getByText('Buy with C'));
  await bench.pass();
  expect(bench.events('On-ramp Quotes Received')[1]).toMatchObject([
    { refresh_count: 1, results_count: 4, average_total_fee: 5, provider_onramp_last: 'None' },
    true,
  ]);
  expect(bench.events('On-ramp Quote Error')[1]).toMatchObject([{ provider_onramp_list: ['Out'] }, true]);
  // 100 less all three fees, 5 together, is 95, and 95 for 0.5 ETH makes a rate of 190.
  expect(bench.events('On-ramp Provider Selected')[1]).toMatchObject([
    { quote_position: 3, exchange_rate: 190 },
    true,
  ]);
});

it('runs three rounds, expires, and begins again on request', async () => {
  const asked = await open(() => [quote('A', 0.7), quote('B', 0.5)]);
  expect(screen.getByTestId('quotes-countdown')).toHaveTextContent('New quotes in 0:19');
  // Opens B, to show that the next round forgets the choice and offers the first quote, A, again.
  fireEvent.press(screen.getAllByTestId('quote')[1]);
  await seconds(20);
  expect(screen.getByTestId('quote-buy')).toHaveTextContent('Buy with A');
  await seconds(20);
  expect(screen.getByTestId('quotes-countdown')).toHaveTextContent('Quotes expire in 0:19');
  // The third round is the last, so its time runs out without a fourth request.
  await seconds(30);
  expect(asked).toHaveBeenCalledTimes(3);

  fireEvent.press(screen.getByText('Get new quotes'));
  await seconds(2);
  expect(screen.getByTestId('quotes-countdown')).toHaveTextContent('New quotes in 0:18');
  expect(bench.events('On-ramp Quotes Received').flatMap(([params]) => params.refresh_count ?? [])).toEqual([
    1, 2, 3, 1,
  ]);
});

it('lets quotes expire while the timers rest', async () => {
  await open(() => [quote('A', 0.7)]);
  // Moves the clock by ten minutes without firing a timer. The next tick must find the expiry from
  // the time itself; counting ticks would miss it.
  jest.setSystemTime(Date.now() + 600_000);
  await seconds(1);
  expect(screen.getByText('Quotes timeout')).toBeTruthy();
});

it('drops an answer that a later question has overtaken', async () => {
  const asked = await open(() => [quote('First', 0.7)]);
  let answerLate = (_reply: unknown) => {};
  // Leaves the second question open until `answerLate` is called.
  asked.mockImplementationOnce(() => new Promise(resolve => (answerLate = resolve)));
  await seconds(20);
  expect(screen.getByTestId('quotes-countdown')).toHaveTextContent(/Fetching new quotes/);
  asked.mockImplementation(() => [quote('Third', 0.6)]);
  // In the background the timers rest, and with them the time limit of the second question.
  jest.setSystemTime(Date.now() + 20_000);
  await seconds(1);
  // The second answer comes after the third question was asked. Its 0.9 beats 0.6, so it would
  // take the first place if it were accepted.
  answerLate([quote('Second', 0.9)]);
  await bench.pass();
  expect(screen.getByTestId('quote-buy')).toHaveTextContent('Buy with Third');
});
