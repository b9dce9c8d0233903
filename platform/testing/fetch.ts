import { runInThisContext } from 'node:vm';

// Node's own, as it stands outside the world of the test.
const nodeFetch: typeof globalThis.fetch = runInThisContext('fetch');
const NodeAbortController: typeof AbortController = runInThisContext('AbortController');

/** A real `fetch`, for servers that a test has started. Node accepts only its own `AbortSignal`. */
export const fetch: typeof globalThis.fetch = (input, init) => {
  if (!init?.signal) return nodeFetch(input, init);
  const { signal } = init;
  const controller = new NodeAbortController();
  if (signal.aborted) controller.abort();
  signal.addEventListener('abort', () => controller.abort());
  return nodeFetch(input, { ...init, signal: controller.signal });
};
