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

/** Reports uncaught errors to the listener, without changing how the system handles them. */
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
  // In development, React Native itself tracks and shows unhandled rejections.
  if (__DEV__) return;
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, rejection) => listener(rejection),
  });
}
