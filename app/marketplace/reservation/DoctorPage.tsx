import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useBottomRoom } from 'app/components/hooks/useBottomRoom';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import { DoctorPicture } from 'app/images/DoctorPicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';

/** Introduces one doctor of a partner hospital. */
export function DoctorPage({ route }: ScreenProps<'detail'>) {
  const { headerImg, nickName, details } = route.params.doctor;
  const colors = useMarketColors();
  const { width } = useWindowDimensions();
  const bottom = useBottomRoom();

  return (
    <MarketPage testID="doctor-page" title="" scroll={false}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={[styles.portrait, { backgroundColor: colors.brand }]}>
          <DoctorPicture portrait={headerImg} size={width / 2} />
        </View>
        <View style={[styles.card, { backgroundColor: colors.card, paddingBottom: space.xl + bottom }]}>
          <ShopText role="heading" kind="title" style={[styles.name, { borderColor: colors.line }]}>
            {nickName}
          </ShopText>
          <ShopText role="heading" kind="bodyBold" ink="accent">
            {strings('borvik.introduction')}
          </ShopText>
          {details.split('\n').map((stage, index) => (
            <ShopText key={index} kind="body">
              {stage}
            </ShopText>
          ))}
        </View>
      </ScrollView>
    </MarketPage>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  portrait: { alignItems: 'center', paddingBottom: space.xxl + radius.xl },
  card: {
    flexGrow: 1,
    gap: space.m,
    padding: space.xl,
    marginTop: -radius.xl,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
  },
  name: { paddingBottom: space.l, borderBottomWidth: 1 },
});
