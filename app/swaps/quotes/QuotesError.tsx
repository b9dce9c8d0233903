import { StyleSheet, View } from 'react-native';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { SafeScrollScreen } from 'app/components/UI/layout/SafeScrollScreen';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { ThemedTitle } from 'app/components/UI/text/ThemedTitle';
import { getErrorMessage } from 'app/engine/swaps';
import { space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';

/** Why there are no quotes, with the one thing that helps. */
export function QuotesError({ errorKey, onPress }: { errorKey: string; onPress: () => void }) {
  const { colors } = useTheme();
  const [title, message, action] = getErrorMessage(errorKey);
  return (
    <SafeScrollScreen contentContainerStyle={styles.page}>
      <View style={styles.message}>
        {errorKey === 'quotes-expired' ? (
          <Icon name="clock" size={56} color={colors.icon.alternative} />
        ) : (
          <Icon name="triangle-alert" size={56} color={colors.error.default} />
        )}
        <ThemedTitle hero centered>
          {title}
        </ThemedTitle>
        <ThemedText centered grey>
          {message}
        </ThemedText>
      </View>
      <ThemedButton type="blue" onPress={onPress}>
        {action}
      </ThemedButton>
    </SafeScrollScreen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: space.l },
  message: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.s, padding: space.xl },
});
