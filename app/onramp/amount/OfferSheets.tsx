import { strings } from 'app/i18n/strings';
import { useFiatOnRampSDK } from '../flow/FiatOnRampSDKProvider';
import { RegionSelectorModal } from '../region/RegionSelectorModal';
import { FiatSelectModal, PaymentMethodModal, TokenSelectModal } from './choiceSheets';
import type { useOffer } from './useOffer';

interface OfferSheetsProps {
  offer: ReturnType<typeof useOffer>;
  open?: 'token' | 'currency' | 'method' | 'region';
  close: () => void;
  /** Another currency, method or region was chosen. With it the limits change, and with them what an amount means. */
  onNewTerms: () => void;
  /** The screen, for analytics. */
  location: string;
}

/** The sheets in which the user chooses among what is offered. */
export function OfferSheets({ offer, open, close, onNewTerms, location }: OfferSheetsProps) {
  const { selectedChainId, ...context } = useFiatOnRampSDK();
  const startOver = () => {
    onNewTerms();
    close();
  };
  return (
    <>
      <TokenSelectModal
        isVisible={open === 'token'}
        dismiss={close}
        chainId={selectedChainId}
        tokens={offer.tokens}
        onItemPress={chosen => {
          context.setSelectedAsset(chosen);
          close();
        }}
      />
      <FiatSelectModal
        isVisible={open === 'currency'}
        dismiss={close}
        currencies={offer.fiats}
        onItemPress={id => {
          context.setSelectedFiatCurrencyId(id);
          startOver();
        }}
      />
      <PaymentMethodModal
        isVisible={open === 'method'}
        dismiss={close}
        paymentMethods={offer.methods}
        selectedPaymentMethodId={offer.method?.id}
        location={location}
        onSelect={id => {
          context.setSelectedPaymentMethodId(id);
          startOver();
        }}
      />
      <RegionSelectorModal
        isVisible={open === 'region'}
        dismiss={close}
        title={strings('fiat_on_ramp_aggregator.region.title')}
        description={strings('fiat_on_ramp_aggregator.region.description')}
        data={offer.countries}
        location={offer.isEmpty ? undefined : location}
        onRegionPress={region => {
          // A currency that came with the old region goes with it; one that the user chose stays.
          if (offer.isDefaultFiat) context.setSelectedFiatCurrencyId(null);
          context.setSelectedRegion(region);
          startOver();
        }}
      />
    </>
  );
}
