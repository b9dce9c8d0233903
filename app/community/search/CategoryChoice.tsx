/*
 * Shows the chosen category on a button and opens a RadioSheet to change it. The caller owns the
 * choice: it comes in as chosen and a new one goes out through onChoose. Only whether the sheet is
 * open is kept here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { RadioSheet } from 'app/components/UI/sheets/RadioSheet';
import { strings } from 'app/i18n/strings';
import { useMarketColors } from 'app/theme/marketColors';
import { radius, space } from 'app/theme/scale';

/**
 * Serves as the list of choices, their texts and the source of the Category type. A further entry
 * appears in the sheet by itself, but PostSearch tells only 'institution' from the rest and would
 * treat it like 'product'.
 */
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
  // A choice does not change this by itself; the sheet is hidden when it calls onClose.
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
      <RadioSheet
        testID="category-sheet"
        title={strings('shequ.search')}
        choices={labels}
        chosen={chosen}
        isVisible={isOpen}
        onChoose={onChoose}
        onClose={() => setOpen(false)}
      />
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
});
