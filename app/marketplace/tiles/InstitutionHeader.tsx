import { StyleSheet, View } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import type { Institution } from 'app/service/records/catalogue';
import { useMarketColors } from 'app/theme/marketColors';
import { space } from 'app/theme/scale';
import { Badge } from './Badge';
import { tileLook } from './tileLook';

/** Who an institution is. With `introduced`, also what it says about itself. */
export function InstitutionHeader({
  institution,
  introduced,
}: {
  institution: Institution;
  introduced?: boolean;
}) {
  const colors = useMarketColors();
  const { logo, institutionName, introduction } = institution;
  return (
    <View style={styles.header}>
      <View style={tileLook.row}>
        <View>
          <Picture source={logo} width={52} radius={26} fallback={institutionName} />
          <View style={[styles.mark, { backgroundColor: colors.fill, borderColor: colors.card }]}>
            <Icon name="check" size={10} color={colors.onFill} />
          </View>
        </View>
        <View style={styles.words}>
          <ShopText kind="bodyBold" numberOfLines={2}>
            {institutionName}
          </ShopText>
          {introduced && introduction ? (
            <ShopText kind="caption" ink="quiet" numberOfLines={2}>
              {introduction}
            </ShopText>
          ) : null}
        </View>
        {introduced ? null : <Icon name="chevron-right" size={20} color={colors.quiet} />}
      </View>
      <View style={tileLook.chips}>
        <Badge text={strings('shequ.info9')} />
        <Badge text={strings('shequ.info10')} icon="shield-check" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: space.m },
  words: { flex: 1, gap: space.xxs },
  mark: { position: 'absolute', right: -2, bottom: -2, padding: 3, borderWidth: 2, borderRadius: 10 },
});
