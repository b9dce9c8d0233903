/*
 * Shows the answer of `readReceiveAddress` as a QR code and as shortened text that can be copied
 * in full. The answer comes later than the first render, so the value is empty and the copy button
 * disabled until it is there.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { QrCode } from 'app/components/UI/pictures/QrCode';
import { AppLogger } from 'app/engine/AppLogger';
import { renderShortText } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { CoinPicture } from 'app/images/CoinPicture';
import { infoToast } from 'app/service/texts/notices';
import { space } from 'app/theme/scale';
import { readReceiveAddress } from './readReceiveAddress';

/** Where the signed-in user is paid on BNB Smart Chain. */
export function ReceiveCard() {
  const selectedAddress = useSelectedAddress() ?? '';
  // An answer is kept together with the address it was asked for. After a switch from A to B, the
  // answer for A may still be in the state, but `of` no longer matches and the value becomes
  // empty, so A is not shown as B's address.
  const [read, setRead] = useState<{ of: string; value: string }>();
  const value = read?.of === selectedAddress ? read.value : '';
  useEffect(() => {
    // `readReceiveAddress` catches its own failures and returns a text for them, so no rejection
    // has to be handled here.
    void readReceiveAddress(selectedAddress).then(found => setRead({ of: selectedAddress, value: found }));
  }, [selectedAddress]);

  // The toast waits until the clipboard has taken the full value, not the shortened one. A failed
  // write goes to the log and shows no toast.
  const copy = () =>
    ClipboardHelper.setString(value).then(() => infoToast(strings('borvik.Copy')), AppLogger.error);

  return (
    <MarketPage testID="receive-card" title="">
      <Card style={styles.code}>
        <View style={styles.row}>
          <CoinPicture name="BNB" size={28} />
          <ShopText role="heading" kind="heading">
            BSC Main Network
          </ShopText>
        </View>
        <QrCode testID="receive-card-qr-code" value={value} />
        <ShopText kind="caption" ink="price" centered>
          {strings('borvik.atten5')}
        </ShopText>
      </Card>
      <Card style={styles.row}>
        <ShopText numberOfLines={1} ellipsizeMode="middle" accessibilityLabel={value} style={styles.address}>
          {renderShortText(value, 6)}
        </ShopText>
        <ShopButton small look="soft" label={strings('borvik.copyclip')} disabled={!value} onPress={copy} />
      </Card>
    </MarketPage>
  );
}

const styles = StyleSheet.create({
  code: { alignItems: 'center', gap: space.l, padding: space.xl },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  address: { flex: 1 },
});
