import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { settings } from 'app/buildSettings';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import type { IconName } from 'app/components/UI/pictures/iconNames';
import { strings } from 'app/i18n/strings';
import { InvitationPicture } from 'app/images/InvitationPicture';
import { IconDisc } from 'app/marketplace/tiles/IconDisc';
import { tileLook } from 'app/marketplace/tiles/tileLook';
import { openWebPage } from 'app/navigation/navigation';
import { recordLanguage } from 'app/service/records/recordLanguage';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';

const BENEFITS: { icon: IconName; title: string; text: string }[] = [
  { icon: 'users', title: 'borvik.Partner', text: 'borvik.finishtask' },
  { icon: 'eye', title: 'borvik.awardtitle1', text: 'borvik.awardinfo1' },
  { icon: 'wallet', title: 'borvik.awardtitle2', text: 'borvik.awardinfo2' },
  { icon: 'gift', title: 'borvik.awardtitle3', text: 'borvik.awardinfo3' },
];

const Point = ({ icon, title, children }: { icon: IconName; title: string; children: ReactNode }) => (
  <View style={[tileLook.row, styles.point]}>
    <IconDisc name={icon} />
    <View style={[tileLook.rest, { gap: space.xs }]}>
      <ShopText role="heading" kind="bodyBold">
        {strings(title)}
      </ShopText>
      {children}
    </View>
  </View>
);

/** How one becomes an agent, and what an agent earns. Not every language has an application form. */
export function AgentProgramme() {
  const { fill } = useMarketColors();
  const form = (settings.agentFormUrls as Record<string, string | undefined>)[recordLanguage()];

  return (
    <MarketPage testID="agent-programme" title="">
      <View style={styles.top}>
        <ShopText role="heading" kind="heading" centered>
          {strings('borvik.agent1')}
        </ShopText>
        <ShopText kind="caption" ink="onFill" centered style={[styles.band, { backgroundColor: fill }]}>
          {strings('borvik.agent2')}
        </ShopText>
        <InvitationPicture width={262} height={150} />
      </View>
      <Card>
        <Point icon="pencil" title="borvik.step1">
          <ShopButton
            small
            label={strings('borvik.stepinfo1')}
            disabled={!form}
            onPress={() => form && openWebPage(form, strings('borvik.agent2'))}
          />
        </Point>
        <Point icon="shield-check" title="borvik.step2">
          <ShopText ink="quiet">{strings('borvik.stepinfo2')}</ShopText>
        </Point>
        <Point icon="share-2" title="borvik.step3">
          <ShopText ink="quiet">{`${strings('borvik.stepinfo3')} . ${strings('borvik.stepinfo4')} `}</ShopText>
        </Point>
      </Card>
      <Card>
        {BENEFITS.map(({ text, ...point }) => (
          <Point key={text} {...point}>
            <ShopText ink="quiet">{strings(text)}</ShopText>
          </Point>
        ))}
      </Card>
    </MarketPage>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: space.l, paddingTop: space.s },
  band: { paddingHorizontal: space.l, paddingVertical: space.s, borderRadius: radius.l },
  point: { alignItems: 'flex-start', paddingVertical: space.xs },
});
