import { Component, type ErrorInfo, type ReactNode } from 'react';
import { AppLogger } from 'app/engine/AppLogger';

interface Props {
  /** Names the component in reports. */
  componentLabel: string;
  onError?: () => void;
  children: ReactNode;
}

/** If its children fail to render, renders nothing from then on, so that the rest of the screen keeps working. */
export class ComponentErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidCatch(error: unknown, errorInfo: ErrorInfo): void {
    this.props.onError?.();
    void AppLogger.error(error, { View: this.props.componentLabel, ...errorInfo });
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
