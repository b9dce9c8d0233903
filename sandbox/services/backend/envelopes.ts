/** The envelope of accounts and orders: a refusal has another status and its text. */
export const accepted = (data: unknown = null) => ({ status: 0, message: '', data });
export const refused = (message: string) => ({ status: 1, message, data: null });

/** The envelope of the community, of uploads and of applications. */
export const succeeded = (data: unknown = null) => ({ success: true, data, errorMsg: '', message: '' });
export const declined = (message: string, errorMsg: string | number = '') => ({
  success: false,
  data: null,
  errorMsg,
  message,
});
