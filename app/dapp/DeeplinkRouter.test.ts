import { AppDefaults } from 'app/engine/AppDefaults';
import { Engine } from 'app/engine/Engine';
import { setLocale, strings } from 'app/i18n/strings';
import { knowMissingScreens } from 'app/navigation/openOrSayLater';
import { persistor } from 'app/store/store';
import { shownAlerts } from 'platform/testing/alerts';
import { DeeplinkRouter } from './DeeplinkRouter';

jest.mock('app/navigation/afterInteractions', () => ({
  afterInteractions: (work: () => void) => work(),
}));

knowMissingScreens({ canOpen: route => route === 'SendFlowView', sayLater() {} });

const ADDRESS = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const OWN = `https://${AppDefaults.VX_UNIVERSAL_LINK_HOST}`;
const navigate = jest.fn();
const dispatch = jest.fn();
let setRpcTarget: jest.SpyInstance;

beforeAll(() => Promise.all([persistor.start(), setLocale('en')]));
beforeEach(() => {
  jest.clearAllMocks();
  setRpcTarget = jest.spyOn(Engine.context.NetworkController, 'setRpcTarget').mockReturnValue();
  jest
    .spyOn(Engine.context.CurrencyRateController, 'setNativeCurrency')
    .mockResolvedValue(undefined as never);
  const frequentRpcList = [
    { rpcUrl: 'https://node.example/', chainId: '56', ticker: 'BNB', nickname: 'Own' },
  ];
  DeeplinkRouter.init({ navigation: { navigate }, frequentRpcList, dispatch });
});

test.each([
  ['https://example.org/a?b=1', true, 'https://example.org/a?b=1'],
  ['dapp://example.org/a', true, 'https://example.org/a'],
  [`${OWN}/dapp/https://example.org/a`, true, 'https://example.org/a'],
  [`${OWN}/constructor/a`, true, 'https://constructor/a'],
  [`${OWN}/dapp`, undefined, undefined],
  [`${OWN}/`, undefined, undefined],
  ['mailto:someone@example.org', false, undefined],
  ['javascript:alert(1)', false, undefined],
  ['no link at all', false, undefined],
])('%s gives %s and shows the page %s', (link, result, page) => {
  const options = { browserCallBack: jest.fn(), onHandled: jest.fn() };
  expect(DeeplinkRouter.parse(link, options)).toBe(result);
  expect(options.browserCallBack.mock.calls[0]?.[0]).toBe(page);
  expect(options.onHandled).toHaveBeenCalledTimes(result === false ? 0 : 1);
});

test('a payment link goes to its network, says so, and opens the sending', () => {
  DeeplinkRouter.parse(`${OWN}/send/${ADDRESS}@56`);
  expect(setRpcTarget).toHaveBeenCalledWith('https://node.example/', '56', 'BNB', 'Own');
  expect(dispatch.mock.calls[0][0].data.msg).toBe('Network changed to Own');
  expect(navigate).toHaveBeenCalledWith('SendFlowView', {
    screen: 'SendTo',
    params: { txMeta: expect.objectContaining({ target_address: ADDRESS }) },
  });
});

test.each([
  [`ethereum:${ADDRESS}@56/transfer?address=${ADDRESS}&uint256=1`, 'deeplink.not_supported'],
  [`ethereum:${ADDRESS}@56/approve?address=${ADDRESS}&uint256=1`, 'deeplink.not_supported'],
  [`ethereum:${ADDRESS}@56/approve?address=${ADDRESS}&uint256=1.5`, 'deeplink.invalid'],
  [`ethereum:${ADDRESS}@999`, 'send.network_not_found_title'],
  ['ethereum:', 'deeplink.invalid'],
  ['wc:topic@1?key=1', 'deeplink.not_supported'],
  ['https://example.org', 'deeplink.not_supported'],
])('%s changes nothing, and says %s', (link, text) => {
  DeeplinkRouter.parse(link);
  expect(shownAlerts().map(({ title }) => title)).toEqual([strings(text)]);
  expect(setRpcTarget).not.toHaveBeenCalled();
  expect(navigate).not.toHaveBeenCalled();
});
