import { Pressable, StyleSheet, View } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Spinner } from 'app/components/UI/status/Spinner';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { CURRENT_NODE_URL_KEY } from 'app/service/ChainConfig';
import { getNodeUrl } from 'app/service/nodeUrl';
import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { failureToast } from 'app/service/texts/notices';
import { useMarketColors } from 'app/theme/marketColors';
import { space, touchTarget } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { keyValueStore } from 'platform/storage';
import { tileLook } from '../tiles/tileLook';
import { measureNodes } from './measureNodes';

async function loadNodes() {
  const nodes = await ServiceApi.getNodes();
  if (Array.isArray(nodes) && nodes.length) return measureNodes(nodes);
  failureToast(strings('lang0801.nodes_failed'));
  return undefined;
}

/** Lets the user choose the node through which the marketplace reaches its chain. The wallet keeps its own. */
export function NodeChoice() {
  const { accent } = useMarketColors();
  const { success, warning } = useTheme().colors;
  const nodes = useRemote(['nodes'], loadNodes);
  const inUse = useRemote(['nodeInUse'], getNodeUrl);
  const [isRetesting, run] = useBusy();
  const choose = (url: string) =>
    keyValueStore.setItem(CURRENT_NODE_URL_KEY, url).then(inUse.refresh).catch(AppLogger.error);

  return (
    <MarketPage testID="node-choice" title={strings('lang0801.node_settings')}>
      <Pressable role="button" onPress={() => void run(nodes.refresh)} style={[tileLook.row, styles.retest]}>
        <ShopText ink="quiet" style={tileLook.rest}>
          {strings('lang0801.node_recommand')}
        </ShopText>
        {nodes.isLoading || isRetesting ? (
          <Spinner color={accent} />
        ) : (
          <Icon name="rotate-cw" size={20} color={accent} />
        )}
      </Pressable>
      {nodes.data?.map(({ name, url, ms }, index) => {
        const isChosen = url === inUse.data;
        return (
          <Pressable key={index} role="radio" aria-checked={isChosen} onPress={() => void choose(url)}>
            <Card style={tileLook.row}>
              <View style={tileLook.rest}>
                <View style={styles.name}>
                  <ShopText kind="bodyBold" numberOfLines={1} style={{ flexShrink: 1 }}>
                    {name}
                  </ShopText>
                  {isChosen ? <Icon name="check" size={18} color={accent} /> : null}
                </View>
                <ShopText kind="caption" ink="quiet" numberOfLines={1}>
                  {url}
                </ShopText>
              </View>
              <ShopText kind="caption" ink="quiet">{`${ms} ms`}</ShopText>
              <View style={[styles.dot, { backgroundColor: (isChosen ? success : warning).default }]} />
            </Card>
          </Pressable>
        );
      })}
    </MarketPage>
  );
}

const styles = StyleSheet.create({
  retest: { minHeight: touchTarget, marginVertical: -space.s },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
