import { html, type Service, type ServiceRequest } from '../Service';
import { escapeHtml, page } from './page';

/** Both search engines: a page that shows what was looked for. */
export function search(): Service {
  const results = ({ query }: ServiceRequest) =>
    html(page('Search', `<p>Results for <strong>${escapeHtml(query.get('q') ?? '')}</strong></p>`));
  return { routes: { 'GET /search': results, 'GET /': results } };
}
