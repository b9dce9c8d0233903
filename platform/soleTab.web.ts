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
  tell(false);
  begin();
}

function hold(options: LockOptions) {
  navigator.locks
    .request(NAME, options, async () => {
      await take();
      // Until this tab is closed.
      await new Promise(() => {});
    })
    // Another tab has taken over, so what this one has in memory is out of date.
    .catch(() => location.reload());
}

// Browsers offer locks on https and localhost only, like the cipher, without which there is no wallet to lose.
if ('locks' in navigator) hold({});
else void take();

export const soleTab = {
  isOurs,
  isElsewhere: () => elsewhere,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  takeOver: () => hold({ steal: true }),
};
