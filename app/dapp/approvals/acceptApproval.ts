import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import type { ApprovalSheetProps } from './queue/ApprovalRequest';

/** The user's yes to a request of the approval controller. `then` runs only when the yes has counted. */
export function acceptApproval({ request, confirm }: ApprovalSheetProps, then?: () => void): void {
  confirm(() => {
    Engine.context.ApprovalController.accept(request.id, request.data);
    then?.();
  }).catch(AppLogger.error);
}
