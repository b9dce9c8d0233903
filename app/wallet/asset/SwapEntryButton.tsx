/*
 * Starts a swap on press, or opens a sheet that tells why there can be none. One obstacle, worked
 * out from three flags at each render, picks the look, the press handler and the sheet's texts
 * together. With an obstacle the button is faded but not disabled, since the press is what opens
 * the explanation.
 */
import { useModalVisibility } from 'app/components/hooks/useModalVisibility';
import { CircleActionButton } from 'app/components/UI/buttons/CircleActionButton';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';

interface SwapEntryButtonProps {
  isFeatureLive: boolean;
  isNetworkAllowed: boolean;
  isAssetAllowed: boolean;
  onPress: () => void;
}

/**
 * The first failing check wins. Its result is also part of translation keys: 'feature_off' leads
 * to swaps.feature_off_title and swaps.feature_off_body.
 */
function obstacleOf({ isNetworkAllowed, isAssetAllowed, isFeatureLive }: SwapEntryButtonProps) {
  if (!isNetworkAllowed) return 'wrong_network';
  if (!isAssetAllowed) return 'unallowed_asset';
  return isFeatureLive ? undefined : 'feature_off';
}

/** Leads to swapping, or says why that is not possible here. */
export function SwapEntryButton(props: SwapEntryButtonProps) {
  const [isExplaining, , explain, hide] = useModalVisibility();
  const obstacle = obstacleOf(props);
  return (
    <>
      <CircleActionButton
        icon="swap"
        label={strings('asset_overview.swap')}
        faded={!!obstacle}
        onPress={obstacle ? explain : props.onPress}
      />
      {obstacle ? (
        <InfoSheet
          isVisible={isExplaining}
          toggleModal={hide}
          title={strings(`swaps.${obstacle}_title`)}
          body={<ThemedText>{strings(`swaps.${obstacle}_body`)}</ThemedText>}
        />
      ) : null}
    </>
  );
}
