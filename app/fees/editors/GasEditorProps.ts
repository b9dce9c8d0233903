import type { ReactNode } from 'react';
import type { EventParams } from 'app/analytics/Analytics';
import type { Fading } from '../controls/FadeOnChange';
import type { SelectorOption } from '../controls/HorizontalSelector';

/** What the market offers: cheap and slow, usual, fast. */
export type FeeOption = 'low' | 'medium' | 'high';

/** Decimal texts, as typed or as estimated: units of gas, and gwei for each of them. */
export interface FeeNumbers {
  suggestedGasLimit?: string | number;
  suggestedMaxPriorityFeePerGas?: string | number;
  suggestedMaxFeePerGas?: string | number;
  suggestedGasPrice?: string | number;
}

/** The props of both editors. They are controlled: the parent holds the numbers and receives every change. */
export interface GasEditorProps extends Fading {
  /** The screen that shows the editor, for analytics. */
  view: string;
  analyticsParams?: EventParams;
  selected?: FeeOption;
  gasFee?: FeeNumbers;
  onChange?: (gasFee: FeeNumbers, option?: FeeOption) => void;
  onCancel?: () => void;
  onSave?: (option?: FeeOption) => void;
  gasFeeNative?: string;
  gasFeeConversion?: string;
  primaryCurrency?: string;
  chainId?: string;
  /** Disables saving. `true` does so without showing a message. */
  error?: ReactNode;
  warning?: ReactNode;
  ignoreOptions?: readonly FeeOption[];
  extendOptions?: Partial<Record<FeeOption, Partial<SelectorOption<FeeOption>>>>;
  recommended?: { name: FeeOption; render: SelectorOption['topLabel'] };
  /** Below this option's price a fee counts as low. */
  warningMinimumEstimateOption?: FeeOption;
}
