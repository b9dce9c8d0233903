import { isHex } from 'viem/utils';
import { AbstractMessageManager, type MessageParams } from './AbstractMessageManager';

/** Manages `eth_sign` requests. They sign a raw hash, so the user cannot see what they agree to. */
export class MessageManager extends AbstractMessageManager {
  readonly name = 'MessageManager';
  protected readonly type = 'eth_sign';

  /** Resolves with the signature. */
  addUnapprovedMessageAsync(params: MessageParams): Promise<string> {
    return this.add(params);
  }

  protected normalize(params: MessageParams): MessageParams {
    if (!isHex(params.data) || params.data.length !== 66)
      throw new Error('eth_sign requires 32 byte message hash');
    return params;
  }
}
