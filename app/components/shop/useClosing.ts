import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { later } from 'kit/controllers/later';

/**
 * Lets a page that has done its work stay for a moment before it closes. The time runs only while the page is in
 * front, so that it never closes another in its place.
 */
export function useClosing(milliseconds: number) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [isClosing, setClosing] = useState(false);
  useEffect(
    () => (isClosing && isFocused ? later(() => navigation.goBack(), milliseconds) : undefined),
    [isClosing, isFocused, milliseconds, navigation],
  );
  return [isClosing, () => setClosing(true)] as const;
}
