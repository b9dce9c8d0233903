import { settings } from 'app/buildSettings';
import { getHost } from 'app/engine/browserInput';
import { hexToText } from 'kit/keyrings/personalMessage';
import type { ApprovalRequest } from '../queue/ApprovalRequest';
import { type MessageLine, outlineTypedData } from './outlineTypedData';

type SignatureRequest = Pick<ApprovalRequest<'SIGN_MESSAGE'>, 'origin' | 'page' | 'data'>;

/** Control characters, and the marks that turn the direction of writing round. */
const UNSEEN = /[\0-\x08\x0b\x0c\x0e-\x1f\x7f\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;
const visible = (text?: string) => text?.replace(UNSEEN, '\ufffd');

/**
 * Whether to hide the message: when publishing, our own web app asks to sign long records that mean nothing to the
 * user.
 */
function isMasked({ origin, page }: SignatureRequest): boolean {
  const address = `${page?.url?.split(/[?#]/)[0]}/`;
  return origin === getHost(settings.webAppUrl) && address.startsWith(`${settings.webAppUrl}/publish/`);
}

/** Bytes that are not valid UTF-8 would all look alike as text, so they are shown as hex. */
function personalText(data: string): string {
  const text = hexToText(data);
  return text.includes('\ufffd') ? data : text;
}

/** What the user is asked to sign, as lines to read. */
export function messageLines(request: SignatureRequest): MessageLine[] {
  const { signType, messageParams } = request.data;
  const { data, version = 'V1' } = messageParams;
  if (isMasked(request)) return [{ depth: 0, value: '*'.repeat(70) }];
  const lines: MessageLine[] =
    signType === 'typed'
      ? outlineTypedData(data, version)
      : [{ depth: 0, value: signType === 'personal' ? personalText(String(data)) : String(data) }];
  return lines.map(({ depth, name, value }) => ({ depth, name: visible(name), value: visible(value) }));
}
