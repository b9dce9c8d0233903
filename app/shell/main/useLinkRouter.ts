import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DeeplinkRouter } from 'app/dapp/DeeplinkRouter';
import { navigate } from 'app/navigation/navigation';
import { setLinkRouter } from 'app/navigation/openLink';
import type { RootState } from 'app/store/RootState';

/** Links lead only to the signed-in app, so their router comes with it. */
export function useLinkRouter(): void {
  const dispatch = useDispatch();
  const frequentRpcList = useSelector(
    (state: RootState) => state.engine.backgroundState.PreferencesController.frequentRpcList,
  );
  // A layout effect, so that the router is ready before a child screen's effect opens the pending link.
  useLayoutEffect(() => {
    DeeplinkRouter.init({ navigation: { navigate }, frequentRpcList: frequentRpcList ?? [], dispatch });
    setLinkRouter((link, options) => DeeplinkRouter.parse(link, options));
  }, [frequentRpcList, dispatch]);
}
