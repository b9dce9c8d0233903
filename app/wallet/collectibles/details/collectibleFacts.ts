/*
 * Turns a collectible into rows of label and value in a fixed order. Each candidate becomes a list
 * of one or of none, and flattening removes the gaps. Links are decided apart from the values, so
 * an address that may not be opened is still shown as text.
 */
import { renderShortAddress } from 'app/engine/addresses';
import { getEtherscanBaseUrl } from 'app/engine/explorerLinks';
import { isMainNet, MAINNET } from 'app/engine/networks';
import { renderFromWei } from 'app/engine/numbers';
import { toLocaleDate } from 'app/i18n/dates';
import { strings } from 'app/i18n/strings';
import type { Collectible } from 'kit/controllers/CollectiblesController';
import { digits } from 'kit/shape/shapes';
import { openableLink } from '../openableLink';

export interface Fact {
  label: string;
  value: string;
  link?: string;
}

/** What is known of a collectible, without the facts that it lacks. */
export function collectibleFacts(collectible: Collectible, chainId: string, ipfsGateway: string): Fact[] {
  const { address, standard, lastSale, imageOriginal, externalLink } = collectible;
  // An unreadable time gives NaN, which is falsy, so the row for the sale's date is left out.
  const soldAt = Date.parse(lastSale?.event_timestamp ?? '');
  // `BigInt` throws on text such as "a lot", so the price is sifted before it gets there.
  const price = digits(lastSale?.total_price);
  // An empty value is dropped just like a missing one.
  const fact = (label: string, value: string | undefined, link?: string) =>
    value ? [{ label, value, link }] : [];
  return [
    fact(strings('collectible.collectible_token_standard'), standard),
    fact(strings('collectible.collectible_last_sold'), soldAt ? toLocaleDate(soldAt) : undefined),
    fact(strings('collectible.collectible_last_price_sold'), price && `${renderFromWei(BigInt(price))} ETH`),
    fact(strings('collectible.collectible_source'), imageOriginal, openableLink(imageOriginal, ipfsGateway)),
    fact(strings('collectible.collectible_link'), externalLink, openableLink(externalLink, ipfsGateway)),
    fact(
      strings('collectible.collectible_asset_contract'),
      renderShortAddress(address),
      isMainNet(chainId) ? `${getEtherscanBaseUrl(MAINNET)}/token/${address}` : undefined,
    ),
  ].flat();
}
