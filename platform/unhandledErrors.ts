interface ErrorUtils {
  getGlobalHandler(): (error: unknown, fatal?: boolean) => void;
  setGlobalHandler(handler: (error: unknown, fatal?: boolean) => void): void;
}
interface PromiseTracking {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, rejection: unknown): void;
  }): void;
}

/** Tells errors that nobody caught, and leaves what the system does with them as it is. */
export function onUnhandledError(listener: (error: unknown) => void): void {
  const { ErrorUtils, HermesInternal } = globalThis as {
    ErrorUtils?: ErrorUtils;
    HermesInternal?: PromiseTracking;
  };
  const before = ErrorUtils?.getGlobalHandler();
  ErrorUtils?.setGlobalHandler((error, fatal) => {
    listener(error);
    before?.(error, fatal);
  });
  // While developing, the toolkit itself follows rejected promises and shows them.
  if (__DEV__) return;
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, rejection) => listener(rejection),
  });
}
