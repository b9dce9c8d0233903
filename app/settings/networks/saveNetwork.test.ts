import { EventTracking } from 'app/analytics/EventTracking';
import { Engine } from 'app/engine/Engine';
import { findByChain } from 'app/engine/networks';
import { onboardNetworkAction } from 'app/store/slices/networkOnboarded';
import { persistor, store } from 'app/store/store';
import { saveNetwork } from './saveNetwork';

const entries = { nickname: '', chainId: '0x539', ticker: '', blockExplorerUrl: '' };
const sheet = () => store.getState().networkOnboarded.networkState;

beforeAll(() => persistor.start());

test('analytics learns the host of a node and nothing else of its address', () => {
  const track = jest.spyOn(EventTracking, 'trackEvent').mockImplementation();
  saveNetwork({ ...entries, rpcUrl: 'http://user:secret@localhost:1/secret?secret' });
  expect(track.mock.calls[0][1]).toMatchObject({ rpc_url: 'localhost:1', chain_id: '1337' });
  expect(JSON.stringify(track.mock.calls)).not.toMatch(/user|secret/);
});

test('a network that is kept with a last slash stays one entry', () => {
  const { PreferencesController } = Engine.context;
  PreferencesController.update({ frequentRpcList: [{ rpcUrl: 'http://localhost:2/' }] });
  saveNetwork({ ...entries, rpcUrl: 'http://localhost:2', ticker: 'hbr' });
  expect(PreferencesController.state.frequentRpcList).toMatchObject([
    { rpcUrl: 'http://localhost:2/', ticker: 'HBR' },
  ]);
});

test('a network with another address is one more, and its chain leads there', () => {
  const { PreferencesController } = Engine.context;
  const old = { rpcUrl: 'http://localhost:4', chainId: '1337' };
  PreferencesController.update({ frequentRpcList: [old] });
  saveNetwork({ ...entries, rpcUrl: 'http://localhost:5' });
  const { frequentRpcList } = PreferencesController.state;
  expect(frequentRpcList).toMatchObject([old, { rpcUrl: 'http://localhost:5' }]);
  expect(findByChain('1337', frequentRpcList)?.rpcUrl).toBe('http://localhost:5');
});

test('a network is explained once', () => {
  saveNetwork({ ...entries, rpcUrl: 'http://localhost:3/' });
  expect(sheet()).toMatchObject({ showNetworkOnboarding: true, nativeToken: 'PRIVATENETWORK' });
  store.dispatch(onboardNetworkAction(sheet().networkUrl));
  saveNetwork({ ...entries, rpcUrl: 'http://localhost:3' });
  expect(sheet().showNetworkOnboarding).toBe(false);
});
