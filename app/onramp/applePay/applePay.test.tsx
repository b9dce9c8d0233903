import { lockSuspension } from 'app/access/lockSuspension';
import { store } from 'app/store/store';
import { PaymentRequest } from 'platform/paymentRequest';
import { buyWithWyre } from '../legacy/applePay/buyWithWyre';
import { bench, ME, navigation, Refusal } from '../testing/purchaseBench';
import { buyQuoteWithApplePay } from './buyQuoteWithApplePay';

const details = {
  paymentData: 'secret-token',
  paymentMethod: { network: 'Visa', type: 'credit' },
  transactionIdentifier: 'x1',
  billingContact: {
    name: { givenName: 'Ann', familyName: 'Sato' },
    postalAddress: { street: '1 Quay\nFlat 2', city: 'Port', ISOCountryCode: 'US' },
  },
  shippingContact: { emailAddress: 'ann@example.org' },
};
const complete = jest.fn();
let sheet: { request: PaymentRequest; isLockSuspended: boolean; lockTime: number };

function putInSheet(answer: () => ReturnType<PaymentRequest['show']> = async () => ({ details, complete })) {
  jest.spyOn(PaymentRequest.prototype, 'show').mockImplementation(function (this: PaymentRequest) {
    sheet = {
      request: this,
      isLockSuspended: lockSuspension.isActive(),
      lockTime: store.getState().settings.lockTime,
    };
    return answer();
  });
}

const sellers = {
  'the aggregator': {
    path: '/apple-pay/purchase',
    accepted: { success: true, order: { id: 'o1', walletAddress: ME.toLowerCase() } },
    refused: { success: false, error: { message: 'Declined', details } },
    told: 'Declined',
    buy() {
      bench.answers['/apple-pay/request'] = () => ({ methodData: [], paymentDetails: {} });
      return buyQuoteWithApplePay(navigation, { id: 'q1', provider: { id: 's', name: 'Seller' } });
    },
  },
  Wyre: {
    path: '/process/partner',
    accepted: { id: 'o1', status: 'PROCESSING', dest: `ethereum:${ME.toLowerCase()}`, ...details },
    refused: new Refusal(400, { message: 'Declined', type: 'ValidationException', details }),
    told: 'Wyre: Declined',
    buy: () =>
      buyWithWyre(navigation, {
        chainId: bench.chainId(),
        address: ME,
        currency: 'USD',
        amount: '100',
        fee: 5.504,
        decimals: 2,
      }),
  },
};

describe.each(Object.entries(sellers))('paying %s', (_name, { path, accepted, refused, told, buy }) => {
  it('stores the order, and holds the lock back without touching its time', async () => {
    const { lockTime } = store.getState().settings;
    bench.answers[path] = () => accepted;
    putInSheet();
    await buy();
    expect(sheet).toMatchObject({ isLockSuspended: true, lockTime });
    expect(lockSuspension.isActive()).toBe(false);
    expect(complete.mock.calls).toEqual([['success']]);
    expect(bench.orders()).toMatchObject([
      { id: 'o1', account: ME, network: bench.chainId(), state: 'PENDING' },
    ]);
    expect(JSON.stringify(bench.orders())).not.toMatch(/secret|Sato/);
    expect(bench.closed).toHaveBeenCalledTimes(1);
  });

  it('tells of a refusal, and logs neither token nor contact', async () => {
    bench.answers[path] = () => refused;
    putInSheet();
    await buy();
    await bench.pass();
    expect(complete.mock.calls).toEqual([['fail']]);
    expect(bench.notices.mock.calls).toMatchObject([[{ status: 'error', description: told }]]);
    expect(bench.logged).toHaveBeenCalled();
    expect(JSON.stringify([bench.logged.mock.calls, bench.tracked.mock.calls])).not.toMatch(
      /secret|Sato|ann@/,
    );
    expect([bench.orders(), lockSuspension.isActive()]).toEqual([[], false]);
  });

  it('says nothing when the user closes the sheet', async () => {
    putInSheet(() => Promise.reject(new Error('AbortError')));
    await buy();
    await bench.pass();
    for (const nothing of [bench.notices, bench.logged, bench.closed]) expect(nothing).not.toHaveBeenCalled();
    expect(lockSuspension.isActive()).toBe(false);
  });
});

it('sends Wyre the total that the sheet showed, with the contacts in its form', async () => {
  const submitted = (bench.answers['/process/partner'] = jest.fn(() => sellers.Wyre.accepted));
  putInSheet();
  await sellers.Wyre.buy();
  const line = (label: string, value: string) => ({ label, amount: { currency: 'USD', value } });
  expect(sheet.request.paymentDetails).toEqual({
    displayItems: [line('ETH Purchase', '100.00'), line('Fee', '5.50')],
    total: line('Wyre (via Lumacor)', '105.50'),
  });
  const contact = {
    givenName: 'Ann',
    familyName: 'Sato',
    addressLines: ['1 Quay', 'Flat 2'],
    locality: 'Port',
    countryCode: 'US',
  };
  const payload = {
    orderRequest: { amount: '105.50', dest: `ethereum:${ME}`, destCurrency: 'ETH', sourceCurrency: 'USD' },
    paymentObject: {
      billingContact: contact,
      shippingContact: { ...contact, emailAddress: 'ann@example.org' },
      token: {
        paymentData: 'secret-token',
        paymentMethod: { network: 'Visa', type: 'debit' },
        transactionIdentifier: 'x1',
      },
    },
  };
  expect(submitted).toHaveBeenCalledWith(expect.objectContaining({ body: { payload } }));
});
