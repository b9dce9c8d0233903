import { Component, type ErrorInfo, type ReactNode } from 'react';
import { AppLogger } from 'app/engine/AppLogger';

interface Props {
  /** Names the component in reports. */
  componentLabel: string;
  onError?: () => void;
  children: ReactNode;
}

/** What fails to draw inside is left out for good, and the screen around it goes on. */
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
