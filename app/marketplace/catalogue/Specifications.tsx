import { Fragment } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import type { InstitutionProduct } from 'app/service/records/catalogue';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';
import { tileLook } from '../tiles/tileLook';

export interface Specification {
  group: number;
  value: string;
}

interface SpecificationsProps {
  product: InstitutionProduct;
  chosen?: Specification;
  onChoose(choice?: Specification): void;
}

/** The forms in which a product comes. One value of all groups can be chosen; a second tap takes the choice back. */
export function Specifications({ product, chosen, onChoose }: SpecificationsProps) {
  const colors = useMarketColors();
  return (
    <Card title={strings('shequ.size')}>
      {product.productSpecifications?.map(({ specificationName, specificationParams }, group) => (
        <Fragment key={group}>
          <ShopText ink="quiet">{specificationName}</ShopText>
          <View style={tileLook.chips}>
            {specificationParams?.map((value, index) => {
              const isChosen = chosen?.group === group && chosen.value === value;
              return (
                <Pressable
                  key={index}
                  role="checkbox"
                  aria-checked={isChosen}
                  onPress={() => onChoose(isChosen ? undefined : { group, value })}
                  style={[
                    styles.chip,
                    { borderColor: colors.brand },
                    isChosen && { backgroundColor: colors.fill },
                  ]}
                >
                  <ShopText ink={isChosen ? 'onFill' : 'accent'}>{value}</ShopText>
                </Pressable>
              );
            })}
          </View>
        </Fragment>
      ))}
      <View style={tileLook.row}>
        <ShopText ink="quiet" style={tileLook.rest}>
          {strings('shequ.num')}
        </ShopText>
        <ShopText style={[styles.chip, { borderColor: colors.line }]}>1</ShopText>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderWidth: 1,
    borderRadius: radius.m,
  },
});
