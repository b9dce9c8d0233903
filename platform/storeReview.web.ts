export const canReview = async (): Promise<boolean> => false;

export async function requestReview(): Promise<void> {
  throw new Error('A browser has no store review');
}
