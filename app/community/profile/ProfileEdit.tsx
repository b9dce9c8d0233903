/*
 * Arranges a portrait, a caption, two text fields and a button in one centred column that scrolls
 * around the keyboard. All measures follow from the window's width, so the column keeps its
 * proportions on any screen. What is typed stays inside each IconTextInput and does not reach this
 * component, which holds no state of its own.
 */
import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { RoundedTextButton } from 'app/components/UI/buttons/RoundedTextButton';
import type { HeaderNavigation } from 'app/components/UI/headers/headerControls';
import { getOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { strings } from 'app/i18n/strings';
import { PersonPicture } from 'app/images/PersonPicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { space, typography } from 'app/theme/scale';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { KeyboardScrollView } from 'platform/keyboard';
import { IconTextInput } from './IconTextInput';

/**
 * Defined outside the component, so useHeader receives the same function at every render. The
 * colours come in as an argument, which lets the header follow the theme.
 */
const header = (colors: ThemeColors, navigation: HeaderNavigation) =>
  getOnboardingNavbarOptions(colors, navigation, strings('kelda.wallet.sign_connect'));

/** The look of a profile form for the wallet. It stores nothing: the profile is edited in `EditInfo`. */
export function ProfileEdit({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  // Read through the hook and not once at loading, so a rotation or a resized window lays the
  // column out anew.
  const screen = useWindowDimensions().width;
  // Fields and button share this width. On a window 400 wide they measure 240, and the portrait
  // 80.
  const width = screen * 0.6;
  useHeader(navigation, header);

  return (
    <KeyboardScrollView
      testID="profile-edit"
      style={{ backgroundColor: colors.background.default }}
      contentContainerStyle={styles.column}
    >
      <PersonPicture size={screen / 5} />
      <Text style={[typography.small, { color: colors.text.alternative }]}>点击上传头像</Text>
      <IconTextInput
        icon="circle-user"
        placeholder={strings('kelda.profile.placeholder_input_username')}
        width={width}
      />
      <IconTextInput
        icon="pencil"
        placeholder={strings('kelda.profile.placeholder_input_signture')}
        width={width}
      />
      <RoundedTextButton
        btnText={strings('kelda.wallet.connect_wallet')}
        style={[styles.button, { width }]}
      />
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingVertical: space.xxxl, gap: space.l },
  button: { height: 48, marginTop: space.xl },
});
