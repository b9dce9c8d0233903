/** Animations of opacity and position run beside the script thread on the phone. */
export const nativeDriver = true;
