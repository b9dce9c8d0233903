import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Radio } from 'app/components/UI/inputs/Radio';
import { Icon } from 'app/components/UI/pictures/Icon';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { strings } from 'app/i18n/strings';
import { ShopText } from 'app/service/page/ShopText';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';

const labels = { product: 'shequ.good', institution: 'shequ.mechanism' } as const;
export type Category = keyof typeof labels;

/** A button that names the category, and the sheet in which another is chosen. */
export function CategoryChoice({
  chosen,
  onChoose,
}: {
  chosen: Category;
  onChoose(category: Category): void;
}) {
  const { tint, accent } = useMarketColors();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable
        testID="search-category"
        role="button"
        onPress={() => setOpen(true)}
        style={[styles.button, { backgroundColor: tint }]}
      >
        <ShopText kind="smallBold" ink="accent">
          {strings(labels[chosen])}
        </ShopText>
        <Icon name="chevron-down" size={16} color={accent} />
      </Pressable>
      <BottomSheet
        testID="category-sheet"
        title={strings('shequ.search')}
        isVisible={isOpen}
        onClose={() => setOpen(false)}
      >
        <View role="radiogroup" style={styles.rows}>
          {(Object.keys(labels) as Category[]).map(category => (
            <Radio
              key={category}
              label={strings(labels[category])}
              selected={category === chosen}
              onPress={() => {
                onChoose(category);
                setOpen(false);
              }}
            />
          ))}
        </View>
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
  },
  rows: { paddingHorizontal: space.xl, paddingBottom: space.s, gap: space.s },
});
