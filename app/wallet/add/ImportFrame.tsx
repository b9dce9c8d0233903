import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionFrame } from 'app/components/UI/buttons/ActionFrame';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';

const texts = {
  token: ['add_asset.tokens.cancel_add_token', 'add_asset.tokens.add_token'],
  collectible: ['add_asset.collectibles.cancel_add_collectible', 'add_asset.collectibles.add_collectible'],
};

interface ImportFrameProps {
  kind: keyof typeof texts;
  disabled: boolean;
  busy?: boolean;
  onImport: () => void;
  onCancel: () => void;
  children: ReactNode;
}

/** A form that ends in an import. */
export const ImportFrame = ({ kind, disabled, busy, onImport, onCancel, children }: ImportFrameProps) => (
  <ActionFrame
    cancelText={strings(texts[kind][0])}
    confirmText={strings(texts[kind][1])}
    confirmButtonMode="confirm"
    confirmDisabled={disabled}
    confirmed={busy}
    onCancelPress={onCancel}
    onConfirmPress={onImport}
    keyboardShouldPersistTaps="handled"
  >
    <View style={styles.body}>{children}</View>
  </ActionFrame>
);

const styles = StyleSheet.create({ body: { padding: space.xl, gap: space.l } });
