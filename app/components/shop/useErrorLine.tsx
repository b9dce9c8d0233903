import { useEffect, useState } from 'react';
import { later } from 'kit/controllers/later';
import { ShopText } from './ShopText';

const SHOWN_FOR = 5000;

/** A line that says what went wrong and goes by itself, and the function that sets or clears it. */
export function useErrorLine() {
  // An object, so that setting the same text again restarts the timer.
  const [error, setError] = useState<{ text: string }>();
  useEffect(() => error && later(() => setError(undefined), SHOWN_FOR), [error]);
  const line = error && (
    <ShopText role="alert" ink="price">
      {error.text}
    </ShopText>
  );
  return [line, (text?: string) => setError(text ? { text } : undefined)] as const;
}
