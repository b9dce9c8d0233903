import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { accountEntriesSelector, type AccountListEntry } from 'app/accounts/accountEntriesSelector';
import { AccountTag } from 'app/accounts/AccountTag';
import { accountWorthSelector } from 'app/accounts/accountWorthSelector';
import { useAccountLabel } from 'app/accounts/useAccountLabel';
import { track } from 'app/analytics/track';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { FormattedAddressText } from 'app/components/UI/text/FormattedAddressText';
import { getEther } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import { HeronPicture } from 'app/images/HeronPicture';
import { navigate } from 'app/navigation/navigation';
import type { RootState } from 'app/store/RootState';
import { tickerSelector } from 'app/store/slices/engine';
import { toggleAccountsModal, toggleReceiveModal } from 'app/store/slices/modals';
import { newAssetTransaction } from 'app/store/slices/transaction';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

const selectAccount = (state: RootState) => {
  const { selectedAddress } = state.engine.backgroundState.PreferencesController;
  return accountEntriesSelector(state).find(({ address }) => address === selectedAddress);
};

/** The logo over the selected account and its two buttons. A phone without a wallet has the logo alone. */
export function DrawerHeader({ onCloseDrawer }: { onCloseDrawer: () => void }) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const account = useSelector(selectAccount);
  const ticker = useSelector(tickerSelector);

  const onSend = () => {
    dispatch(newAssetTransaction(getEther(ticker)));
    navigate('SendFlowView');
    onCloseDrawer();
    track('NAVIGATION_TAPS_SEND');
  };
  const onReceive = () => {
    dispatch(toggleReceiveModal());
    track('NAVIGATION_TAPS_RECEIVE');
  };

  return (
    <View style={styles.header}>
      <View style={styles.logo}>
        <HeronPicture size={44} />
      </View>
      {account ? (
        <View style={[styles.card, { backgroundColor: colors.background.alternative }]}>
          <AccountButton account={account} />
          <View style={styles.buttons}>
            <RoundButton name="send" icon="arrow-top-right" onPress={onSend} />
            <RoundButton name="receive" icon="keyboard-tab" onPress={onReceive} />
          </View>
        </View>
      ) : null}
    </View>
  );
}

function AccountButton({ account }: { account: AccountListEntry }) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const label = useAccountLabel(account.address);
  const worth = useSelector(accountWorthSelector);
  return (
    <Pressable
      testID="navbar-account-button"
      accessibilityRole="button"
      accessibilityHint={strings('controls.accounts')}
      onPress={() => {
        dispatch(toggleAccountsModal());
        track('NAVIGATION_TAPS_ACCOUNT_NAME');
      }}
      style={({ pressed }) => [styles.account, pressed && styles.pressed]}
    >
      <View style={styles.line}>
        <Text numberOfLines={1} style={[typography.bodyBold, styles.shrink, { color: colors.text.default }]}>
          {label}
        </Text>
        <Icon name="caret-down" size={18} />
      </View>
      <Text numberOfLines={1} style={[typography.title, { color: colors.text.default }]}>
        {worth}
      </Text>
      <View style={styles.line}>
        <FormattedAddressText
          address={account.address}
          type="short"
          style={{ color: colors.text.alternative }}
        />
        <AccountTag {...account} />
      </View>
    </Pressable>
  );
}

function RoundButton({
  name,
  icon,
  onPress,
}: {
  name: 'send' | 'receive';
  icon: IconName;
  onPress: () => void;
}) {
  const { colors } = useTheme();
  return (
    <ThemedButton
      type="blue"
      testID={`drawer-${name}-button`}
      onPress={onPress}
      containerStyle={styles.button}
      childGroupStyle={styles.buttonFace}
      style={styles.shrink}
    >
      <View style={name === 'receive' && styles.downwards}>
        <Icon name={icon} size={18} color={colors.primary.inverse} />
      </View>
      {strings(`drawer.${name}_button`)}
    </ThemedButton>
  );
}

const styles = StyleSheet.create({
  header: { gap: space.l, paddingHorizontal: space.m, paddingBottom: space.xs },
  logo: { paddingHorizontal: space.m },
  card: { gap: space.l, padding: space.l, borderRadius: radius.l },
  account: { gap: space.xxs },
  pressed: { opacity: 0.6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  shrink: { flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: space.s },
  button: { flexGrow: 1, flexShrink: 1, minHeight: touchTarget, padding: space.s },
  buttonFace: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xs },
  downwards: { transform: [{ rotate: '90deg' }] },
});
