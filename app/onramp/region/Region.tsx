import { useEffect, useState } from 'react';
import { useModalVisibility } from 'app/components/hooks/useModalVisibility';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RegionRecord } from '../client/records';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { FlowStateView } from '../flow/FlowStateView';
import { useFlowHeader } from '../flow/useFlowHeader';
import { useSDKMethod } from '../flow/useSDKMethod';
import { OnRampScreenFrame } from '../parts/OnRampScreenFrame';
import { PlaceholderBar } from '../parts/placeholders';
import { Row } from '../parts/Row';
import { SelectableBox } from '../parts/SelectableBox';
import { RegionSelectorModal } from './RegionSelectorModal';
import { regionLabel, UnsupportedRegionModal } from './UnsupportedRegionModal';

const location = 'Region Screen';

/** The first step: where the buyer's card is registered. */
export function Region({ navigation }: ScreenProps) {
  const { selectedRegion, setSelectedRegion, setSelectedFiatCurrencyId } = useFiatOnRampSDK();
  const [{ data: countries, error, isFetching }, retry] = useSDKMethod('getCountries');
  const [isChoosing, , choose, stopChoosing] = useModalVisibility();
  const [unsupported, setUnsupported] = useState<RegionRecord>();
  useFlowHeader(
    navigation,
    { title: strings('fiat_on_ramp_aggregator.region.buy_crypto_tokens'), showBack: false },
    { location },
  );

  const selected = countries
    ?.flatMap(country => [country, ...(country.states ?? [])])
    .find(({ id }) => id === selectedRegion?.id);

  // The region of an earlier visit may not be served any more.
  useEffect(() => {
    if (!selected?.unsupported) return;
    setUnsupported(selected);
    setSelectedRegion(null);
  }, [selected, setSelectedRegion]);

  return (
    <FlowStateView error={error} onRetry={retry} placeholder={isFetching && <RegionPlaceholder />}>
      <OnRampScreenFrame.Body>
        <OnRampScreenFrame.Header
          title={strings('fiat_on_ramp_aggregator.region.your_region')}
          description={strings('fiat_on_ramp_aggregator.region.description')}
        />
        <SelectableBox testID="onramp-region" onPress={choose}>
          <Row>
            <ThemedText big style={{ flex: 1 }}>
              {selected ? regionLabel(selected) : strings('fiat_on_ramp_aggregator.region.select_region')}
            </ThemedText>
            <Icon name="caret-down" size={20} />
          </Row>
        </SelectableBox>
      </OnRampScreenFrame.Body>
      <OnRampScreenFrame.Footer>
        <ThemedButton
          type="confirm"
          testID="onramp-region-continue"
          disabled={!selected}
          onPress={() => navigation.navigate('PaymentMethod')}
        >
          {strings('fiat_on_ramp_aggregator.continue')}
        </ThemedButton>
      </OnRampScreenFrame.Footer>
      <RegionSelectorModal
        isVisible={isChoosing}
        dismiss={stopChoosing}
        title={strings('fiat_on_ramp_aggregator.region.select_region_title')}
        description={strings('fiat_on_ramp_aggregator.region.select_country_registered')}
        data={countries}
        location={location}
        onRegionPress={region => {
          setSelectedRegion(region);
          setSelectedFiatCurrencyId(null);
          stopChoosing();
        }}
      />
      <UnsupportedRegionModal region={unsupported} dismiss={() => setUnsupported(undefined)} />
    </FlowStateView>
  );
}

const RegionPlaceholder = () => (
  <>
    <PlaceholderBar center width="30%" height={22} />
    <PlaceholderBar />
    <PlaceholderBar center width="75%" />
    <SelectableBox>
      <PlaceholderBar width="50%" />
    </SelectableBox>
  </>
);
