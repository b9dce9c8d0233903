/*
 * Lists one page of the device's accounts and gathers ticks across pages. The parent owns the page
 * and swaps `accounts` once `turnPage` has loaded another, while ticks and balances live here and
 * outlast the swap because the component stays mounted. Only the ticked indexes go back to the
 * parent, through `onUnlock`.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { SheetLink } from 'app/components/UI/text/SheetLink';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import type { QRAccount } from 'kit/keyrings/VexelKeyring';
import { PairingStep } from './PairingStep';
import { QRAccountRow } from './QRAccountRow';

interface QRAccountPickerProps {
  /** One page of them. */
  accounts: QRAccount[];
  /**
   * Drawn above the list, inside the part that scrolls.
   */
  banner: ReactNode;
  /**
   * The step is relative to the page shown: -1 goes back, 1 goes on.
   */
  turnPage: (step: number) => void;
  /** Gets the indexes that were ticked on any page, in that order. */
  onUnlock: (indexes: number[]) => void;
  onForget: () => void;
}

/** The device's accounts with what they hold, to tick those that the wallet shall have. */
export function QRAccountPicker({ accounts, banner, turnPage, onUnlock, onForget }: QRAccountPickerProps) {
  const { KeyringController, AccountTrackerController } = Engine.context;
  // Read once on mount, so accounts that are added while an unlock is running do not change the
  // rows under the user.
  const [existing] = useState(() => KeyringController.state.keyrings.flatMap(keyring => keyring.accounts));
  // Holds the accounts' own indexes and not their positions on the page, so a tick stays right
  // after the page is turned.
  const [ticked, setTicked] = useState<number[]>([]);
  // From [4, 2], a press on 7 gives [4, 2, 7], and then a press on 4 gives [2, 7].
  const toggle = (index: number) =>
    setTicked(ticked.includes(index) ? ticked.filter(one => one !== index) : [...ticked, index]);

  // Keyed by address. Each answer is merged into what is known, so turning back shows the earlier
  // figures at once, and a late answer for a former page does not wipe those of the present one.
  const [balances, setBalances] = useState<Record<string, { balance: string } | undefined>>({});
  // Runs again for each new `accounts` array. A failure is only logged, and the rows without a
  // balance keep their placeholder.
  useEffect(() => {
    AccountTrackerController.syncBalanceWithAddresses(accounts.map(({ address }) => address)).then(
      read => setBalances(known => ({ ...known, ...read })),
      AppLogger.log,
    );
  }, [AccountTrackerController, accounts]);

  return (
    <PairingStep
      title={strings('connect_qr_hardware.select_accounts')}
      buttons={
        <>
          <ThemedButton type="confirm" disabled={!ticked.length} onPress={() => onUnlock(ticked)}>
            {strings('connect_qr_hardware.unlock')}
          </ThemedButton>
          <ThemedButton type="cancel" onPress={onForget}>
            {strings('connect_qr_hardware.forget')}
          </ThemedButton>
        </>
      }
    >
      {banner}
      <View>
        {accounts.map(({ index, address }) => (
          <QRAccountRow
            key={index}
            {...{ index, address }}
            balance={balances[address]?.balance}
            exist={existing.includes(address)}
            checked={ticked.includes(index)}
            onToggle={() => toggle(index)}
          />
        ))}
      </View>
      <View style={styles.pages}>
        <SheetLink text={strings('connect_qr_hardware.prev')} onPress={() => turnPage(-1)} />
        <SheetLink text={strings('connect_qr_hardware.next')} onPress={() => turnPage(1)} />
      </View>
    </PairingStep>
  );
}

const styles = StyleSheet.create({
  pages: { flexDirection: 'row', justifyContent: 'flex-end' },
});
