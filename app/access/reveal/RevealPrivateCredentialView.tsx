/*
 * Takes the wallet password, then has the user hold a button in a sheet before the recovery phrase
 * or private key appears. Confirming the password only opens the sheet; what was typed is tried
 * when the hold is complete, through `useCredential`. A non-empty credential then switches the
 * screen from the password field to the secret, while a failure leaves the field in place with a
 * warning. The credential's name, from the prop or the route, picks both the texts and the secret.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useHeader } from 'app/components/hooks/useHeader';
import { useScreenshotGuard } from 'app/components/hooks/useScreenshotGuard';
import { ActionFrame } from 'app/components/UI/buttons/ActionFrame';
import { ButtonReveal } from 'app/components/UI/buttons/ButtonReveal';
import { pop, type HeaderNavigation, type HeaderOptions } from 'app/components/UI/headers/headerControls';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { TextField } from 'app/components/UI/inputs/TextField';
import { Icon } from 'app/components/UI/pictures/Icon';
import { InfoSheet } from 'app/components/UI/sheets/InfoSheet';
import { Bold, Sentence } from 'app/components/UI/text/Sentence';
import { TextLink } from 'app/components/UI/text/TextLink';
import { strings } from 'app/i18n/strings';
import { LinkUrls } from 'app/navigation/links';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { openUrl } from 'platform/links';
import { RevealedCredential } from './RevealedCredential';
import { trackRevealCancelled } from './revealEvents';
import { useCredential } from './useCredential';

export interface RevealPrivateCredentialViewProps {
  /** "seed_phrase" or "private_key"; else the route says it. */
  privateCredentialName?: string;
  /**
   * When true, no header is set and the view itself keeps its content below the top safe area.
   */
  navBarDisabled?: boolean;
  /** Closes the view when it is shown outside a navigator. */
  cancel?: () => void;
  /**
   * Used for the header, and for leaving when there is no `cancel`.
   */
  navigation?: HeaderNavigation & { setOptions(options: HeaderOptions): void };
  route?: { params?: { privateCredentialName?: string } };
}

const PRIVATE_KEY = 'private_key';

/** Shows the recovery phrase or the selected account's key to whoever knows the password and holds the button. */
export function RevealPrivateCredentialView({
  privateCredentialName,
  navBarDisabled = false,
  cancel,
  navigation,
  route,
}: RevealPrivateCredentialViewProps) {
  const { colors } = useTheme();
  // The prop wins over the route, and with neither it is the phrase. The name also completes text
  // keys, such as `reveal_credential.seed_phrase_title`, so a new name needs its own texts.
  const name = privateCredentialName ?? route?.params?.privateCredentialName ?? 'seed_phrase';
  // Any other name counts as the phrase.
  const isPrivateKey = name === PRIVATE_KEY;
  const [password, setPassword] = useState('');
  const [isModalVisible, setModalVisible] = useState(false);
  const { credential, warning, reveal } = useCredential(isPrivateKey);
  // The hook starts with an empty string and sets the secret only after a successful reveal, so no
  // separate flag has to be kept in step.
  const unlocked = credential !== '';

  // The header options are built once for each name, not again at every letter typed into the
  // password field.
  useHeader(
    navBarDisabled ? undefined : navigation,
    useMemo(() => titleHeader(`reveal_credential.${name}_title`), [name]),
  );

  useScreenshotGuard();

  const leave = () => {
    // Once the secret is shown, the same button reads "done", and leaving is no longer a
    // cancellation.
    if (!unlocked) trackRevealCancelled(isPrivateKey, { view: 'Enter password' });
    if (cancel) cancel();
    else pop(navigation);
  };

  // For a sheet that is closed without holding the button. `onReveal` sets the state itself
  // instead of calling this, because a completed hold must not be tracked as cancelled.
  const dismissSheet = () => {
    trackRevealCancelled(isPrivateKey, { view: 'Hold to reveal' });
    setModalVisible(false);
  };

  const content = (
    <View style={styles.fill} testID="reveal-private-credential-screen">
      <ActionFrame
        cancelText={strings(unlocked ? 'reveal_credential.done' : 'reveal_credential.cancel')}
        confirmText={strings('reveal_credential.confirm')}
        confirmButtonMode="confirm"
        onCancelPress={leave}
        onConfirmPress={() => setModalVisible(true)}
        showConfirmButton={!unlocked}
        confirmDisabled={!password}
        keyboardShouldPersistTaps="handled"
      >
        <View style={styles.content}>
          <Text style={[typography.small, { color: colors.text.default }]}>
            {isPrivateKey ? strings('reveal_credential.private_key_explanation') : <PhraseExplanation />}
          </Text>
          <View
            style={[
              styles.warning,
              { borderColor: colors.error.default, backgroundColor: colors.error.muted },
            ]}
          >
            <Icon name="eye-off-outline" size={24} color={colors.error.default} />
            <Text style={[typography.small, styles.fill, { color: colors.text.default }]}>
              {isPrivateKey ? (
                strings('reveal_credential.private_key_warning_explanation')
              ) : (
                <PhraseWarning />
              )}
            </Text>
          </View>
          {unlocked ? (
            <RevealedCredential credentialName={name} credential={credential} />
          ) : (
            <TextField
              testID="private-credential-password-text-input"
              label={strings('reveal_credential.enter_password')}
              placeholder="Password"
              secure
              value={password}
              onChangeText={setPassword}
              onSubmitEditing={() => setModalVisible(true)}
              autoCapitalize="none"
              error={warning}
              errorTestID="password-warning"
            />
          )}
        </View>
      </ActionFrame>
      <InfoSheet
        isVisible={isModalVisible}
        toggleModal={dismissSheet}
        title={strings('reveal_credential.keep_credential_safe', {
          credentialName: shortName(isPrivateKey),
        })}
        body={
          <HoldToReveal
            isPrivateKey={isPrivateKey}
            onReveal={() => {
              // The sheet closes before the password is tried, so that a warning about it can be
              // seen at the field below.
              setModalVisible(false);
              // Nothing has to wait or catch here: `reveal` turns its own failures into `warning`.
              // The password stays in the field, where it can be corrected.
              void reveal(password);
            }}
          />
        }
      />
    </View>
  );
  const ground = [styles.fill, { backgroundColor: colors.background.default }];
  return navBarDisabled ? (
    <SafeAreaView edges={['top']} style={ground}>
      {content}
    </SafeAreaView>
  ) : (
    <View style={ground}>{content}</View>
  );
}

/**
 * The phrase goes by its abbreviation here, in the title and on the button; the body of the sheet
 * uses the longer `srp_text`.
 */
const shortName = (isPrivateKey: boolean) =>
  strings(`reveal_credential.${isPrivateKey ? 'private_key_text' : 'srp_abbreviation_text'}`);

/**
 * An empty address makes the press do nothing, and a failure to open the page is ignored, as the
 * text can be read without it.
 */
const Link = ({ url, children }: { url: string; children: string }) => (
  <TextLink inline onPress={() => url && void openUrl(url).catch(() => undefined)}>
    {children}
  </TextLink>
);

function PhraseExplanation() {
  // The sentence comes in eight pieces whose places are fixed: 1 and 5 are links, 3 and 7 are
  // bold, the rest is plain. A translation must keep this order, or the wrong words become links.
  const texts = strings('reveal_credential.seed_phrase_explanation');
  return (
    <Sentence reset>
      {texts[0]}
      <Link url={LinkUrls.SRP_URL}>{texts[1]}</Link>
      {texts[2]}
      <Bold>{texts[3]}</Bold>
      {texts[4]}
      <Link url={LinkUrls.NON_CUSTODIAL_WALLET_URL}>{texts[5]}</Link>
      {texts[6]}
      <Bold>{texts[7]}</Bold>
    </Sentence>
  );
}

function PhraseWarning() {
  // Two pieces: the second is the part in bold.
  const [look, never] = strings('reveal_credential.seed_phrase_warning_explanation');
  return (
    <>
      {look}
      <Bold>{never}</Bold>
    </>
  );
}

function HoldToReveal({ isPrivateKey, onReveal }: { isPrivateKey: boolean; onReveal: () => void }) {
  const { colors } = useTheme();
  const credentialName = strings(`reveal_credential.${isPrivateKey ? 'private_key_text' : 'srp_text'}`);
  // Pieces 1 and 2 are alternatives: a private key shows 1 and the phrase shows 2. Pieces 0, 3 and
  // 4 are common to both.
  const texts = strings('reveal_credential.reveal_credential_modal', { credentialName });
  return (
    <View style={styles.sheet}>
      <Text style={[typography.body, { color: colors.text.default }]}>
        {texts[0]}
        <Bold>{texts[isPrivateKey ? 1 : 2]}</Bold>
        {texts[3]}
        <Link url={LinkUrls.KEEP_SRP_SAFE_URL}>{texts[4]}</Link>
      </Text>
      <ButtonReveal
        label={strings('reveal_credential.hold_to_reveal_credential', {
          credentialName: shortName(isPrivateKey),
        })}
        onLongPress={onReveal}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: space.xl, paddingBottom: 0, gap: space.l },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderWidth: 1,
    borderRadius: radius.m,
  },
  sheet: { gap: space.xl },
});
