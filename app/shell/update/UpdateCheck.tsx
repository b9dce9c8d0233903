import { useEffect, useState } from 'react';
import { ServiceApi, type AppUpdateInfo } from 'app/service/ServiceApi';
import { deviceInfo } from 'platform/deviceInfo';
import type { UpdateVersionDialog } from './UpdateVersionDialog';

interface DueUpdate {
  info: AppUpdateInfo;
  /** Loaded only then: most starts have no update to offer. */
  Dialog: typeof UpdateVersionDialog;
}

async function dueUpdate(): Promise<DueUpdate | undefined> {
  const reply = await ServiceApi.getShouldUpdateVersion({
    packageName: 'fi.tavrin.app',
    currentVersion: deviceInfo.buildNumber,
    device: '2',
  });
  const info = reply && 'code' in reply && String(reply.code) === '1' ? reply.data : undefined;
  if (!info?.isUpdate) return undefined;
  return { info, Dialog: (await import('./UpdateVersionDialog')).UpdateVersionDialog };
}

/** Asks the back end once whether a new version is due, and offers it when `mayShow` allows. */
export function UpdateCheck({ mayShow }: { mayShow: boolean }) {
  const [update, setUpdate] = useState<DueUpdate>();
  useEffect(() => void dueUpdate().then(setUpdate, () => undefined), []);
  if (!update || !mayShow) return null;
  return <update.Dialog updatedata={update.info} changeisShow={() => setUpdate(undefined)} />;
}
