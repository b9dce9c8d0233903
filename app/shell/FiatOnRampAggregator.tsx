import { FiatOnRampSDKProvider } from 'app/onramp/flow/FiatOnRampSDKProvider';
import { navigatorComponent } from './navigation/Navigator';

const Stack = navigatorComponent('FiatOnRampAggregator');

/** The screens that compare offers to buy with fiat money, inside what they share. */
export const FiatOnRampAggregator = () => (
  <FiatOnRampSDKProvider>
    <Stack />
  </FiatOnRampSDKProvider>
);
