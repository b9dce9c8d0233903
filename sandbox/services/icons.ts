import { drawPng } from '../pictures';
import { notFound, Reply, type Service } from '../Service';

/** Icons of web sites. Hosts that begin with `plain.` have none. */
export const icons = (): Service => ({
  routes: {
    'GET /:host/:size': ({ params: { host, size } }) => {
      const width = Math.min(Number(size), 512);
      if (host.startsWith('plain.') || !(width > 0)) return notFound();
      const text = host.replace(/^www\./, '')[0].toUpperCase();
      return new Reply(drawPng({ name: host, width, height: width, text, round: true }), 'image/png');
    },
  },
});
