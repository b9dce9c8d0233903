import { either, flag, label, number, record, text, type Shape } from 'kit/shape/shapes';
import type { CodeEnvelope, StatusEnvelope, SuccessEnvelope } from '../replies';

const mark = either(text(100), number);
const message = label(2000);

/** For data that no caller reads. */
export const unread: Shape<unknown> = () => undefined;

export const withStatus = <Data>(data: Shape<Data>) =>
  record({ status: mark, message, data }) as Shape<StatusEnvelope<Data>>;

export const withCode = <Data>(data: Shape<Data>) =>
  record({ code: mark, data }) as Shape<CodeEnvelope<Data>>;

export const withSuccess = <Data>(data: Shape<Data>) =>
  record({ success: flag, errorMsg: mark, message, data }) as Shape<SuccessEnvelope<Data>>;

export const withData = <Data>(data: Shape<Data>) => record({ data }) as Shape<{ data?: Data }>;

const anyEnvelope = record({ status: number, code: number, success: flag, message });

/** For what is only reported to the back end, which may answer in any of its envelopes or with any other JSON. */
export const acknowledgement: typeof anyEnvelope = value => anyEnvelope(value) ?? {};
