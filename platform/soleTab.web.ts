import { claimTexts } from './fileStore.web';

const NAME = 'lumacor';
/** A tab that is being closed or loaded anew needs a moment to give the app up. */
const PATIENCE = 500;

let elsewhere = false;
const listeners = new Set<() => void>();

function tell(isElsewhere: boolean) {
  elsewhere = isElsewhere;
  for (const listener of listeners) listener();
}

const patience = setTimeout(() => tell(true), PATIENCE);
let begin = () => {};
const isOurs = new Promise<void>(resolve => (begin = resolve));

async function take() {
  clearTimeout(patience);
  // Without a database, reading the state will fail and say so.
  await claimTexts().catch(() => {});
  // Else a browser that is short of space may delete the wallet.
  void navigator.storage?.persist?.().catch(() => {});
  tell(false);
  begin();
}

async function hold(options: LockOptions) {
  try {
    await navigator.locks.request(NAME, options, async () => {
      await take();
      // Until this tab is closed.
      await new Promise(() => {});
    });
  } catch (error) {
    // Another tab has taken over, so what this one has in memory is out of date.
    if ((error as Error).name === 'AbortError') location.reload();
    // A browser that denies locks, as it does without https, denies the cipher or the database too: there is no
    // wallet to lose.
    else await take();
  }
}

void hold({});

export const soleTab = {
  isOurs,
  isElsewhere: () => elsewhere,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  takeOver: () => void hold({ steal: true }),
};
