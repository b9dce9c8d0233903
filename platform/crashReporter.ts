import { onUnhandledError } from './unhandledErrors';
import { scrub, scrubText } from './scrub';

interface CrashReporterSettings {
  /** Where reports go. */
  url: string;
  version: string;
  environment: string;
  /** Read before every report: while it gives false, nothing leaves the app. */
  consent(): Promise<boolean>;
  /** The fractions of errors and of navigation traces that are reported, from 0 to 1. */
  sampleRate: number;
  tracesSampleRate: number;
}

/** What a navigation container offers to whoever follows it. */
interface NavigationContainer {
  getCurrentRoute(): { name: string } | undefined;
  addListener(event: 'state', listener: () => void): () => void;
}

interface Report {
  kind: 'exception' | 'message' | 'trace';
  message: string;
  stack?: string;
  extra?: Record<string, unknown>;
}

const mostBreadcrumbs = 100;
let settings: CrashReporterSettings | undefined;
let breadcrumbs: { message: string; time: number }[] = [];
let lastSent = '';

/** Starts reporting; errors that nobody catches are reported too. */
export function startCrashReporter(given: CrashReporterSettings): void {
  const first = !settings;
  settings = given;
  if (first) onUnhandledError(error => captureException(error, { unhandled: true }));
}

/** Remembers what happened before an error. Leaves the app only with a report. */
export function addBreadcrumb(message: string): void {
  breadcrumbs = [
    ...breadcrumbs.slice(1 - mostBreadcrumbs),
    { message: scrubText(message), time: Date.now() },
  ];
}

export function captureException(error: unknown, extra?: Record<string, unknown>): void {
  if (Math.random() >= (settings?.sampleRate ?? 0)) return;
  const { name, message, stack, ...fields } =
    error instanceof Error
      ? { ...error, name: error.name, message: error.message, stack: error.stack }
      : { name: 'Error', message: String(error), stack: undefined };
  void send({ kind: 'exception', message: `${name}: ${message}`, stack, extra: { ...fields, ...extra } });
}

export function captureMessage(message: string): void {
  void send({ kind: 'message', message });
}

/** Follows the navigation: traces hold the names of routes, never their parameters. */
export const routingInstrumentation = {
  registerNavigationContainer(container: NavigationContainer): () => void {
    let from = container.getCurrentRoute()?.name;
    let since = Date.now();
    return container.addListener('state', () => {
      const route = container.getCurrentRoute()?.name;
      if (!route || route === from) return;
      if (Math.random() < (settings?.tracesSampleRate ?? 0)) {
        void send({ kind: 'trace', message: route, extra: { from, stayed: Date.now() - since } });
      }
      from = route;
      since = Date.now();
    });
  },
};

async function send({ kind, message, stack, extra }: Report): Promise<void> {
  try {
    if (!settings || !(await settings.consent())) return;
    const report = {
      kind,
      message: scrubText(message),
      stack: stack && scrubText(stack),
      extra: scrub(extra),
    };
    // Skips a report that is identical to the previous one.
    const same = JSON.stringify([kind, report.message, report.stack]);
    if (kind !== 'trace' && same === lastSent) return;
    if (kind !== 'trace') lastSent = same;
    const { url, version, environment } = settings;
    await fetch(`${url}/reports`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ ...report, breadcrumbs, version, environment }),
    });
  } catch {
    // A failed report is ignored, since reporting it could loop.
  }
}
