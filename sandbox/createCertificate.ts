import { generate } from 'selfsigned';

/** A certificate for this machine, made anew for each world and kept nowhere. */
export async function createCertificate(): Promise<{ key: string; cert: string }> {
  const names = ['localhost', '*.test'].map(value => ({ type: 2 as const, value }));
  const { private: key, cert } = await generate([{ name: 'commonName', value: 'localhost' }], {
    keyType: 'ec',
    algorithm: 'sha256',
    extensions: [{ name: 'subjectAltName', altNames: [...names, { type: 7, ip: '127.0.0.1' }] }],
  });
  return { key, cert };
}
