import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { TextField } from 'app/components/UI/inputs/TextField';
import { AccountIdenticon } from 'app/components/UI/pictures/AccountIdenticon';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { useKnownPeople } from 'app/send/recipient/useKnownPeople';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { blockExplorerSelector } from 'app/transactions/blockExplorerSelector';
import { InnerPage } from '../parts/InnerPage';
import { ExplorerWebView } from './ExplorerWebView';

interface Props {
  /** In checksum form. */
  contractAddress: string;
  copyContractAddress: () => void;
  onClose: () => void;
}

/** Gives a contract a name in the address book of the present network. */
export function ContractNicknameEditor({ contractAddress, copyContractAddress, onClose }: Props) {
  const { colors } = useTheme();
  const { addressBook, network } = useKnownPeople();
  const saved = addressBook?.[network]?.[contractAddress];
  const [newNickname, setNewNickname] = useState(saved?.name ?? '');
  const explorer = useSelector(blockExplorerSelector, shallowEqual);
  const [isBlockExplorerVisible, setBlockExplorerVisible] = useState(false);

  const save = () => {
    const { AddressBookController, NetworkController } = Engine.context;
    const memo = AddressBookController.state.addressBook[network]?.[contractAddress]?.memo;
    AddressBookController.set(contractAddress, newNickname, network, memo);
    onClose();
    track('CONTRACT_ADDRESS_NICKNAME', { network_name: NetworkController.state.provider.type });
  };

  if (explorer && isBlockExplorerVisible)
    return (
      <ExplorerWebView {...{ explorer, contractAddress }} onClose={() => setBlockExplorerVisible(false)} />
    );
  return (
    <InnerPage
      testID="contract-nickname-view"
      title={strings(saved ? 'nickname.edit_nickname' : 'nickname.add_nickname')}
      action={onClose}
      footer={
        <ThemedButton type="confirm" testID="nickname.save_nickname" disabled={!newNickname} onPress={save}>
          {strings('nickname.save_nickname')}
        </ThemedButton>
      }
    >
      <AccountIdenticon address={contractAddress} diameter={40} customStyle={styles.picture} />
      <ThemedText bold>{strings('nickname.address')}</ThemedText>
      <View style={styles.row}>
        <Pressable
          accessibilityRole="button"
          accessibilityHint={strings('wallet.copy_address')}
          onPress={copyContractAddress}
          style={[styles.row, styles.address, { backgroundColor: colors.background.alternative }]}
        >
          <Icon name="copy" size={16} color={colors.primary.default} />
          <Text style={[typography.small, styles.digits, { color: colors.text.default }]}>
            {contractAddress}
          </Text>
        </Pressable>
        {explorer ? (
          <IconButton
            name="open"
            size={22}
            testID="contract-explorer-button"
            label={explorer.host}
            color={colors.primary.default}
            onPress={() => setBlockExplorerVisible(true)}
          />
        ) : null}
      </View>
      <TextField
        testID="contract-name-input"
        label={strings('nickname.name')}
        placeholder={strings('nickname.name_placeholder')}
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        value={newNickname}
        onChangeText={setNewNickname}
      />
    </InnerPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  address: { flex: 1, padding: space.m, borderRadius: radius.m },
  digits: { flex: 1, minWidth: 0 },
});
