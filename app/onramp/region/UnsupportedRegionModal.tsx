import { useState } from 'react';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { LinkUrls } from 'app/navigation/links';
import { typography } from 'app/theme/scale';
import type { RegionRecord } from '../client/records';
import { ExternalLink } from '../parts/ExternalLink';

export const regionLabel = ({ emoji, name }: RegionRecord) => (emoji ? `${emoji}   ${name}` : name);

/** Says that nothing can be bought in a region. Shown while there is one. */
export function UnsupportedRegionModal({ region, dismiss }: { region?: RegionRecord; dismiss: () => void }) {
  // The name stays while the notice fades out.
  const [named, setNamed] = useState(region);
  if (region && region !== named) setNamed(region);
  return (
    <InfoSheet
      isVisible={!!region}
      toggleModal={dismiss}
      title={strings('fiat_on_ramp_aggregator.region.unsupported')}
      body={
        <>
          <ThemedText big>{named && regionLabel(named)}</ThemedText>
          <ThemedText grey style={typography.small}>
            {strings('fiat_on_ramp_aggregator.region.unsupported_description')}
          </ThemedText>
          <ExternalLink url={LinkUrls.UNSUPPORTED_REGION_URL}>
            {strings('fiat_on_ramp_aggregator.region.unsupported_link')}
          </ExternalLink>
        </>
      }
    />
  );
}
