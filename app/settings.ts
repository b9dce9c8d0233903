import { environment } from 'platform/environment';

/** The local world answers for every outside service that the environment does not name. */
const worldUrl = environment('WORLD_URL') ?? 'http://localhost:4400';

const setting = (name: string, fallback: string) => environment(name) ?? fallback;
const service = (name: string, path: string) => setting(name, `${worldUrl}/${path}`);

/** Every host and key of an outside service, in one place. Hosts have no slash at their end. */
export const settings = {
  /** On in the build for real use: no doors for testers. */
  release: setting('RELEASE', '') === 'true',
  backendUrl: service('BACKEND_URL', 'backend'),
  gasUrl: service('GAS_URL', 'gas'),
} as const;
