import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { fuzzySearch } from 'app/components/UI/sheets/fuzzySearch';
import { SearchSheet } from 'app/components/UI/sheets/SearchSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import type { RegionRecord } from '../client/records';
import { useOnRampAnalytics } from '../flow/onRampAnalytics';
import { Flag } from '../parts/Flag';
import { UnsupportedRegionModal } from './UnsupportedRegionModal';

interface RegionSelectorModalProps {
  isVisible: boolean;
  dismiss: () => void;
  title: string;
  description: string;
  data?: RegionRecord[];
  /** Called only for a region that is served. */
  onRegionPress: (region: RegionRecord) => void;
  /** The screen, for analytics. */
  location?: string;
}

const find = fuzzySearch({ keys: ['label'], threshold: 0.2, limit: 20 });

/** Picks a country, and then a state where the country has them. */
export function RegionSelectorModal(props: RegionSelectorModalProps) {
  const { isVisible, dismiss, title, description, data, onRegionPress, location } = props;
  const track = useOnRampAnalytics();
  const [country, setCountry] = useState<RegionRecord>();
  const [unsupported, setUnsupported] = useState<RegionRecord>();
  const showCountries = () => setCountry(undefined);

  const items = useMemo(
    () =>
      ((country ? country.states : data) ?? []).map((region: RegionRecord) => ({
        region,
        key: region.id,
        label: region.name,
        picture: <Flag emoji={region.emoji} />,
        right: region.states?.length ? <Icon name="chevron-right" size={20} /> : null,
      })),
    [country, data],
  );

  function press(region: RegionRecord) {
    if (region.states?.length) return setCountry(region);
    if (region.unsupported) setUnsupported(region);
    else onRegionPress(region);
    track('ONRAMP_REGION_SELECTED', {
      // True for a region that is not served, in spite of its name: analytics has always received it so.
      is_supported: region.unsupported || undefined,
      country_onramp_id: (country ?? region).id,
      state_onramp_id: country && region.id,
      location,
    });
  }

  return (
    <>
      <SearchSheet
        testID="region-sheet"
        isVisible={isVisible}
        onClose={dismiss}
        onBack={country && showCountries}
        onHidden={showCountries}
        title={title}
        description={country ? undefined : description}
        header={
          country && (
            <View style={styles.country}>
              <IconButton name="chevron-left" label={strings('navigation.back')} onPress={showCountries} />
              <ThemedText big bold>
                {country.name}
              </ThemedText>
            </View>
          )
        }
        page={country?.id}
        items={items}
        find={find}
        placeholder={strings(
          country
            ? 'fiat_on_ramp_aggregator.region.search_by_state'
            : 'fiat_on_ramp_aggregator.region.search_by_country',
        )}
        emptyText={strings('fiat_on_ramp_aggregator.region.no_region_results')}
        onSelect={({ region }) => press(region)}
      />
      <UnsupportedRegionModal region={unsupported} dismiss={() => setUnsupported(undefined)} />
    </>
  );
}

const styles = StyleSheet.create({
  country: { flexDirection: 'row', alignItems: 'center', marginHorizontal: space.m, marginBottom: space.xs },
});
