import { html } from '../../Service';
import { escapeHtml, page } from '../page';
import { cryptoAmountOf, type Purchase } from './OrderBook';

/** A value as it may stand inside a script. */
const literal = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

/** Tells the browser build an address that it cannot read from a frame. The phone sees it by itself. */
const announce = (url: string) =>
  `if (parent !== window) parent.postMessage(JSON.stringify({ type: 'NAV_CHANGE', payload: { url: ${url} } }), '*');`;

/** Posts `choice` to its own address: "pay", "hold" or "leave". */
export const checkoutPage = (seller: string, purchase: Purchase) =>
  html(
    page(
      seller,
      `<table>
        <tr><th>You&nbsp;pay<td>${purchase.amount} ${escapeHtml(purchase.fiat)}
        <tr><th>You&nbsp;get<td>${cryptoAmountOf(purchase)} ${escapeHtml(purchase.crypto)}
        <tr><th>To<td>${escapeHtml(purchase.wallet)}
      </table>
      <form method="post">
        <button name="choice" value="pay">Pay</button>
        <button name="choice" value="leave">Leave</button>
        <p>For an order that stays pending until <code>POST /settle</code>:</p>
        <button name="choice" value="hold">Hold</button>
      </form>`,
    ),
  );

export const choiceOf = (body: string) => new URLSearchParams(body).get('choice');

/** Sends the buyer on to an address with further parameters. */
export function returnTo(address: string, params: Record<string, string> = {}, { announces = false } = {}) {
  const query = new URLSearchParams(params).toString();
  const url = literal(query ? `${address}${address.includes('?') ? '&' : '?'}${query}` : address);
  return html(
    page('One moment', `<script>${announces ? announce(url) : ''} location.replace(${url})</script>`),
  );
}

export const callbackPage = () =>
  html(page('Back to your wallet', `<script>${announce('location.href')}</script>`));
