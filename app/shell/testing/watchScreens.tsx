import { useEffect } from 'react';
import { screens } from '../navigation/allScreens';

/** Gives the growing set of screens that have been drawn. Some leave by themselves, so each tells that it was there. */
export function watchScreens(): Set<string> {
  const drawn = new Set<string>();
  for (const [name, load] of Object.entries(screens))
    screens[name] = async () => {
      const Screen = await load();
      return function Watched(props: object) {
        useEffect(() => void drawn.add(name), []);
        return <Screen {...props} />;
      };
    };
  return drawn;
}
