import { Pressable } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { toggleAccountsModal } from 'app/store/slices/modals';
import { touchTarget } from 'app/theme/scale';
import { useGuardedToggle } from '../inputs/useGuardedToggle';
import { AccountIdenticon } from '../pictures/AccountIdenticon';

/** The selected account's picture in a header; a tap offers the other accounts. */
export function AccountAvatarButton() {
  const dispatch = useDispatch();
  const address = useSelector(selectedAddressSelector);
  const accounts = useSelector(
    ({ engine }: RootState) => engine.backgroundState.AccountTrackerController?.accounts,
  );
  const openAccounts = useGuardedToggle(() => dispatch(toggleAccountsModal()));

  return (
    <Pressable
      testID="navbar-account-button"
      accessibilityRole="button"
      accessibilityLabel={strings('controls.accounts')}
      onPress={() => {
        openAccounts();
        track('BROWSER_OPEN_ACCOUNT_SWITCH', {
          number_of_accounts: Object.keys(accounts ?? {}).length,
        });
      }}
      style={({ pressed }) => ({
        width: touchTarget,
        height: touchTarget,
        borderRadius: touchTarget / 2,
        alignItems: 'center',
        justifyContent: 'center',
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AccountIdenticon address={address} diameter={28} noFadeIn />
    </Pressable>
  );
}
