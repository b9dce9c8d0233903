import { View } from 'react-native';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { providerLink } from '../client/providerLinks';
import type { ProviderRecord } from '../client/records';
import { ExternalLink } from '../parts/ExternalLink';
import { ProviderLogo } from './ProviderLogo';

interface ProviderDetailsModalProps {
  isVisible: boolean;
  dismiss: () => void;
  provider: ProviderRecord;
}

/** Who a provider is, and where to read more. */
export function ProviderDetailsModal({ isVisible, dismiss, provider }: ProviderDetailsModalProps) {
  const link = (url: string | undefined, text: string, label = url) =>
    url && label ? (
      <ExternalLink url={url} event={{ location: 'Quotes Screen', text }}>
        {label}
      </ExternalLink>
    ) : null;
  return (
    <InfoSheet
      isVisible={isVisible}
      toggleModal={dismiss}
      title={provider.name}
      body={
        <View testID="provider-details">
          <View style={{ alignItems: 'center', gap: space.s, marginBottom: space.s }}>
            {provider.logos ? <ProviderLogo provider={provider} /> : null}
            {provider.hqAddress ? (
              <ThemedText small grey centered numberOfLines={3}>
                {provider.hqAddress}
              </ThemedText>
            ) : null}
            {provider.description ? (
              <ThemedText numberOfLines={10} style={typography.small}>
                {provider.description}
              </ThemedText>
            ) : null}
          </View>
          {link(providerLink(provider, 'HOMEPAGE'), 'Provider Homepage')}
          {link(
            providerLink(provider, 'PRIVACY_POLICY'),
            'Provider Privacy Policy',
            strings('app_information.privacy_policy'),
          )}
          {link(
            providerLink(provider, 'SUPPORT'),
            'Provider Support',
            `${provider.name} ${strings('fiat_on_ramp_aggregator.order_details.support')}`,
          )}
        </View>
      }
    />
  );
}
