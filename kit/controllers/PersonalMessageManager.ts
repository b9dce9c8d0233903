/*
 * Prepares `personal_sign` requests for the shared message handling: the text to sign is checked
 * and turned into hex.
 */
import { messageToHex } from '../keyrings/personalMessage';
import { AbstractMessageManager, type MessageParams } from './AbstractMessageManager';

/** Requests of `personal_sign`. */
export class PersonalMessageManager extends AbstractMessageManager {
  readonly name = 'PersonalMessageManager';
  protected readonly type = 'personal_sign';

  /** Resolves with the signature. */
  addUnapprovedMessageAsync(params: MessageParams): Promise<string> {
    return this.add(params);
  }

  protected normalize(params: MessageParams): MessageParams {
    if (typeof params.data !== 'string') throw new Error('the message must be a text');
    // Copies the params, so the caller's object keeps its original text.
    return { ...params, data: messageToHex(params.data) };
  }
}
