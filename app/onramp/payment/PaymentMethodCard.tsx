/*
 * Shows one payment method as a thin box: icon, name and logos in a row, then a rule, then the
 * delay and the limit in one line. The id picks the icon and the logos from the table of known
 * methods, while delay and amount tier are turned into words. Either of the two may be absent, and
 * the dot between them appears only when both are there.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import type { PaymentMethodRecord } from '../client/records';
import { Row, Rule } from '../parts/Row';
import { SelectableBox } from '../parts/SelectableBox';
import { Wordmark } from '../parts/Wordmark';
import { getPaymentMethodIcon, knownMethod } from './knownMethods';
import { delayText, limitText } from './paymentTexts';

interface PaymentMethodCardProps {
  method: PaymentMethodRecord;
  highlighted: boolean;
  /**
   * Goes to the box together with `highlighted`; without it the card cannot be pressed.
   */
  onPress?: () => void;
}

/** One way to pay, with how long it takes and how much it allows. */
export function PaymentMethodCard({
  method: { id, name, delay, amountTier },
  ...box
}: PaymentMethodCardProps) {
  const { colors } = useTheme();
  // The amount tier is a pair of tier and count: [2, 4] gives two dollar signs in the text's
  // colour, two muted ones and the medium limit. Should the tier exceed the count, the minimum
  // caps the signs and the maximum with 0 keeps `repeat` from a negative count, on which it
  // throws.
  return (
    <SelectableBox testID={`method ${id}`} thin {...box}>
      <Row>
        <View style={[styles.icon, { backgroundColor: colors.background.default }]}>
          <Icon name={getPaymentMethodIcon(id)} size={16} />
        </View>
        <ThemedText big bold style={styles.fill}>
          {name}
        </ThemedText>
        <PaymentLogos id={id} />
      </Row>
      <Rule />
      <View style={styles.line}>
        <Icon name="clock" size={14} color={colors.icon.alternative} />
        <ThemedText small grey style={styles.fill}>
          {delay && delayText(delay)}
          {delay && amountTier ? ' • ' : null}
          {amountTier && (
            <>
              {'$'.repeat(Math.min(...amountTier))}
              <ThemedText reset style={{ color: colors.icon.muted }}>
                {'$'.repeat(Math.max(0, amountTier[1] - amountTier[0]))}
              </ThemedText>{' '}
              {limitText(amountTier)}
            </>
          )}
        </ThemedText>
      </View>
    </SelectableBox>
  );
}

/**
 * Each logo's text is also its key, so the logos of one method must differ.
 */
const PaymentLogos = ({ id }: { id: string }) => (
  <View style={styles.logos}>
    {knownMethod(id).logos.map(logo => (
      <Wordmark key={logo}>{logo}</Wordmark>
    ))}
  </View>
);

const styles = StyleSheet.create({
  icon: { padding: space.s, borderRadius: radius.s },
  fill: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  logos: { alignItems: 'flex-end', gap: space.xxs },
});
