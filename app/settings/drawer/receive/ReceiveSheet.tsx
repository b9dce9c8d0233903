import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { copyAccountToClipboard } from 'app/accounts/copyAccountToClipboard';
import { track } from 'app/analytics/track';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { QrCode } from 'app/components/UI/pictures/QrCode';
import { FormattedAddressText } from 'app/components/UI/text/FormattedAddressText';
import { allowedToBuy } from 'app/engine/allowedToBuy';
import { AppLogger } from 'app/engine/AppLogger';
import { getTicker } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { navigate } from 'app/navigation/navigation';
import { RouteConstants } from 'app/navigation/RouteConstants';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { protectWalletModalVisible } from 'app/store/slices/user';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { AddressQrModal } from './AddressQrModal';
import { generateUniversalLinkAddress } from './generateUniversalLinkAddress';
import { shareAddress } from './shareAddress';

/** The selected account's address on the current chain, to scan, copy or share. */
export function ReceiveSheet({ hideModal }: { hideModal: () => void }) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const dispatch = useDispatch();
  const { network, provider } = useSelector(
    ({ engine }: RootState) => engine.backgroundState.NetworkController,
  );
  const address = useSelector(selectedAddressSelector);
  const receiveAsset = useSelector(({ modals }: RootState) => modals.receiveAsset);
  const isBackedUp = useSelector(({ user }: RootState) => user.seedphraseBackedUp);
  const [isQrVisible, setIsQrVisible] = useState(false);

  // The pending timer is cleared on unmount, so that it cannot close a sheet that was opened again.
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(hiding.current), []);

  /** Sharing the address means that funds may arrive, so the user is reminded to protect the wallet. */
  const remindAfter = (delay: number) => setTimeout(() => dispatch(protectWalletModalVisible()), delay);
  const leaveAndRemind = () => {
    hideModal();
    remindAfter(1000);
  };

  const onCopy = async () => {
    await copyAccountToClipboard(address);
    if (isBackedUp) return;
    clearTimeout(hiding.current);
    hiding.current = setTimeout(hideModal, 1000);
    remindAfter(1500);
  };
  const onShare = () => {
    void shareAddress(generateUniversalLinkAddress(address), leaveAndRemind);
    track('RECEIVE_OPTIONS_SHARE_ADDRESS');
  };
  const onEnlarge = () => {
    setIsQrVisible(true);
    track('RECEIVE_OPTIONS_QR_CODE');
  };
  const onBuy = () => {
    hideModal();
    navigate(RouteConstants.FIAT_ON_RAMP_AGGREGATOR.ID);
    track('BUY_BUTTON_CLICKED', {
      text: 'Buy Native Token',
      location: 'Receive Modal',
      chain_id_destination: provider.chainId,
    });
  };
  const onReceive = () => {
    hideModal();
    navigate('PaymentRequestView', {
      screen: 'PaymentRequest',
      params: { receiveAsset },
    });
    track('RECEIVE_OPTIONS_PAYMENT_REQUEST');
  };

  return (
    <ScrollView contentContainerStyle={styles.sheet}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={strings('receive_request.qr_code_title')}
        onPress={onEnlarge}
      >
        <QrCode
          testID="receive-qr-code"
          value={address && `ethereum:${address}@${provider.chainId}`}
          size={Math.min(width / 2, 240) + space.xxl}
        />
      </Pressable>
      <Text style={[typography.small, { color: colors.text.alternative }]}>
        {strings('receive_request.scan_address')}
      </Text>
      <View style={[styles.addressRow, { backgroundColor: colors.background.alternative }]}>
        <Pressable
          testID="account-address"
          accessibilityRole="button"
          onPress={() => onCopy().catch(AppLogger.error)}
          style={({ pressed }) => [styles.address, pressed && styles.pressed]}
        >
          <FormattedAddressText address={address} type="short" style={typography.body} />
          <Text style={[typography.smallBold, { color: colors.primary.alternative }]}>
            {strings('receive_request.copy')}
          </Text>
        </Pressable>
        <IconButton
          name="share-google"
          size={20}
          color={colors.primary.alternative}
          label={strings('controls.share')}
          onPress={onShare}
        />
      </View>
      <View style={styles.actions}>
        {allowedToBuy(network) ? (
          <ThemedButton type="blue" onPress={onBuy} containerStyle={styles.action}>
            {strings('fiat_on_ramp.buy', { ticker: getTicker(provider.ticker) })}
          </ThemedButton>
        ) : null}
        <ThemedButton
          type="normal"
          testID="request-payment-button"
          onPress={onReceive}
          containerStyle={styles.action}
        >
          {strings('receive_request.request_payment')}
        </ThemedButton>
      </View>
      <AddressQrModal
        address={address}
        isVisible={isQrVisible}
        onBack={() => setIsQrVisible(false)}
        closeQrModal={() => {
          setIsQrVisible(false);
          leaveAndRemind();
        }}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: space.l, paddingHorizontal: space.xl, paddingTop: space.s },
  addressRow: { flexDirection: 'row', paddingRight: space.s, borderRadius: radius.pill },
  address: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    minHeight: touchTarget,
    paddingLeft: space.xl,
    paddingRight: space.xs,
  },
  pressed: { opacity: 0.6 },
  actions: { flexDirection: 'row', alignSelf: 'stretch', gap: space.m, marginTop: space.s },
  action: { flex: 1 },
});
