import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { BottomSheet } from 'app/components/UI/sheets/BottomSheet';
import { strings } from 'app/i18n/strings';
import { DialogHelper } from 'app/service/DialogHelper';
import { useMarketColors } from 'app/theme/marketColors';
import { space } from 'app/theme/scale';
import { IconDisc } from '../tiles/IconDisc';
import { tileLook } from '../tiles/tileLook';

/** The ways to pay with cash, and the sheet that chooses one. The choice changes nothing but its own row. */
export function PaymentMethods() {
  const { accent, quiet } = useMarketColors();
  const [chosen, setChosen] = useState(0);
  const [isOpen, setOpen] = useState(false);
  const pay = strings('borvik.pay');
  const methods = [
    { icon: 'message-circle' as const, name: strings('borvik.wechat') + pay },
    { icon: 'credit-card' as const, name: `VSA${pay}`, inSheet: pay },
    { icon: 'wallet' as const, name: 'paypal' },
  ];

  return (
    <Card title={strings('borvik.choosepay')}>
      <Pressable testID="payment-method" role="button" onPress={() => setOpen(true)} style={tileLook.row}>
        <IconDisc name={methods[chosen].icon} size={44} />
        <ShopText style={tileLook.rest}>{methods[chosen].name}</ShopText>
        <Icon name="chevron-down" size={20} color={quiet} />
      </Pressable>
      <BottomSheet
        testID="payment-sheet"
        isVisible={isOpen}
        title={strings('borvik.choosepay')}
        onClose={() => setOpen(false)}
        onBack={() => {
          setOpen(false);
          DialogHelper.showTip(strings('borvik.modal_closed'));
        }}
      >
        {methods.map(({ icon, name, inSheet = name }, index) => (
          <Pressable
            key={icon}
            role="radio"
            aria-checked={index === chosen}
            onPress={() => setChosen(index)}
            style={[tileLook.row, styles.choice]}
          >
            <IconDisc name={icon} size={44} />
            <ShopText kind="body" style={tileLook.rest}>
              {inSheet}
            </ShopText>
            {index === chosen ? <Icon name="check" color={accent} /> : null}
          </Pressable>
        ))}
      </BottomSheet>
    </Card>
  );
}

const styles = StyleSheet.create({ choice: { paddingHorizontal: space.xl, paddingVertical: space.s } });
