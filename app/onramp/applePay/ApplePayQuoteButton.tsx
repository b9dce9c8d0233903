import { useNavigation } from '@react-navigation/native';
import { useBusy } from 'app/components/hooks/useBusy';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { QuoteRecord } from '../client/records';
import { ApplePayLogoButton } from './ApplePayLogoButton';
import { buyQuoteWithApplePay } from './buyQuoteWithApplePay';

export function ApplePayQuoteButton({ quote, label }: { quote: QuoteRecord; label: string }) {
  const navigation = useNavigation<ScreenNavigation>();
  const [isBusy, run] = useBusy();
  return (
    <ApplePayLogoButton
      label={label}
      disabled={isBusy}
      onPress={() => void run(() => buyQuoteWithApplePay(navigation, quote))}
    />
  );
}
