import { html, type Service } from '../Service';
import { page } from './page';

/** The marketplace's web app, at which the browser opens. */
export const web = (): Service => ({
  routes: {
    'GET /*': () =>
      html(
        page(
          'Lumacor',
          '<p>Welcome. Type an address or a search above, or go on from here.</p>' +
            '<ul><li><a href="/pages/docs">Documentation</a></li><li><a href="/search/?q=heron">Search</a></li></ul>',
        ),
      ),
  },
});
