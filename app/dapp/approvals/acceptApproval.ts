import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import type { ApprovalSheetProps } from './queue/ApprovalRequest';

/** Accepts a request of the approval controller. `then` runs only if the acceptance took effect. */
export function acceptApproval({ request, confirm }: ApprovalSheetProps, then?: () => void): void {
  confirm(() => {
    Engine.context.ApprovalController.accept(request.id, request.data);
    then?.();
  }).catch(AppLogger.error);
}
