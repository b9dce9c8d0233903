import { FiatOnRampSDKProvider } from 'app/onramp/flow/FiatOnRampSDKProvider';
import { navigatorComponent } from './navigation/Navigator';

const Stack = navigatorComponent('FiatOnRampAggregator');

/** The screens that compare offers for buying crypto, wrapped in their shared context provider. */
export const FiatOnRampAggregator = () => (
  <FiatOnRampSDKProvider>
    <Stack />
  </FiatOnRampSDKProvider>
);
