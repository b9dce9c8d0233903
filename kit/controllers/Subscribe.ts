/** Lets a controller subscribe to another controller's state without depending on that controller. */
export type Subscribe<State> = (listener: (state: State) => void) => unknown;
