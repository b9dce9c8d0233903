/*
 * Draws a centred message from an icon, a title, a description and at most one button, inside the
 * scrolling body of the screen frame. Only the description is required; the title, the icon and
 * the button's label have defaults.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { Icon } from 'app/components/UI/pictures/Icon';
import { strings } from 'app/i18n/strings';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { OnRampScreenFrame } from './OnRampScreenFrame';

interface OnRampErrorPanelProps {
  title?: string;
  description: string;
  /** In place of the red cross. */
  icon?: ReactNode;
  /**
   * Replaces the default label about trying again. Given without `ctaOnPress` it shows nowhere.
   */
  ctaLabel?: string;
  /**
   * Decides whether there is a button at all.
   */
  ctaOnPress?: () => void;
}

/** Takes the place of a screen's content to say why it cannot go on, and what can be done. */
export function OnRampErrorPanel({ title, description, icon, ctaLabel, ctaOnPress }: OnRampErrorPanelProps) {
  const { colors } = useTheme();
  return (
    <OnRampScreenFrame.Body testID="onramp-error" contentContainerStyle={styles.panel}>
      <OnRampScreenFrame.Header
        title={title ?? strings('fiat_on_ramp_aggregator.error')}
        description={description}
      >
        {icon ?? <Icon name="close-circle-outline" size={48} color={colors.error.default} />}
      </OnRampScreenFrame.Header>
      {ctaOnPress ? (
        <ThemedButton type="confirm" containerStyle={styles.button} onPress={() => ctaOnPress()}>
          {ctaLabel ?? strings('fiat_on_ramp_aggregator.try_again')}
        </ThemedButton>
      ) : null}
    </OnRampScreenFrame.Body>
  );
}

/**
 * The body's content grows to fill the screen, so centring puts a short message in the middle,
 * while a long one can still scroll.
 */
const styles = StyleSheet.create({
  panel: { justifyContent: 'center', paddingBottom: space.xxxl },
  button: { marginHorizontal: space.xl },
});
