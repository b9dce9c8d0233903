import { Pressable, StyleSheet, View } from 'react-native';
import { Card } from 'app/components/shop/Card';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { Icon } from 'app/components/UI/pictures/Icon';
import { AppModal } from 'app/components/UI/sheets/AppModal';
import { strings } from 'app/i18n/strings';
import { DialogHelper } from 'app/service/DialogHelper';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** Asks whether a reservation is really to be cancelled. */
export function CancelDialog({ onConfirm, onClose }: { onConfirm(): void; onClose(): void }) {
  const { colors } = useTheme();
  const goBack = () => {
    onClose();
    DialogHelper.showTip(strings('borvik.modal_closed'));
  };
  return (
    <AppModal onRequestClose={goBack}>
      <View style={[styles.veil, { backgroundColor: colors.overlay.default }]}>
        <Card testID="cancel-dialog" style={styles.box}>
          <Pressable
            role="button"
            aria-label={strings('navigation.close')}
            hitSlop={space.m}
            onPress={onClose}
            style={styles.close}
          >
            <Icon name="circle-x" color={colors.icon.alternative} />
          </Pressable>
          <ShopText role="heading" kind="heading" centered>
            {strings('borvik.cancelreserve')}
          </ShopText>
          <ShopText ink="quiet" centered>
            {strings('borvik.missgood')}
          </ShopText>
          <ShopButton look="soft" label={strings('borvik.cancelsure')} onPress={onConfirm} />
          <ShopButton label={strings('borvik.think')} onPress={onClose} />
        </Card>
      </View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.xl },
  box: { width: '100%', maxWidth: 360 },
  close: { alignSelf: 'flex-end', marginBottom: -space.s },
});
