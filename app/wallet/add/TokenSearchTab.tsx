import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useBusy } from 'app/components/hooks/useBusy';
import { Icon } from 'app/components/UI/pictures/Icon';
import { AlertBanner } from 'app/components/UI/status/AlertBanner';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { MAINNET } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import type { Navigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { useTheme } from 'app/theme/theme';
import { animateNextLayout } from 'platform/animation';
import { importToken } from './importAsset';
import { ImportFrame } from './ImportFrame';
import { SettingsLink } from './SettingsLink';
import { TokenSearchField, type TokenSearch } from './TokenSearchField';
import { TokenSearchResults } from './TokenSearchResults';

const MOST_RESULTS = 6;

const couldDetectTokens = ({ engine: { backgroundState: state } }: RootState) =>
  state.PreferencesController.useStaticTokenList && state.NetworkController.provider.type === MAINNET;

/** Imports a token of the chain's list, found by its name, symbol or address. */
export function TokenSearchTab({ navigation, onDone }: { navigation: Navigation; onDone: () => void }) {
  const { colors } = useTheme();
  const offersDetection = useSelector(couldDetectTokens);
  const [{ searchQuery, results }, setSearch] = useState<TokenSearch>({ searchQuery: '', results: [] });
  const [chosen, setChosen] = useState<string>();
  const [isTyping, setTyping] = useState(false);
  const [busy, run] = useBusy();
  const searchResults = results.slice(0, MOST_RESULTS);
  // A token that is no longer in the results cannot stay selected.
  const selectedAsset = searchResults.find(({ address }) => address === chosen);

  const focus = (has: boolean) => () => {
    animateNextLayout();
    setTyping(has);
  };
  const submit = () =>
    run(async () => {
      const { address, symbol, iconUrl } = selectedAsset!;
      if (await importToken({ address, symbol, image: iconUrl }, 'Add token dropdown')) onDone();
    });

  return (
    <ImportFrame kind="token" disabled={!selectedAsset} busy={busy} onImport={submit} onCancel={onDone}>
      {/* Hidden while there are results, since reappearing above them would shift them under the user's finger. */}
      {offersDetection && !isTyping && !results.length ? (
        <AlertBanner renderIcon={() => <Icon name="alert-circle" size={18} color={colors.primary.default} />}>
          {textStyle => (
            <ThemedText style={textStyle}>
              {strings('add_asset.token_detection_feature')}
              <SettingsLink
                navigation={navigation}
                page={{ screen: 'ExperimentalSettings', params: { isFullScreenModal: true } }}
                text={strings('add_asset.token_detection_link')}
              />
            </ThemedText>
          )}
        </AlertBanner>
      ) : null}
      <TokenSearchField onSearch={setSearch} onFocus={focus(true)} onBlur={focus(false)} />
      <TokenSearchResults
        searchQuery={searchQuery}
        searchResults={searchResults}
        selectedAsset={selectedAsset}
        handleSelectAsset={({ address }) => setChosen(address)}
      />
    </ImportFrame>
  );
}
