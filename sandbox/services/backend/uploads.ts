import { randomUUID } from 'node:crypto';
import { notFound, Reply, type Service, type ServiceRequest } from '../../Service';
import type { World } from '../../World';
import { declined, succeeded } from './envelopes';

const FOLDERS = ['/', '/post', '/product', '/jigou'];

/** Node's own reader of forms, which refuses whatever is not properly multipart. */
async function readForm({ body, headers }: ServiceRequest) {
  const message = new Response(new Uint8Array(body), {
    headers: { 'content-type': headers['content-type'] },
  });
  const form = (await message.formData()) as unknown as Map<string, File | string>;
  return { file: form.get('file'), folder: String(form.get('distDir')) };
}

/** A player can only seek in a video that is served in pieces. */
export function serveFile(bytes: Buffer, type: string, { headers }: ServiceRequest): Reply {
  const common = { 'accept-ranges': 'bytes', 'cache-control': 'max-age=86400' };
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? [];
  if (!first || Number(first) >= bytes.length) return new Reply(bytes, type, 200, common);
  const end = Math.min(last ? Number(last) : Infinity, bytes.length - 1);
  const range = { 'content-range': `bytes ${first}-${end}/${bytes.length}` };
  return new Reply(bytes.subarray(Number(first), end + 1), type, 206, { ...common, ...range });
}

/** Keeps uploaded pictures and videos, and serves them byte for byte. */
export function uploadRoutes(world: World): Service['routes'] {
  const files = new Map<string, { bytes: Buffer; type: string }>();
  return {
    'POST /file/upload': async request => {
      const { file, folder } = await readForm(request);
      if (!file || typeof file === 'string' || !file.size) return declined('There is no file');
      if (!/^(image|video)\//.test(file.type)) return declined('Only pictures and videos are taken');
      if (!FOLDERS.includes(folder)) return declined('There is no such folder');
      // The ending stays: it is how the app tells a video from a picture.
      const ending = /\.\w{1,5}$/.exec(file.name)?.[0] ?? '';
      const path = `${folder.slice(1) || 'other'}/${randomUUID()}${ending}`;
      files.set(path, { bytes: Buffer.from(await file.arrayBuffer()), type: file.type });
      return succeeded(`${world.url}/backend/files/${path}`);
    },

    'GET /files/*': request => {
      const file = files.get(request.params.rest);
      return file ? serveFile(file.bytes, file.type, request) : notFound();
    },
  };
}
