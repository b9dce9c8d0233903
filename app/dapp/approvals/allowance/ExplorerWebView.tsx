import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { BackTitleHeader } from 'app/components/UI/sheets/BackTitleHeader';
import { PageLoadProgressBar } from 'app/components/UI/status/PageLoadProgressBar';
import { isWebAddress } from 'app/engine/browserInput';
import type { BlockExplorer } from 'app/transactions/blockExplorerSelector';
import { WebPage } from 'platform/webView';

interface Props {
  explorer: BlockExplorer;
  contractAddress: string;
  onClose: () => void;
}

/** A contract's page on the block explorer. It stays inside the sheet, since leaving that would reject the request. */
export function ExplorerWebView({ explorer, contractAddress, onClose }: Props) {
  const { height } = useWindowDimensions();
  const [progress, setProgress] = useState(0);
  return (
    <View testID="contract-explorer" style={{ height, flexShrink: 1 }}>
      <BackTitleHeader title={explorer.host} action={onClose} />
      <View style={{ flex: 1 }}>
        <WebPage
          source={{ uri: `${explorer.url}/address/${contractAddress}` }}
          onShouldStart={({ url }) => isWebAddress(url)}
          onLoadProgress={setProgress}
          style={{ flex: 1 }}
        />
        <PageLoadProgressBar progress={progress} />
      </View>
    </View>
  );
}
