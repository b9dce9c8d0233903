import { useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { renderAccountName } from 'app/engine/addresses';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { toLowerCaseEquals } from 'app/engine/general';
import { strings } from 'app/i18n/strings';
import { tickerSelector } from 'app/store/slices/engine';
import { flush } from 'app/store/store';
import { confirm } from 'platform/alert';
import { accountEntriesSelector, type AccountListEntry } from './accountEntriesSelector';
import { ACCOUNT_ROW_HEIGHT, AccountListRow } from './AccountListRow';
import { switchAccount } from './switchAccount';

interface AccountListProps {
  isVisible: boolean;
  /** The user closed the sheet without choosing. */
  onClose: () => void;
  /** The account that is marked as selected. */
  selectedAddress: string;
  /** Told of the choice; closing the sheet is up to the caller. */
  onAccountChange: (address: string) => void;
  /** On: the sheet itself makes the choice the wallet's selected account. Off: it only reports it. */
  enableAccountsAddition?: boolean;
  /** Accepted but not used by the sheet: importing and connecting accounts is offered in the drawer's menu. */
  onImportAccount?: () => void;
  onConnectHardware?: () => void;
  /** Why an account with this balance, in hexadecimal wei, cannot be chosen. */
  getBalanceError?: (balance: string) => string | null | undefined;
}

const ROWS_IN_VIEW = 4;

/** The sheet in which one of the wallet's accounts is chosen. A long press removes an imported one. */
export function AccountList({ isVisible, onClose, ...list }: AccountListProps) {
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={onClose}
      title={strings('controls.accounts')}
      testID="account-list"
    >
      <Accounts {...list} />
    </BottomSheet>
  );
}

function Accounts({
  selectedAddress,
  onAccountChange,
  enableAccountsAddition = false,
  getBalanceError,
}: Omit<AccountListProps, 'isVisible' | 'onClose'>) {
  const entries = useSelector(accountEntriesSelector);
  const ticker = useSelector(tickerSelector);
  const selected = entries.findIndex(({ address }) => toLowerCaseEquals(address, selectedAddress));

  const list = useRef<FlatList<AccountListEntry>>(null);
  const opensAt = useRef(entries.length > ROWS_IN_VIEW ? selected : 0);
  const showSelected = () => {
    if (opensAt.current > 0) list.current?.scrollToIndex({ index: opensAt.current, viewPosition: 0.5 });
    opensAt.current = 0;
  };

  const choose = (address: string) => {
    try {
      if (enableAccountsAddition) switchAccount(address);
      onAccountChange(address);
    } catch (error) {
      void AppLogger.error(error, 'error while trying change the selected account');
    }
  };

  const remove = async (index: number) => {
    const { address } = entries[index];
    const account = renderAccountName(address, Engine.context.PreferencesController.state.identities);
    const agreed = await confirm(
      strings('accounts.remove_account_title'),
      `${strings('accounts.remove_account_message')}\n\n${strings('accounts.remove_account_loss', { account })}`,
      { ok: strings('accounts.yes_remove_it'), cancel: strings('accounts.no'), destructive: true },
    );
    if (!agreed) return;
    await Engine.context.KeyringController.removeAccount(address);
    const neighbour = entries[index - 1] ?? entries[index + 1];
    if (neighbour) choose(neighbour.address);
    await flush();
  };

  return (
    <FlatList
      ref={list}
      testID="account-number-button"
      accessibilityRole="radiogroup"
      style={styles.list}
      data={entries}
      keyExtractor={({ address }) => address}
      getItemLayout={(_, index) => ({
        index,
        length: ACCOUNT_ROW_HEIGHT,
        offset: ACCOUNT_ROW_HEIGHT * index,
      })}
      onLayout={showSelected}
      renderItem={({ item, index }) => (
        <AccountListRow
          item={item}
          ticker={ticker}
          isSelected={index === selected}
          balanceError={item.balance && getBalanceError?.(item.balance)}
          onPress={() => choose(item.address)}
          onLongPress={() => item.isImported && remove(index).catch(AppLogger.error)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  // The half row shows that there are more.
  list: { height: ACCOUNT_ROW_HEIGHT * (ROWS_IN_VIEW + 0.5), flexGrow: 0, flexShrink: 1 },
});
