import { html, type Service } from '../Service';
import { escapeHtml, page } from './page';

/** Help, terms, markets and whatever else is only opened: each page shows its own address. */
export const pages = (): Service => ({
  routes: {
    'GET /*': ({ path }) => {
      const name = decodeURIComponent(path.split('?')[0].split('/').filter(Boolean).pop() ?? 'pages');
      const title = name.replace(/[-_]/g, ' ').replace(/^./, letter => letter.toUpperCase());
      return html(page(title, `<p>This page stands in for</p><p><code>${escapeHtml(path)}</code></p>`));
    },
  },
});
