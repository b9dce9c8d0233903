import { Engine } from 'app/engine/Engine';
import type { ApprovalData } from '../queue/ApprovalRequest';

const managers = {
  eth: 'MessageManager',
  personal: 'PersonalMessageManager',
  typed: 'TypedMessageManager',
} as const;

/** Signs what the manager holds for the request, and hands the signature to whoever waits for it. */
export async function signMessage({ signType, messageParams }: ApprovalData['SIGN_MESSAGE']): Promise<void> {
  const { KeyringController: keyring, [managers[signType]]: manager } = Engine.context;
  const approved = await manager.approveMessage(messageParams);
  const sign = {
    eth: () => keyring.signMessage(approved),
    personal: () => keyring.signPersonalMessage(approved),
    typed: () => keyring.signTypedMessage(approved, messageParams.version!),
  }[signType];
  manager.setMessageStatusSigned(messageParams.vexelId!, await sign());
}
