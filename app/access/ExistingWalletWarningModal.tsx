import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ConfirmCancelModal } from 'app/components/UI/sheets/ConfirmCancelModal';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { strings } from 'app/i18n/strings';
import { space, typography } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';

interface ExistingWalletWarningModalProps {
  warningModalVisible: boolean;
  /** The "cancel" button is the one that proceeds: the wallet will be removed. */
  onCancelPress: () => void;
  /** The "confirm" button backs out and keeps the wallet. */
  onConfirmPress: () => void;
  onRequestClose: () => void;
  cancelButtonDisabled?: boolean;
  cancelText?: string;
  confirmText?: string;
  children?: ReactNode;
}

/** Warns that another wallet is about to take the place of the present one. */
export function ExistingWalletWarningModal({
  warningModalVisible,
  cancelText,
  confirmText,
  children,
  ...handlers
}: ExistingWalletWarningModalProps) {
  return (
    <ConfirmCancelModal
      {...handlers}
      modalVisible={warningModalVisible}
      cancelText={cancelText || strings('onboarding.warning_proceed')}
      confirmText={confirmText || strings('onboarding.warning_cancel')}
      cancelButtonMode="warning"
      confirmButtonMode="neutral"
      verticalButtons
    >
      {children ?? <Warning />}
    </ConfirmCancelModal>
  );
}

function Warning() {
  const { colors } = useTheme();
  const text = [styles.text, { color: colors.text.default }];
  return (
    <View style={styles.body}>
      <Text accessibilityRole="header" style={[styles.title, { color: colors.error.default }]}>
        {strings('onboarding.warning_title')}
      </Text>
      <Sentence reset style={text}>
        {strings('onboarding.warning_text_1')}
        <Bold>{strings('onboarding.warning_text_2')}</Bold>
        {strings('onboarding.warning_text_3')}
      </Sentence>
      <Text style={text}>{strings('onboarding.warning_text_4')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, margin: space.xl, gap: space.l },
  title: { ...fontStyles.bold, fontSize: 20, textAlign: 'center' },
  text: { ...typography.small, textAlign: 'center' },
});
