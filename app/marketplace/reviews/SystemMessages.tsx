import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { NothingYet } from 'app/components/shop/NothingYet';
import { Spinner } from 'app/components/UI/status/Spinner';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { readLoginData } from 'app/service/accountSession';
import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { useIsVisitor } from 'app/service/useIsVisitor';
import { space } from 'app/theme/scale';
import { Hurdle } from '../joining/Hurdle';
import { NoticeCard } from './NoticeCard';

/** How the reviews of the user's institution and products stand. */
export function SystemMessages({ navigation }: ScreenProps) {
  const selectedAddress = useSelectedAddress();
  const bottom = useBottomRoom();
  const isVisitor = useIsVisitor();
  const { data, isLoading, refresh } = useRemote(['notices', selectedAddress], async () =>
    (await readLoginData()) ? (await ServiceApi.getNotice({ selectedAddress })).data : [],
  );

  // A product that was released meanwhile must not be offered for release again.
  useEffect(() => navigation.addListener('focus', () => void refresh()), [navigation, refresh]);

  const page = { testID: 'system-messages', title: strings('borvik.system_message') };
  if (isVisitor)
    return (
      <MarketPage {...page}>
        <Hurdle />
      </MarketPage>
    );
  return (
    <MarketPage {...page} scroll={false}>
      <FlatList
        data={data}
        contentContainerStyle={[styles.list, { paddingBottom: space.xl + bottom }]}
        renderItem={({ item }) => (
          <NoticeCard notice={item} onOpen={() => navigation.navigate('PublishGood', { item })} />
        )}
        ListEmptyComponent={
          data || isLoading ? (
            <View style={styles.empty}>{isLoading ? <Spinner size="large" /> : <NothingYet />}</View>
          ) : (
            <LoadFailure retry={refresh} />
          )
        }
      />
    </MarketPage>
  );
}

const styles = StyleSheet.create({
  list: { padding: space.l, gap: space.m },
  empty: { alignItems: 'center', paddingTop: 2 * space.xxxl },
});
