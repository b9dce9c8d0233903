import { Component, lazy, Suspense, type ErrorInfo, type ReactNode } from 'react';
import { settings } from 'app/buildSettings';
import { ClipboardHelper } from 'app/components/ClipboardHelper';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { alert } from 'platform/alert';
import { onAppState } from 'platform/appState';
import { openUrl } from 'platform/links';
import { ErrorScreen } from './ErrorScreen';

const RevealPrivateCredentialView = lazy(() =>
  import('../reveal/RevealPrivateCredentialView').then(m => ({ default: m.RevealPrivateCredentialView })),
);

const openTicket = () => {
  if (settings.ticketUrl) openUrl(settings.ticketUrl).catch(() => undefined);
};

interface Props {
  /** Names the view in reports. */
  view: string;
  children: ReactNode;
}

interface State {
  /** Wrapped in an object, because the thrown value itself may be null or undefined. */
  caught: { error: unknown } | null;
  backupSeedphrase?: boolean;
}

/** When the view inside fails, people can still try again, report it, and save their recovery phrase. */
export class ViewErrorBoundary extends Component<Props, State> {
  override state: State = { caught: null };

  static getDerivedStateFromError = (error: unknown): State => ({ caught: { error } });

  private stopListening?: () => void;

  override componentDidMount(): void {
    // No lock screen may be there to cover the phrase, so it goes as soon as the user leaves the app.
    this.stopListening = onAppState(state => {
      if (state === 'background' && this.state.backupSeedphrase) this.cancelExportSeedphrase();
    });
  }

  override componentWillUnmount(): void {
    this.stopListening?.();
  }

  override componentDidCatch(error: unknown, errorInfo: ErrorInfo): void {
    void AppLogger.error(error, { View: this.props.view, ...errorInfo });
  }

  resetError = () => this.setState({ caught: null });
  showExportSeedphrase = () => this.setState({ backupSeedphrase: true });
  cancelExportSeedphrase = () => this.setState({ backupSeedphrase: false });

  copyErrorToClipboard = async () => {
    await ClipboardHelper.setString(this.errorMessage());
    alert(strings('error_screen.copied_clipboard'), '', [{ text: strings('error_screen.ok') }], {
      cancelable: true,
    });
  };

  errorMessage = () => `View: ${this.props.view}\n${this.state.caught?.error}`;

  override render() {
    if (this.state.backupSeedphrase)
      return (
        <Suspense fallback={null}>
          <RevealPrivateCredentialView
            navBarDisabled
            privateCredentialName="seed_phrase"
            cancel={this.cancelExportSeedphrase}
          />
        </Suspense>
      );
    if (!this.state.caught) return this.props.children;
    return (
      <ErrorScreen
        errorMessage={this.errorMessage()}
        resetError={this.resetError}
        showExportSeedphrase={this.showExportSeedphrase}
        copyErrorToClipboard={this.copyErrorToClipboard}
        openTicket={openTicket}
      />
    );
  }
}
