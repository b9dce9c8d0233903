export const forbidScreenshots = async (): Promise<boolean> => true;
export const allowScreenshots = async (): Promise<boolean> => true;
