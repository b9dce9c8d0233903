/*
 * Builds a home page that talks to the app around it in two ways. Each entry of the message list
 * becomes a button that carries its type and payload as JSON, and the inline script posts that
 * text unchanged on a click. Search and the removal of favourites are requests to the ethereum
 * provider instead. The favourites and the search engine are read from window globals, once at
 * load and again at the injection event.
 */
import { html, type Service } from '../Service';
import type { World } from '../World';
import { escapeHtml, page, providerScript } from './page';

/** One button for each thing that the web app can ask of the wallet. */
const messages = ({ url }: World): [label: string, type: string, payload?: object][] => [
  ['Sign in', 'KELDA_WEB_SIGN_LOGIN', { signatureBody: 'token-from-the-web-app' }],
  ['日本語', 'KELDA_SWITCH_LANGUAGE', { language: 'ja' }],
  ['Terms', 'KELDA_OPEN_SIMPLE_WEBVIEW', { url: `${url}/pages/docs/terms-of-service`, title: 'Terms' }],
  ['Settings', 'KELDA_OPEN_SETTINGS'],
  ['My QR code', 'KELDA_OPEN_MY_QRCODE'],
  ['Scan a code', 'KELDA_WEB_SCAN_CODE'],
  ['Chat', 'KELDA_OPEN_CHAT_MESSAGE', { fromAddress: '', avatarUrl: '', nickName: 'Ann' }],
  ['Messages', 'KELDA_OPEN_MESSAGE'],
  ['Wallet', 'KELDA_OPEN_WALLET'],
];

/**
 * The script looks up its elements as soon as it runs, so it has to stand after them in the page.
 * Names of favourites are set as text, so markup in them shows as plain characters.
 */
const script = `
  for (const button of document.querySelectorAll('[data-message]'))
    button.onclick = () => ReactNativeWebView.postMessage(button.dataset.message);
  document.getElementById('search').onclick = () => ethereum.request({ method: 'vexel_showAutocomplete' });
  const make = (tag, fields) => Object.assign(document.createElement(tag), fields);
  function showFavorites() {
    const rows = (window.__vxFavorites || []).map(({ name, url }) => {
      const remove = () => ethereum.request({ method: 'vexel_removeFavorite', params: [url] });
      const row = make('li');
      row.append(make('a', { href: url, textContent: name }), ' ', make('button', { textContent: 'Remove', onclick: remove }));
      return row;
    });
    document.getElementById('favorites').replaceChildren(...rows);
    document.getElementById('engine').textContent = window.__vxSearchEngine || 'unknown';
  }
  addEventListener('vexel_onHomepageScriptsInjected', showFavorites);
  showFavorites();`;

function homePage(world: World) {
  const link = (label: string, name: string, path: string) =>
    `<li><a href="${world.url.replace('localhost', `${name}.localhost`)}${path}">${label}</a></li>`;
  // The quotes of the JSON would end the attribute, so they are escaped, and the browser restores
  // them in dataset. An entry without a payload sends its type alone, because JSON.stringify drops
  // undefined fields.
  const buttons = messages(world).map(
    ([label, type, payload]) =>
      `<button data-message="${escapeHtml(JSON.stringify({ type, payload }))}">${label}</button>`,
  );
  return page(
    'Lumacor',
    `${providerScript(world)}
<p><button id="search">Search or type an address</button> with <output id="engine"></output></p>
<h2>Favourites</h2><ul id="favorites"></ul>
<h2>Sites</h2>
<ul>
  ${link('A dapp', 'dapp', '/dapp/')}
  ${link('A library', 'library', '/sites/')}
  ${link('A blocked site', 'bad', '/sites/')}
</ul>
<h2>Ask the app</h2>
${buttons.join('\n')}
<script>${script}</script>`,
  );
}

/** The marketplace's web app, at which the browser opens. Only at `market.localhost` is it the home page. */
export const web = (world: World): Service => ({ routes: { 'GET /*': () => html(homePage(world)) } });
