import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { dateText, timeText } from 'app/service/texts/dateTimeText';
import { useMarketColors } from 'app/theme/marketColors';
import { space, touchTarget } from 'app/theme/scale';
import { DateTimePicker } from 'platform/pickers';

const LAST_DAY = new Date(2060, 11, 3);

interface MomentRowProps {
  mode: 'date' | 'time';
  value?: Date;
  onPick(value: Date): void;
}

/** The day or the time of a visit, and the picker for it. */
export function MomentRow({ mode, value, onPick }: MomentRowProps) {
  const { quiet } = useMarketColors();
  const [isOpen, setOpen] = useState(false);
  const isDate = mode === 'date';
  const label = strings(isDate ? 'borvik.data' : 'borvik.date');
  const shown = value && (isDate ? dateText(value) : timeText(value).slice(0, 5));
  return (
    <>
      <Pressable role="button" testID={`visit-${mode}`} onPress={() => setOpen(true)} style={styles.row}>
        <ShopText kind="body" style={styles.label}>
          {label}
        </ShopText>
        <ShopText kind="body" ink={shown ? 'text' : 'quiet'}>
          {shown ?? strings('borvik.choose')}
        </ShopText>
        <Icon name="chevron-right" size={18} color={quiet} />
      </Pressable>
      <DateTimePicker
        visible={isOpen}
        mode={mode}
        title={label}
        value={value ?? new Date()}
        {...(isDate && { minimum: new Date(), maximum: LAST_DAY })}
        ok={strings('navigation.ok')}
        cancel={strings('navigation.cancel')}
        onCancel={() => setOpen(false)}
        onPick={picked => {
          setOpen(false);
          onPick(picked);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touchTarget },
  label: { flex: 1 },
});
