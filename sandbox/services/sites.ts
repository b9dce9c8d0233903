import { html, Reply, type Service } from '../Service';
import type { World } from '../World';
import { escapeHtml, page, providerScript } from './page';

/**
 * An ordinary site, with what a browser has to cope with: a file, an address that changes without a load, and a
 * link to wherever `?to=` says. Under the names `bad.localhost` and `bücher.localhost` it is on the phishing list.
 */
export const sites = (world: World): Service => ({
  routes: {
    'GET /redirect': ({ query }) =>
      new Reply('', 'text/plain', 302, { location: query.get('to') ?? '/sites/' }),
    'GET /catalogue.csv': () =>
      new Reply('title,year\nHerons of the Bay,1998\n', 'text/csv', 200, {
        'content-disposition': 'attachment',
      }),
    'GET /*': ({ query }) =>
      html(
        page(
          'Library',
          `${providerScript(world)}
<p><a href="${escapeHtml(query.get('to') ?? '/pages/docs')}">Go on</a></p>
<p><a href="/sites/catalogue.csv">Download the catalogue</a></p>
<button onclick="document.title = 'Reading room'; history.pushState(null, '', '/sites/reading-room')">
  Enter the reading room
</button>`,
        ),
      ),
  },
});
