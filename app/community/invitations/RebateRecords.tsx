import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { NothingYet } from 'app/components/shop/NothingYet';
import { ShopText } from 'app/components/shop/ShopText';
import { Spinner } from 'app/components/UI/status/Spinner';
import { strings } from 'app/i18n/strings';
import { IconDisc } from 'app/marketplace/tiles/IconDisc';
import { ListSwitch } from 'app/marketplace/tiles/ListSwitch';
import { tileLook } from 'app/marketplace/tiles/tileLook';
import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { useMarketColors } from 'app/theme/marketColors';
import { space } from 'app/theme/scale';
import { rebateCells } from './rebateCells';
import { useInvitedUsers } from './useInvitedUsers';

/** Each table's columns, with their shares of the width. */
const TABLES = [
  {
    title: 'borvik.inviterecord',
    icon: 'users' as const,
    heads: ['borvik.registdate', 'borvik.account', 'borvik.inviteinfo'],
    shares: [4, 7, 4],
  },
  {
    title: 'borvik.rebaterecord',
    icon: 'gift' as const,
    heads: ['borvik.account', 'borvik.rebatetype', 'borvik.rebateremoney', 'borvik.rebatedate'],
    shares: [5, 3.5, 3.5, 4],
  },
];

function Row({
  cells,
  shares,
  isHead,
}: {
  cells: (string | undefined)[];
  shares: number[];
  isHead?: boolean;
}) {
  const { line } = useMarketColors();
  return (
    <View testID={isHead ? undefined : 'record-row'} style={[styles.row, { borderColor: line }]}>
      {cells.map((cell, column) => (
        <ShopText
          key={column}
          kind="caption"
          ink={isHead ? 'quiet' : 'text'}
          numberOfLines={4}
          style={{ flex: shares[column], minWidth: 0 }}
        >
          {cell}
        </ShopText>
      ))}
    </View>
  );
}

/** Every invitation and every rebate of the signed-in account. */
export function RebateRecords() {
  const [tab, setTab] = useState(0);
  const bottom = useBottomRoom();
  const invited = useInvitedUsers();
  const rebates = useRemote(['rebates'], async () => (await ServiceApi.getUserReward()).data?.userRewardList);

  const { title, icon, heads, shares } = TABLES[tab];
  const { data, isLoading, refresh } = tab ? rebates : invited;
  const rows = tab
    ? rebates.data?.map(rebateCells)
    : invited.data?.map(({ createTime, email }) => [createTime, email, strings('borvik.invitesuccess')]);

  return (
    <MarketPage testID="rebate-records" title={strings('borvik.rebatedetail')} scroll={false}>
      <View style={styles.top}>
        <ListSwitch labels={TABLES.map(table => strings(table.title))} chosen={tab} onChoose={setTab} />
        <View style={tileLook.row}>
          <IconDisc name={icon} size={36} />
          <ShopText role="heading" kind="bodyBold">
            {strings(title)}
          </ShopText>
        </View>
      </View>
      <Row isHead cells={heads.map(head => strings(head))} shares={shares} />
      <FlatList
        key={tab}
        data={rows}
        renderItem={({ item }) => <Row cells={item} shares={shares} />}
        contentContainerStyle={{ paddingBottom: space.xl + bottom }}
        ListEmptyComponent={
          data || isLoading ? (
            <View style={styles.empty}>{isLoading ? <Spinner /> : <NothingYet />}</View>
          ) : (
            <View style={styles.failure}>
              <LoadFailure retry={refresh} />
            </View>
          )
        }
      />
    </MarketPage>
  );
}

const styles = StyleSheet.create({
  top: { gap: space.l, padding: space.l, paddingBottom: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginHorizontal: space.l,
    paddingVertical: space.m,
    borderBottomWidth: 1,
  },
  failure: { padding: space.l },
  empty: { alignItems: 'center', padding: space.xxxl },
});
