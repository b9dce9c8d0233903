import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface TestService {
  url: string;
  /** Paths with their queries, in the order asked. */
  requests: string[];
  /** Answers by path; a number is a status, a text is sent as it stands, nothing is a 404. */
  answers: Record<string, unknown>;
  /** Answers wait until the returned function is called. */
  hold(): () => void;
  stop(): Promise<void>;
}

/** A small outside service for one test. */
export async function startService(answers: Record<string, unknown> = {}): Promise<TestService> {
  let gate = Promise.resolve();
  const requests: string[] = [];
  const server = createServer(async (request, response) => {
    requests.push(request.url!);
    const answer = service.answers[request.url!.split('?')[0]];
    await gate;
    response.statusCode = typeof answer === 'number' ? answer : answer === undefined ? 404 : 200;
    response.end(typeof answer === 'string' ? answer : JSON.stringify(answer ?? null));
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const service: TestService = {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    requests,
    answers,
    hold: () => {
      let open = () => undefined as void;
      gate = new Promise(resolve => (open = resolve));
      return open;
    },
    stop: () => {
      server.closeAllConnections();
      return new Promise(resolve => server.close(() => resolve()));
    },
  };
  return service;
}
