import type { TextStyle } from 'react-native';

/** For a line that is cut at its start; `ellipsizeMode` does it on the phone. */
export const headEllipsis: TextStyle = {};
