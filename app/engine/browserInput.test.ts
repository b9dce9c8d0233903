import { settings } from 'app/buildSettings';
import { browserHeading } from 'app/components/UI/headers/flowNavbarOptions';
import { AppDefaults } from './AppDefaults';
import { getHost, getUrlObj, isGatewayUrl, resolveBrowserInput } from './browserInput';

jest.mock('app/dapp/DeeplinkRouter', () => ({ DeeplinkRouter: { parse: jest.fn() } }), { virtual: true });

const google = (text: string) => `${settings.googleUrl}/search?q=${text}`;

test.each([
  ['bread shop', google('bread%20shop')],
  ['bread', google('bread')],
  ['a.b', google('a.b')],
  ['1+1=2 & more', google('1%2B1%3D2%20%26%20more')],
  ['幹細胞', google('%E5%B9%B9%E7%B4%B0%E8%83%9E')],
  ['javascript:alert(1)', google('javascript%3Aalert(1)')],
  ['bread.example', 'https://bread.example'],
  ['bread.example/a?b=c', 'https://bread.example/a?b=c'],
  ['http://bread.example', 'http://bread.example'],
  ['HTTPS://bread.example', 'HTTPS://bread.example'],
  ['//bread.example', 'https://bread.example'],
  ['localhost:8081', 'https://localhost:8081'],
  ['http://localhost:8081/x', 'http://localhost:8081/x'],
])('typing %s opens %s', (input, address) => {
  expect(resolveBrowserInput(input)).toBe(address);
});

test('the other search engine', () => {
  expect(resolveBrowserInput('bread', 'DuckDuckGo')).toBe(`${settings.duckDuckGoUrl}/?q=bread`);
});

test.each([
  ['bread.example/a/b', 'bread.example'],
  ['https://bread.example:8080/a', 'bread.example'],
  ['https://good.example@evil.example/', 'evil.example'],
  ['https://evil.example\\@good.example/', 'evil.example'],
  ['not an address', ''],
])('the host of %s is %s', (url, host) => {
  expect(getHost(url)).toBe(host);
});

const gateway = AppDefaults.IPFS_DEFAULT_GATEWAY_URL;

test('only configured gateways stand under the name of a site', () => {
  const shown = (url: string, userGateway?: string) =>
    browserHeading({ url, currentEnsName: 'WWW.alice.eth' }, userGateway).hostname;
  // The home page and the gateways of the local world share one host name, which hides the heading.
  const own = 'https://gateway.example/ipfs/';
  expect(isGatewayUrl(getUrlObj(`${gateway}Qm1/index.html`))).toBe(true);
  expect(isGatewayUrl(getUrlObj('https://evil.example/ipfs/Qm1'))).toBe(false);
  expect(shown(`${own}Qm1`, own)).toBe('alice.eth');
  expect(shown(`${own}Qm1?${AppDefaults.IPFS_OVERRIDE_PARAM}=false`, own)).toBe('gateway.example');
  expect(shown('https://www.Evil.example/ipfs/Qm1', own)).toBe('evil.example');
  expect(shown('https://gateway.example/ipfsx/Qm1', own)).toBe('gateway.example');
});
