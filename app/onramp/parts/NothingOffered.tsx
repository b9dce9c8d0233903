/*
 * Fills the shared error panel with a sentence that names the selected region and the network of
 * the selected chain. Its one button leaves the choice of another region to the caller, through
 * the callback it was given.
 */
import { strings } from 'app/i18n/strings';
import { networkName } from '../amount/choiceSheets';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { OnRampErrorPanel } from './OnRampErrorPanel';

/** Says that nobody sells anything in the selected region on the current chain. */
export function NothingOffered({ onChangeRegion }: { onChangeRegion: () => void }) {
  const { selectedRegion, selectedChainId } = useFiatOnRampSDK();
  return (
    <OnRampErrorPanel
      description={strings('fiat_on_ramp_aggregator.no_tokens_available', {
        network: networkName(selectedChainId),
        region: selectedRegion?.name,
      })}
      ctaLabel={strings('fiat_on_ramp_aggregator.try_different_region')}
      ctaOnPress={onChangeRegion}
    />
  );
}
