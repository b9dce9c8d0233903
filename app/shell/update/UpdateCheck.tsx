import { useEffect, useState } from 'react';
import { ServiceApi, type AppUpdateInfo } from 'app/service/ServiceApi';
import { deviceInfo } from 'platform/deviceInfo';
import { UpdateVersionDialog } from './UpdateVersionDialog';

async function dueUpdate(): Promise<AppUpdateInfo | undefined> {
  const reply = await ServiceApi.getShouldUpdateVersion({
    packageName: 'fi.tavrin.app',
    currentVersion: deviceInfo.buildNumber,
    device: '2',
  });
  return reply && 'code' in reply && String(reply.code) === '1' && reply.data?.isUpdate
    ? reply.data
    : undefined;
}

/** Asks the back end once whether a new version is due, and offers it when `mayShow` allows. */
export function UpdateCheck({ mayShow }: { mayShow: boolean }) {
  const [update, setUpdate] = useState<AppUpdateInfo>();
  useEffect(() => void dueUpdate().then(setUpdate, () => undefined), []);
  if (!update || !mayShow) return null;
  return <UpdateVersionDialog updatedata={update} changeisShow={() => setUpdate(undefined)} />;
}
