export const KEYS = {
  DIGIT_1: '1',
  DIGIT_2: '2',
  DIGIT_3: '3',
  DIGIT_4: '4',
  DIGIT_5: '5',
  DIGIT_6: '6',
  DIGIT_7: '7',
  DIGIT_8: '8',
  DIGIT_9: '9',
  DIGIT_0: '0',
  PERIOD: 'PERIOD',
  BACK: 'BACK',
  INITIAL: 'INITIAL',
} as const;

export type Key = (typeof KEYS)[keyof typeof KEYS];

/** Gives the amount text after one more key. */
export type KeypadRule = (amount: string, key: Key) => string;

/** Without a separator only whole numbers can be typed; without `decimals` the fraction may have any length. */
export function keypadRule(separator: string | null, decimals = Infinity): KeypadRule {
  return (amount, key) => {
    if (key === KEYS.INITIAL) return '0';
    if (key === KEYS.BACK) return amount.slice(0, -1) || '0';
    const fraction = separator ? amount.split(separator)[1] : undefined;
    if (key === KEYS.PERIOD)
      return separator && fraction === undefined ? (amount || '0') + separator : amount;
    if (fraction !== undefined && fraction.length >= decimals) return amount;
    return amount === '0' ? key : amount + key;
  };
}
