import { currentIpfsGateway } from 'app/components/UI/TokenLogos/currentIpfsGateway';
import type { Navigation } from 'app/navigation/routeTypes';
import { DappUrlHelper } from 'app/service/DappUrlHelper';
import { store } from 'app/store/store';
import { openableLink } from '../openableLink';
import type { DappEntry } from './DappEntry';

/** Opens a dapp in the modal browser. False when its address is no web address. */
export function openDapp({ url }: DappEntry, navigation?: Navigation): boolean {
  const link = openableLink(url, currentIpfsGateway(store.getState()));
  if (link) DappUrlHelper.gotoSimpleUrl(link, navigation);
  return !!link;
}
