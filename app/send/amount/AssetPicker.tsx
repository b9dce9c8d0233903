import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { UNKNOWN_FIGURE } from 'app/accounts/holdingOf';
import { longList } from 'app/components/UI/layout/longList';
import { CollectibleMedia } from 'app/components/UI/pictures/CollectibleMedia';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { AssetLogo } from 'app/components/UI/TokenLogos/AssetLogo';
import { renderShortText } from 'app/engine/general';
import { fromTokenMinimalUnit } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import type { AssetRecord } from 'app/store/slices/transaction';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { toDecimal } from 'kit/units/Decimal';
import { toBigInt } from 'kit/units/toBigInt';
import { decimalsOf } from '../transfer/decimalsOf';
import { symbolOf } from '../transfer/renderAmount';
import { usePrices } from '../usePrices';
import { renderWorth } from './amountEntry';
import { sendableCollectiblesSelector } from './sendableCollectiblesSelector';

interface AssetPickerProps {
  isVisible: boolean;
  coin: AssetRecord;
  coinBalance?: bigint;
  onPick: (asset: AssetRecord) => void;
  onClose: () => void;
}

/** The sheet with all that the account can send. */
export function AssetPicker({ isVisible, onClose, ...list }: AssetPickerProps) {
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      title={strings('transaction.asset')}
      testID="asset-picker"
    >
      <Assets {...list} />
    </BottomSheet>
  );
}

function Assets({ coin, coinBalance, onPick }: Omit<AssetPickerProps, 'isVisible' | 'onClose'>) {
  const { colors } = useTheme();
  const tokens = useSelector(({ engine }: RootState) => engine.backgroundState.TokensController.tokens);
  const balances = useSelector(
    ({ engine }: RootState) => engine.backgroundState.TokenBalancesController.contractBalances,
  );
  const collectibles = useSelector(sendableCollectiblesSelector);
  const priceOf = usePrices();
  const strong = { color: colors.text.default };
  const weak = { color: colors.text.alternative };

  const holding = (asset: AssetRecord) => {
    const held = asset.isETH ? coinBalance : balances[asset.address!];
    const units = toBigInt(held);
    const price = held !== undefined && priceOf(asset);
    return (
      <>
        <AssetLogo asset={asset} size={36} />
        <Text numberOfLines={1} style={[typography.bodyBold, styles.fill, strong]}>
          {symbolOf(asset)}
        </Text>
        <View style={styles.figures}>
          <Text numberOfLines={1} style={[typography.body, strong]}>
            {held === undefined
              ? UNKNOWN_FIGURE
              : toDecimal(fromTokenMinimalUnit(units, decimalsOf(asset))).toFixed(3)}
          </Text>
          {price ? <Text style={[typography.caption, weak]}>{renderWorth(units, asset, price)}</Text> : null}
        </View>
      </>
    );
  };
  const piece = (asset: AssetRecord) => (
    <>
      <CollectibleMedia tiny collectible={asset} style={styles.media} />
      <Text numberOfLines={1} style={[typography.bodyBold, styles.fill, strong]}>
        {asset.name}
      </Text>
      <Text style={[typography.small, weak]}>{`#${renderShortText(String(asset.tokenId))}`}</Text>
    </>
  );

  return (
    <FlatList<AssetRecord>
      style={styles.list}
      data={[coin, ...tokens, ...collectibles]}
      {...longList}
      keyExtractor={({ address, tokenId }) => `${address} ${tokenId}`}
      renderItem={({ item }) => (
        <Pressable
          accessibilityRole="button"
          onPress={() => onPick(item)}
          android_ripple={{ color: colors.border.muted }}
          style={({ pressed }) => [styles.row, pressed && { backgroundColor: colors.background.alternative }]}
        >
          {item.tokenId ? piece(item) : holding(item)}
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: 450 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.xl,
  },
  fill: { flex: 1 },
  figures: { alignItems: 'flex-end', maxWidth: '55%' },
  media: { width: 36, height: 36, borderRadius: radius.s },
});
