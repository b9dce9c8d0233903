import { Signal } from 'kit/controllers/Signal';

type DrawerStatus = 'open' | 'closed';

const drawer = new Signal<DrawerStatus>('closed');

/** Tells the screens under the side drawer when it opens and closes. */
export const DrawerStateHub = {
  setStatus: drawer.set,
  on: (status: DrawerStatus, listener: () => void) =>
    drawer.subscribe(() => {
      if (drawer.get() === status) listener();
    }),
};
