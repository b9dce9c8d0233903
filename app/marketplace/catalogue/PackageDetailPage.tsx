import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { ServicePackage } from 'app/service/records/catalogue';
import { packageText } from 'app/service/records/recordLanguage';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { tileLook } from '../tiles/tileLook';

const PRECAUTIONS = ['borvik.atten1', 'borvik.atten2', 'borvik.atten3', 'borvik.atten4', 'borvik.atten55'];

/** What one of the marketplace's own packages holds, and how its treatment goes. */
export function PackageDetailPage({ navigation, route }: ScreenProps<'processdetail'>) {
  const { item, topItem } = route.params;
  const colors = useMarketColors();
  return (
    <MarketPage
      testID="package-page"
      title={strings('borvik.detail')}
      footer={
        <ShopButton
          label={strings('borvik.gobuy')}
          onPress={() => navigation.navigate('buyThings', { topItem, item })}
        />
      }
    >
      <Card style={tileLook.tile}>
        <View style={[tileLook.row, styles.panel, { backgroundColor: colors.fill }]}>
          <View style={tileLook.rest}>
            <ShopText kind="title" ink="onFill">
              {packageText(item, 'combo')}
            </ShopText>
            <ShopText ink="onFill">{packageText(item, 'version')}</ShopText>
          </View>
          {item.tcImage ? <Picture source={item.tcImage} width={88} radius={radius.m} /> : null}
        </View>
        <ShopText kind="bodyBold" numberOfLines={3} style={styles.panel}>
          {packageText(item, 'name')}
        </ShopText>
      </Card>
      <Contents item={item} />
      <Card title={strings('borvik.plan')}>
        <ShopText ink="quiet">{packageText(item.process, 'plan')}</ShopText>
        {item.process?.days?.map((day, index) => (
          <View key={index} style={[styles.day, { borderColor: colors.brand }]}>
            <ShopText kind="smallBold" ink="accent">
              {packageText(day, 'name')}
            </ShopText>
            <ShopText numberOfLines={6}>{packageText(day, 'dettails')}</ShopText>
          </View>
        ))}
      </Card>
      <Card title={strings('borvik.attention')}>
        {PRECAUTIONS.map(key => (
          <ShopText key={key}>{strings(key)}</ShopText>
        ))}
      </Card>
      <Card title="FAQ">
        {[1, 2, 3, 4].map(number => (
          <Question key={number} number={number} />
        ))}
      </Card>
    </MarketPage>
  );
}

function Contents({ item }: { item: ServicePackage }) {
  const { line } = useMarketColors();
  const [isExpanded, setExpanded] = useState(false);
  return (
    <Card>
      <View style={tileLook.row}>
        {['borvik.cellname', 'borvik.num'].map(key => (
          <ShopText key={key} kind="caption" ink="quiet" style={tileLook.rest}>
            {strings(key)}
          </ShopText>
        ))}
      </View>
      {item.content?.map((cell, index) => (
        <View key={index} style={[tileLook.row, styles.ruled, { borderColor: line }]}>
          <ShopText kind="smallBold" style={tileLook.rest}>
            {packageText(cell, 'name')}
          </ShopText>
          <ShopText
            numberOfLines={isExpanded ? undefined : 2}
            onPress={() => setExpanded(!isExpanded)}
            style={tileLook.rest}
          >
            {packageText(cell, 'cellCount')}
          </ShopText>
        </View>
      ))}
    </Card>
  );
}

function Question({ number }: { number: number }) {
  const { line, quiet } = useMarketColors();
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={[styles.ruled, { borderColor: line, gap: space.s }]}>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        hitSlop={space.m}
        onPress={() => setOpen(!isOpen)}
        style={tileLook.row}
      >
        <ShopText kind="smallBold" style={tileLook.rest}>
          {strings(`borvik.faqtitle${number}`)}
        </ShopText>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={quiet} />
      </Pressable>
      {isOpen ? <ShopText ink="quiet">{strings(`borvik.faqvalue${number}`)}</ShopText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: space.l },
  ruled: { paddingTop: space.m, borderTopWidth: 1 },
  day: { paddingLeft: space.m, borderLeftWidth: 3, gap: space.xxs },
});
