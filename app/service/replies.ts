/** No response came, or an unreadable one. Every check below, such as `isAccepted` and `isRefused`, is false for it. */
export type ApiFailure = Error & {
  status: '406';
  description?: string;
  code?: undefined;
  success?: undefined;
  data?: undefined;
};

/** Accepted when `isAccepted` says so; a refusal has its text in `message`. */
export interface StatusEnvelope<Data = unknown> {
  status?: number | string;
  message?: string;
  data?: Data;
}

/** Accepted when `code` is 1. */
export interface CodeEnvelope<Data = unknown> {
  code?: number | string;
  data?: Data;
}

/** Accepted when `success` is true. */
export interface SuccessEnvelope<Data = unknown> {
  success?: boolean;
  errorMsg?: string | number;
  message?: string;
  data?: Data;
}

export const isAccepted = <Data>(
  reply: StatusEnvelope<Data> | ApiFailure,
): reply is StatusEnvelope<Data> & { status: 0 | '0' } => reply?.status === 0 || reply?.status === '0';

/**
 * Whether the back end clearly rejected the request. After a network, server or gateway error, it is unknown whether
 * the request was carried out.
 */
export function isRefused(reply: StatusEnvelope | ApiFailure): boolean {
  const status = Number(reply?.status);
  return !(reply instanceof Error) && !!status && !(status >= 500 && status < 600);
}
