import NetInfo from '@react-native-community/netinfo';

// Reachability checks are off, because polling an outside host would tell it about our users.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Tells the present state at once, then each change. */
export const onConnectivity = (listener: (online: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected !== null) listener(isConnected);
  });

export const isOnline = async (): Promise<boolean> => (await NetInfo.fetch()).isConnected !== false;
