/*
 * Checks which address each picture component hands to the image view, and what stands in when
 * there is no picture or it fails. The cases render real components around a fixed store and then
 * read the props of the `Image` that comes out. Failure is simulated by calling that image's
 * `onError` by hand, so nothing here waits for a download.
 */
import { render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { act, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { AppDefaults } from 'app/engine/AppDefaults';
import { NativeAssetLogo } from '../TokenLogos/NativeAssetLogo';
import { TokenImage } from '../TokenLogos/TokenImage';
import { TokenLogo } from '../TokenLogos/TokenLogo';
import { TokenSymbolIcon } from '../TokenLogos/TokenSymbolIcon';
import { CollectibleMedia } from './CollectibleMedia';

/**
 * The token list is keyed in lower case, while a case below asks for `0xAB`, so the lookup must
 * not depend on case.
 */
const backgroundState = {
  PreferencesController: { ipfsGateway: 'https://chosen.test/ipfs/' },
  NetworkController: { provider: { chainId: '137', ticker: 'matic' } },
  TokenListController: { tokenList: { '0xab': { iconUrl: 'https://list.test/ab.png' } } },
};
/**
 * The reducer returns the same state for every action, so no test can change what another one
 * sees.
 */
const store = createStore(() => ({ engine: { backgroundState } }));
const draw = (view: ReactNode) => render(<Provider store={store}>{view}</Provider>);
/**
 * Gives `undefined` when no image was drawn, which is what the cases without an address expect.
 */
const picture = () => screen.UNSAFE_queryByType(Image)?.props;

const sunrise = { address: '0xab', name: 'Sunrise', tokenId: '12', image: 'https://a.test/big.png' };
const preview = { ...sunrise, imagePreview: 'https://a.test/small.png' };

// A row pairs a view with the address it should load. An empty preview falls back to the full
// image, a collectible without an address loads nothing, and a film without `renderAnimation`
// leaves the still image in place.
test.each([
  [<TokenImage asset={{ address: '0xAB' }} />, 'https://list.test/ab.png'],
  [<TokenImage asset={{ address: '0xCd' }} />, `${AppDefaults.TOKENS_IMAGES_URL}0xCd.png`],
  [<TokenLogo logo="ipfs://Qm1/logo.svg" />, 'https://chosen.test/ipfs/Qm1/logo.svg'],
  [<TokenLogo logo="no address" />, undefined],
  [<TokenSymbolIcon symbol="BNB" icon="https://a.test/fake.png" />, undefined],
  [<CollectibleMedia small collectible={preview} />, preview.imagePreview],
  [<CollectibleMedia big collectible={preview} />, sunrise.image],
  [<CollectibleMedia small collectible={{ ...sunrise, imagePreview: '' }} />, sunrise.image],
  [<CollectibleMedia small collectible={{ ...sunrise, address: undefined }} />, undefined],
  [<CollectibleMedia big collectible={{ ...sunrise, animation: 'https://a.test/a.mp4' }} />, sunrise.image],
])('picture %# comes from the right place', (view, address) => {
  draw(view);
  expect(picture()?.source.uri).toBe(address);
});

// The words must be absent before the failure, or finding them afterwards would prove nothing. An
// empty name gives the letter C.
test.each([
  [<TokenSymbolIcon symbol="dai" icon="https://a.test/dai.png" />, 'D'],
  [<CollectibleMedia small collectible={sunrise} />, 'Sunrise #12'],
  [<CollectibleMedia tiny collectible={{ ...sunrise, name: '' }} />, 'C'],
])('words stand in for picture %# once it has failed', (view, words) => {
  draw(view);
  expect(screen.queryByText(words)).toBeNull();
  // `act` applies the state change before the next line looks for the words.
  act(() => void picture()!.onError());
  expect(screen.getByText(words)).toBeTruthy();
});

// The letter comes from the store's ticker, `matic`, shown in upper case.
test('a coin without a picture shows its letter', () => {
  draw(<NativeAssetLogo />);
  expect(screen.getByText('M')).toBeTruthy();
});

test('a film plays where that is allowed', () => {
  draw(
    <CollectibleMedia
      cover
      renderAnimation
      collectible={{ ...sunrise, animation: 'https://a.test/a.mp4' }}
    />,
  );
  expect(screen.getByTestId('video')).toBeTruthy();
});
