import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { Fact } from 'app/components/shop/Facts';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { Chevron } from 'app/components/UI/menus/Chevron';
import { strings } from 'app/i18n/strings';
import { InvitationPicture } from 'app/images/InvitationPicture';
import { Hurdle } from 'app/marketplace/joining/Hurdle';
import { IconDisc } from 'app/marketplace/tiles/IconDisc';
import { ListSwitch } from 'app/marketplace/tiles/ListSwitch';
import { tileLook } from 'app/marketplace/tiles/tileLook';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { readLoginData } from 'app/service/accountSession';
import { useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { useIsVisitor } from 'app/service/useIsVisitor';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { invitationLink } from './invitationLink';
import { InviteShareModal } from './InviteShareModal';
import { summaryRows } from './summaryRows';
import { useInvitedUsers } from './useInvitedUsers';

/** The user's invitation link, and what the invitations have earned. */
export function MyInvitations({ navigation }: ScreenProps) {
  const colors = useMarketColors();
  const isVisitor = useIsVisitor();
  const { data: link = '' } = useRemote(['invitation link'], async () =>
    invitationLink(await readLoginData()),
  );
  const { data: invited = [] } = useInvitedUsers();
  const { data: summary } = useRemote(
    ['rebate summary'],
    async () => (await ServiceApi.getStatistics()).data,
  );
  const [tab, setTab] = useState(0);
  const [isSharing, setSharing] = useState(false);
  const share = () => setSharing(true);

  return (
    <MarketPage testID="my-invitations" title={strings('borvik.inviterebate')}>
      <View style={styles.banner}>
        <InvitationPicture />
        <ShopText role="heading" kind="heading" centered>
          {strings('borvik.invite1')}
        </ShopText>
        <ShopText ink="quiet" centered>
          {strings('borvik.invite2')}
        </ShopText>
      </View>
      {/* Without an account, the link names nobody who could earn a rebate. */}
      {isVisitor ? <Hurdle /> : null}
      <Card title={strings('borvik.invitelink')}>
        <Pressable role="button" onPress={share} style={[styles.link, { backgroundColor: colors.tint }]}>
          <ShopText testID="invitation-link" ink="accent">
            {link}
          </ShopText>
        </Pressable>
        <ShopButton label={strings('borvik.copyclip')} onPress={share} />
        <ShopText role="heading" kind="smallBold">
          {strings('borvik.howinvite')}
        </ShopText>
        <ShopText ink="quiet">{strings('borvik.sharelink')}</ShopText>
      </Card>
      <Pressable role="button" onPress={() => navigation.navigate('Agent')}>
        <Card style={[tileLook.row, { backgroundColor: colors.tint }]}>
          <IconDisc name="users" />
          <ShopText kind="smallBold" ink="accent" style={tileLook.rest}>
            {strings('borvik.apply')}
          </ShopText>
          <Chevron />
        </Card>
      </Pressable>
      <Card testID="rebate-summary">
        <View style={tileLook.row}>
          <ShopText role="heading" kind="bodyBold" style={tileLook.rest}>
            {strings('borvik.overview')}
          </ShopText>
          <ShopButton
            small
            look="soft"
            label={strings('borvik.details')}
            onPress={() => navigation.navigate('Details')}
          />
        </View>
        <ListSwitch
          labels={[strings('borvik.individual'), strings('borvik.agent')]}
          chosen={tab}
          onChoose={setTab}
        />
        {summaryRows(invited.length, summary, tab === 1).map(row => (
          <Fact key={row.label} testID="rebate-figure" {...row} />
        ))}
      </Card>
      <InviteShareModal visible={isSharing} invitationLink={link} onClose={() => setSharing(false)} />
    </MarketPage>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', gap: space.s },
  link: { minHeight: 44, padding: space.m, borderRadius: radius.m },
});
