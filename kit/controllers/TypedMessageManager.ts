import { hashTypedData, type TypedDataVersion } from '../keyrings/typedData';
import { AbstractMessageManager, type MessageParams } from './AbstractMessageManager';

export interface TypedMessageParams extends MessageParams {
  version?: TypedDataVersion;
}

/** Requests of `eth_signTypedData` in its three versions. */
export class TypedMessageManager extends AbstractMessageManager<TypedMessageParams> {
  readonly name = 'TypedMessageManager';
  protected readonly type = 'eth_signTypedData';

  /** Resolves with the signature. */
  addUnapprovedMessageAsync(params: TypedMessageParams, version: TypedDataVersion): Promise<string> {
    return this.add({ ...params, version });
  }

  protected normalize(params: TypedMessageParams): TypedMessageParams {
    // Hashing validates the data, so that a malformed request fails before the user is asked.
    hashTypedData(params.data, params.version!);
    return params;
  }
}
