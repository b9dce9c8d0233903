/*
 * Asks the user to back up the wallet, in a dialog whose visibility lives in the store and not in
 * this component. Each handler first dispatches the action that hides the dialog, then navigates,
 * opens a page or records the answer. Accepting counts as engaged, and putting it off counts as
 * dismissed, whichever control was used for that.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { ScreenScaler } from 'app/components/UI/layout/ScreenScaler';
import { ConfirmCancelModal } from 'app/components/UI/sheets/ConfirmCancelModal';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { strings } from 'app/i18n/strings';
import { BackupPicture } from 'app/images/BackupPicture';
import { LinkUrls } from 'app/navigation/links';
import { openWebPage } from 'app/navigation/navigation';
import type { Navigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { protectWalletModalNotVisible } from 'app/store/slices/user';
import { space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { trackReminder } from './trackReminder';

const text = (key: string) => strings(`protect_wallet_modal.${key}`);
const scaled = (size: number) => ScreenScaler.scale(size, { baseModel: 1 });

/** A longer, modal form of the backup banner. The main screen does not mount it. */
export function SecureWalletPromptModal({ navigation }: { navigation: Navigation }) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const isVisible = useSelector((state: RootState) => state.user.protectWalletModalVisible);
  // Decides where the flow starts: a user who already has a password need not set one again.
  const passwordSet = useSelector((state: RootState) => state.user.passwordSet);

  const close = () => dispatch(protectWalletModalNotVisible());
  // With a password the flow opens at `AccountBackupStep1`. Without one no screen is named, so the
  // flow opens at its own first screen.
  const protect = () => {
    close();
    navigation.navigate('SetPasswordFlow', passwordSet ? { screen: 'AccountBackupStep1' } : undefined);
    trackReminder('ENGAGED', 'Modal');
  };
  const putOff = () => {
    close();
    trackReminder('DISMISSED', 'Modal');
  };
  // Reading more is recorded neither as engaged nor as dismissed. The dialog closes all the same,
  // so that it does not lie over the page.
  const learnMore = () => {
    close();
    openWebPage(LinkUrls.LEARN_MORE_URL, text('title'));
  };

  // The roles are swapped against the names of the props: the cancel button carries the main
  // action, `protect`, and the confirm button postpones. Exchanging the two handlers to match the
  // names would reverse what the labels promise. A request to close and the cross in the title row
  // postpone as well, so they are tracked like the button.
  return (
    <ConfirmCancelModal
      modalVisible={isVisible}
      verticalButtons
      cancelText={text('top_button')}
      cancelButtonMode="sign"
      onCancelPress={protect}
      confirmText={text('bottom_button')}
      confirmButtonMode="transparent-blue"
      onConfirmPress={putOff}
      onRequestClose={putOff}
    >
      <View testID="protect-wallet-modal" style={styles.body}>
        <View style={styles.titleRow}>
          <Text role="heading" style={[typography.heading, styles.title, { color: colors.text.default }]}>
            {text('title')}
          </Text>
          <IconButton name="close" size={20} label={strings('navigation.close')} onPress={putOff} />
        </View>
        <BackupPicture width={scaled(135)} height={scaled(160)} />
        <Sentence reset style={[typography.small, styles.text, { color: colors.text.default }]}>
          {text('text')}
          <Bold>{text('text_bold')}</Bold>
        </Sentence>
        <ThemedButton type="transparent-blue" onPress={learnMore}>
          {text('action')}
        </ThemedButton>
      </View>
    </ConfirmCancelModal>
  );
}

/**
 * The row's left padding is a counterweight to the cross on its right, which keeps the title near
 * the middle of the dialog.
 */
const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', paddingHorizontal: space.m },
  titleRow: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingLeft: touchTarget },
  title: { flex: 1, textAlign: 'center' },
  text: { textAlign: 'center', paddingHorizontal: space.m },
});
