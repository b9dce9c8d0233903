import { AGREED, METRICS_OPT_IN } from 'app/StorageKeys';
import * as crashReporter from 'platform/crashReporter';
import { defaultPreferences } from 'platform/storage';

const NOT_AN_ERROR = 'error to capture is not an error instance';

/** Traces and failures for the crash reporter. Nothing leaves the phone before the user agreed. */
export class AppLogger {
  static async log(...args: unknown[]): Promise<void> {
    if (await agreed()) crashReporter.addBreadcrumb(toJson(args));
  }

  static async error(error?: unknown, extra?: unknown): Promise<void> {
    if ((!error && !extra) || !(await agreed())) return;
    const details = typeof extra === 'string' ? { message: extra } : extra;
    crashReporter.captureException(toError(error, extra), details as Record<string, unknown> | undefined);
  }

  static async message(...args: unknown[]): Promise<void> {
    if (await agreed()) crashReporter.captureMessage(toJson(args));
  }
}

async function agreed(): Promise<boolean> {
  try {
    return (await defaultPreferences.getItem(METRICS_OPT_IN)) === AGREED;
  } catch {
    return false;
  }
}

function toError(error: unknown, extra: unknown): Error {
  if (error instanceof Error) return error;
  if (error) return Object.assign(new Error(describe(error)), { originalError: error });
  const message = typeof extra === 'object' && (extra as { message?: unknown }).message;
  return new Error(message ? String(message) : describe(extra));
}

function describe(value: unknown): string {
  if (typeof value === 'string') return value;
  return typeof value === 'object' ? toJson(value) : NOT_AN_ERROR;
}

/** Errors and big integers have no JSON form of their own. */
function toJson(value: unknown): string {
  try {
    return JSON.stringify(value, (_key, part) => {
      if (part instanceof Error) return `${part.name}: ${part.message}`;
      return typeof part === 'bigint' ? part.toString() : part;
    });
  } catch {
    return String(value);
  }
}
