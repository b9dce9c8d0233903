/** On the phone, opacity and position animations use the native driver. */
export const nativeDriver = true;
