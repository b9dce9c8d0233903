import { isHex } from 'viem/utils';
import { AbstractMessageManager, type MessageParams } from './AbstractMessageManager';

/** Requests of `eth_sign`: a bare hash, which may stand for anything. */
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
