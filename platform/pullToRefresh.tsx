import type { ReactNode } from 'react';
import { RefreshControl, type StyleProp, type ViewStyle } from 'react-native';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Of the indicator, and of the disc that carries it. */
  color: string;
  backgroundColor: string;
  /** The accessibility label of the control. */
  label: string;
  /** Passed by the scroll view that uses this as its `refreshControl`. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** For a list's `refreshControl`: pulling the list down from its top refreshes it. */
export function PullToRefresh({ color, backgroundColor, label: _label, ...control }: PullToRefreshProps) {
  return <RefreshControl {...control} colors={[color]} progressBackgroundColor={backgroundColor} />;
}
