/*
 * Lays out ten digits, a separator key and a delete key, and turns each press into a new amount
 * text. It keeps no amount: `press` applies the currency's rule to the `value` prop and hands the
 * result to `onChange`, and the caller must pass that text back for the next key to build on it.
 */
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useKeypadCurrency } from './currencies';
import { KeypadGrid } from './KeypadGrid';
import { KEYS, type Key } from './keypadRule';

export interface KeypadChange {
  value: string;
  valueAsNumber: number;
  pressedKey: Key;
}

interface CurrencyKeypadProps {
  /** The amount as typed so far, "0" at first. The caller keeps it. */
  value: string;
  /** A currency code, or "native" for coins and tokens. */
  currency?: string;
  /** Told of every key, also of one that leaves the text as it is. */
  onChange: (change: KeypadChange) => void;
  style?: StyleProp<ViewStyle>;
  digitButtonStyle?: StyleProp<ViewStyle>;
  digitTextStyle?: StyleProp<TextStyle>;
  periodButtonStyle?: StyleProp<ViewStyle>;
  periodTextStyle?: StyleProp<TextStyle>;
  deleteButtonStyle?: StyleProp<ViewStyle>;
  deleteIcon?: ReactNode;
}

/**
 * The zero is missing here because it sits in the last row, between separator and delete.
 */
const DIGIT_ROWS: Key[][] = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
];
/**
 * In milliseconds. A shorter press on delete removes one character; holding it this long sends
 * `INITIAL`, which sets the text to "0".
 */
const HOLD_TO_CLEAR = 500;

/** The keys with which an amount of money is typed. */
export function CurrencyKeypad({ value, currency, onChange, style, ...look }: CurrencyKeypadProps) {
  const { handler, decimalSeparator } = useKeypadCurrency(currency);

  // `Number` understands just the point, so the currency's separator is swapped first: "12,5"
  // becomes 12.5, and an unfinished "0," becomes 0. Replacing one occurrence is enough, as the
  // rule adds no second separator. Text that is no number counts as 0.
  function press(pressedKey: Key) {
    const next = handler(value, pressedKey);
    const valueAsNumber = Number(next.replace(decimalSeparator ?? '.', '.')) || 0;
    onChange({ value: next, valueAsNumber, pressedKey });
  }

  // One string serves as React key, test id, face and the key passed to the rule.
  const digit = (key: Key) => (
    <KeypadGrid.Button
      key={key}
      testID={`keypad-${key}`}
      style={look.digitButtonStyle}
      textStyle={look.digitTextStyle}
      onPress={() => press(key)}
    >
      {key}
    </KeypadGrid.Button>
  );

  return (
    <KeypadGrid style={style}>
      {DIGIT_ROWS.map(row => (
        <KeypadGrid.Row key={row[0]}>{row.map(digit)}</KeypadGrid.Row>
      ))}
      <KeypadGrid.Row>
        <KeypadGrid.Button
          testID="keypad-period"
          style={look.periodButtonStyle}
          textStyle={look.periodTextStyle}
          disabled={!decimalSeparator}
          onPress={() => press(KEYS.PERIOD)}
        >
          {decimalSeparator}
        </KeypadGrid.Button>
        {digit(KEYS.DIGIT_0)}
        <KeypadGrid.DeleteButton
          testID="keypad-delete"
          style={look.deleteButtonStyle}
          icon={look.deleteIcon}
          onPress={() => press(KEYS.BACK)}
          onLongPress={() => press(KEYS.INITIAL)}
          delayLongPress={HOLD_TO_CLEAR}
        />
      </KeypadGrid.Row>
    </KeypadGrid>
  );
}
