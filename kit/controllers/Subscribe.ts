/** How a controller hears of another one's state without knowing it. */
export type Subscribe<State> = (listener: (state: State) => void) => unknown;
