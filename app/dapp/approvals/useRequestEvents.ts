import { useEffect, useEffectEvent } from 'react';
import type { EventParams } from 'app/analytics/Analytics';
import { track, type EventName } from 'app/analytics/track';
import { Engine } from 'app/engine/Engine';
import { getAddressAccountType } from 'app/engine/keyrings';
import type { PageMeta } from './queue/ApprovalRequest';

/** Sends an event about a page's request. Without a readable address or a known account it sends none. */
export function trackRequest(name: EventName, page: PageMeta | undefined, own: () => EventParams): void {
  try {
    const { type, chainId } = Engine.context.NetworkController.state.provider;
    track(name, {
      dapp_host_name: new URL(page?.url ?? '').host,
      dapp_url: page?.url,
      network_name: type,
      chain_id: chainId,
      ...own(),
    });
  } catch {
    // An analytics error must never block the user's answer.
  }
}

/** Sends `started` when a sheet first shows, and gives the way to send its later events. */
export function useRequestEvents(started: EventName, page?: PageMeta, own?: EventParams) {
  const trackOwn = (name: EventName) =>
    trackRequest(name, page, () => ({
      account_type: getAddressAccountType(Engine.context.PreferencesController.state.selectedAddress),
      ...own,
    }));
  const trackStart = useEffectEvent(() => trackOwn(started));
  useEffect(() => trackStart(), []);
  return trackOwn;
}
