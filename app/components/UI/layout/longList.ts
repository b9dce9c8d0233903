/** For a `FlatList` that can grow long: it draws a few rows at a time, so that touches get through, and only those near. */
export const longList = { windowSize: 5, maxToRenderPerBatch: 4 };
