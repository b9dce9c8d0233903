/** The envelope of accounts and orders: a refusal has another status and its text. */
export const accepted = (data: unknown = null) => ({ status: 0, message: '', data });
export const refused = (message: string) => ({ status: 1, message, data: null });
