/** Screens that the route table names and the app does not have yet. Their routes open nothing. */
export const missingScreens: Record<string, string> = {};
