import { AppLogger } from 'app/engine/AppLogger';
import { PreventScreenshot } from './PreventScreenshot';

const guards = new Set<object>();

/** No screenshots from `ready` on, until every guard has been released. */
export function guardScreenshots(): { ready: Promise<unknown>; release(): void } {
  const guard = {
    ready: PreventScreenshot.forbid().catch(AppLogger.error),
    release() {
      if (guards.delete(guard) && !guards.size) PreventScreenshot.allow().catch(AppLogger.error);
    },
  };
  guards.add(guard);
  return guard;
}
