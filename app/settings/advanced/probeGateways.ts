import { timeoutFetch } from 'app/engine/general';

const TEST_CONTENT = 'Qmaisz6NMhDB51cCvNWa1GMS7LU1pAxdF4Ld6Ft9kZEP2a#x-ipfs-companion-no-redirect';
const EXPECTED = 'Hello from IPFS Gateway Checker';
const TIME_TO_ANSWER = 1200;
/** A gateway that begins its answer and never ends it must not hold up the others. */
const TIME_TO_FINISH = 3000;

async function isOnline(address: string): Promise<boolean> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), TIME_TO_FINISH);
  try {
    const answer = await timeoutFetch(
      `${address}${TEST_CONTENT}`,
      { signal: request.signal },
      TIME_TO_ANSWER,
    );
    return (await answer.text()).trim() === EXPECTED;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
    request.abort();
  }
}

/** Asks all gateways at once for a known file, and keeps those that deliver it in time. */
export async function probeGateways<Gateway extends { value: string }>(
  gateways: readonly Gateway[],
): Promise<Gateway[]> {
  const online = await Promise.all(gateways.map(({ value }) => isOnline(value)));
  return gateways.filter((_, index) => online[index]);
}
