import { Text, View } from 'react-native';
import { publicKeyToAddress } from 'viem/accounts';
export const AppRoot = () => (
  <View>
    <Text>Lumacor {typeof publicKeyToAddress}</Text>
  </View>
);
