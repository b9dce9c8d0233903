import { Text, type TextProps } from 'react-native';
import { strings } from 'app/i18n/strings';
import { typography } from 'app/theme/scale';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import type { TransactionRecord } from 'kit/transactions/TransactionRecord';

const tones = {
  confirmed: (colors: ThemeColors) => colors.success.default,
  pending: (colors: ThemeColors) => colors.secondary.default,
  failed: (colors: ThemeColors) => colors.error.default,
  plain: (colors: ThemeColors) => colors.text.default,
};

function ToneText({ tone, style, ...text }: TextProps & { tone: keyof typeof tones }) {
  const { colors } = useTheme();
  return <Text {...text} style={[typography.smallBold, { color: tones[tone](colors) }, style]} />;
}

export const ConfirmedText = (props: TextProps) => <ToneText tone="confirmed" {...props} />;
export const PendingText = (props: TextProps) => <ToneText tone="pending" {...props} />;
export const FailedText = (props: TextProps) => <ToneText tone="failed" {...props} />;

const forms: Record<string, typeof ConfirmedText> = {
  confirmed: ConfirmedText,
  completed: ConfirmedText,
  pending: PendingText,
  submitted: PendingText,
  failed: FailedText,
  cancelled: FailedText,
};

interface StatusLabelProps {
  /** Of a transaction, also capitalised, or of a fiat order, in capitals. */
  status: string;
  /** Where the texts stand. */
  context?: string;
}

export function StatusLabel({ status, context = 'transaction' }: StatusLabelProps) {
  const key = status.toLowerCase();
  if (!Object.hasOwn(forms, key)) return <ToneText tone="plain">{status}</ToneText>;
  const Form = forms[key];
  return <Form>{strings(`${context}.${key}`)}</Form>;
}

/** A record stays "submitted" until the chain has used its nonce; the user should see how far it is. */
export function TransactionStatusLabel({ record }: { record: TransactionRecord }) {
  const { status, cancellation, delivery } = record;
  if (status === 'submitted' && cancellation)
    return <PendingText>{strings('transaction.cancelling')}</PendingText>;
  if (status === 'approved' || (status === 'submitted' && delivery === 'stopped'))
    return <FailedText>{strings('transaction.not_sent')}</FailedText>;
  return <StatusLabel status={status} />;
}
