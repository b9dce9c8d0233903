import * as StoreReview from 'expo-store-review';

export const canReview = (): Promise<boolean> => StoreReview.isAvailableAsync();

/** Nobody tells whether the dialog was really shown. */
export const requestReview = (): Promise<void> => StoreReview.requestReview();
