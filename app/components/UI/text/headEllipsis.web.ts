import type { TextStyle } from 'react-native';

/** A browser cuts a line only where its text ends, so a line that shall keep its end runs from the right. */
export const headEllipsis: TextStyle = { writingDirection: 'rtl' };
