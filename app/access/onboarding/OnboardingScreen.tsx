import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { chooseLanguage } from 'app/components/chooseLanguage';
import { useHeader } from 'app/components/hooks/useHeader';
import { RoundedTextButton } from 'app/components/UI/buttons/RoundedTextButton';
import { getTransparentBackOnboardingNavbarOptions } from 'app/components/UI/headers/navbarOptions';
import { DropdownSelect } from 'app/components/UI/inputs/DropdownSelect';
import { FadeOutCover } from 'app/components/UI/layout/FadeOutCover';
import { languageChoices } from 'app/i18n/languageChoices';
import { strings } from 'app/i18n/strings';
import { useLocale } from 'app/i18n/useLocale';
import { HeronPicture } from 'app/images/HeronPicture';
import { resetTo } from 'app/navigation/navigation';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { radius, space, touchTarget, typography } from 'app/theme/scale';
import { fontStyles, useTheme } from 'app/theme/theme';
import { TermsLink } from './TermsLink';

/** The first thing that people without a wallet see. */
export function OnboardingScreen({ navigation }: ScreenProps) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const current = useLocale();
  useHeader(navigation, getTransparentBackOnboardingNavbarOptions);

  return (
    <View
      testID="onboarding-screen"
      style={[styles.fill, { backgroundColor: colors.background.default, paddingBottom: space.xl + bottom }]}
    >
      <ScrollView style={styles.fill} contentContainerStyle={styles.body}>
        <Text testID="onboarding-screen-title" style={styles.title} />
        <HeronPicture size={Math.min(width / 4, 140)} />
        <Text accessibilityRole="header" style={[styles.name, { color: colors.text.default }]}>
          {strings('kelda.wallet.email_login_title')}
        </Text>
        <RoundedTextButton
          btnText={strings('kelda.wallet.email_login')}
          backgroundColor={colors.primary.default}
          fontColor={colors.primary.inverse}
          fontWeight="600"
          style={styles.button}
          onPress={() => navigation.navigate('SingleEmailBoarding')}
        />
        <Pressable accessibilityRole="button" style={styles.link} onPress={() => resetTo('HomeNav')}>
          {({ pressed }) => (
            <Text style={[typography.small, { color: colors.text.alternative, opacity: pressed ? 0.6 : 1 }]}>
              {strings('borvik.takelook')}
            </Text>
          )}
        </Pressable>
      </ScrollView>
      <View style={[styles.languages, { borderColor: colors.border.muted }]}>
        <DropdownSelect
          label={strings('borvik.selectlang')}
          selectedValue={current.replace('-', '_')}
          options={languageChoices}
          onValueChange={chooseLanguage}
        />
      </View>
      <TermsLink navigation={navigation} />
      <FadeOutCover />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: space.xl },
  title: { height: 0 },
  name: { ...fontStyles.light, fontSize: 34, lineHeight: 44, marginTop: space.l, marginBottom: space.xxxl },
  button: { width: '75%', maxWidth: 360, height: 48, borderRadius: radius.pill, borderWidth: 0 },
  link: { minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: space.l, marginTop: space.s },
  languages: {
    width: 132,
    height: 46,
    alignSelf: 'center',
    paddingHorizontal: space.m,
    marginBottom: space.l,
    borderWidth: 1,
    borderRadius: radius.m,
  },
});
