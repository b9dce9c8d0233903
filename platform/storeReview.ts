import * as StoreReview from 'expo-store-review';

export const canReview = (): Promise<boolean> => StoreReview.isAvailableAsync();

/** The system does not report whether the dialog was really shown. */
export const requestReview = (): Promise<void> => StoreReview.requestReview();
