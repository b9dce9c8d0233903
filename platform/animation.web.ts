export const animateNextLayout = (): void => {};
