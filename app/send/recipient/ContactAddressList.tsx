import { useEffect, useMemo, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { longList } from 'app/components/UI/layout/longList';
import { Spinner } from 'app/components/UI/status/Spinner';
import { isSmartContractAddress } from 'app/engine/classifyTransaction';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { ContactAddressRow } from './ContactAddressRow';
import { groupContacts, type ContactEntry } from './contactGroups';
import { getKnownName } from './resolveRecipient';
import { useKnownPeople } from './useKnownPeople';

interface ContactAddressListProps {
  /** The whole address book of the network, in place of the latest recipients. */
  onlyRenderAddressBook?: boolean;
  /** The latest recipients go once something is typed. */
  inputSearch?: string;
  onAccountPress?: (address: string) => void;
  onAccountLongPress?: (address: string) => void;
}

const none: Record<string, ContactEntry & { chainId: string }> = {};

export function ContactAddressList({
  onlyRenderAddressBook = false,
  inputSearch = '',
  ...callbacks
}: ContactAddressListProps) {
  const people = useKnownPeople();
  const { network } = people;
  const contacts = useSelector(
    ({ engine }: RootState) => engine.backgroundState.AddressBookController.addressBook[network] ?? none,
  );
  const recents = useSelector((state: RootState) => state.recents);
  const isChecking = useContractChecks(contacts);
  const rows = useMemo(() => {
    const groups = groupContacts(Object.values(contacts), strings('address_book.others'));
    return groups.flatMap<string | ContactEntry>(group => [group.title, ...group.contacts]);
  }, [contacts]);

  if (onlyRenderAddressBook)
    return (
      <FlatList
        data={rows}
        {...longList}
        keyExtractor={row => (typeof row === 'string' ? row : row.address)}
        renderItem={({ item }) =>
          typeof item === 'string' ? (
            <GroupTitle text={item} />
          ) : (
            <ContactAddressRow address={item.address} name={item.name} {...callbacks} />
          )
        }
      />
    );
  const addresses = recents.filter(address => address !== null);
  if (inputSearch || !addresses.length) return null;
  return (
    <View>
      <GroupTitle text={strings('address_book.recents')} isBusy={isChecking} />
      {addresses.map(address => (
        <ContactAddressRow
          key={address}
          address={address}
          name={getKnownName(people, address) ?? address}
          {...callbacks}
        />
      ))}
    </View>
  );
}

function GroupTitle({ text, isBusy }: { text: string; isBusy?: boolean }) {
  const { colors } = useTheme();
  return (
    <View style={styles.title}>
      <Text accessibilityRole="header" style={[typography.smallBold, { color: colors.text.alternative }]}>
        {text}
      </Text>
      {isBusy ? <Spinner size="small" /> : null}
    </View>
  );
}

/** Whether the node is still being asked which contacts are contracts. */
function useContractChecks(contacts: Record<string, { address: string; chainId: string }>): boolean {
  const [checked, setChecked] = useState<typeof contacts>();
  useEffect(() => {
    let isHere = true;
    const end = () => isHere && setChecked(contacts);
    // The first answer ends the sign, so one question is enough.
    const [first] = Object.values(contacts);
    if (first) void isSmartContractAddress(first.address, first.chainId).then(end, end);
    return () => {
      isHere = false;
    };
  }, [contacts]);
  return checked !== contacts && Object.keys(contacts).length > 0;
}

const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingTop: space.l,
    paddingBottom: space.xs,
  },
});
