import { getEther } from 'app/engine/transactionData';
import { navigationRef } from 'app/navigation/navigation';
import { newAssetTransaction, prepareTransaction, setRecipient } from 'app/store/slices/transaction';
import { store } from 'app/store/store';
import { navigators, type NavigatorTable } from '../navigation/routes';
import { sampleParams, type SampleWorld } from './sampleParams';

const tables: Record<string, NavigatorTable> = navigators;

/** Every screen below a navigator, with the routes that lead to it. */
const waysThrough = (name: string): { screen: string; routes: string[] }[] =>
  Object.entries(tables[name].routes).flatMap(([route, row]) => {
    const inner = row.navigator ?? row.around;
    const below = inner ? waysThrough(inner) : [];
    return [
      ...(row.navigator ? [] : [{ screen: row.screen ?? route, routes: [route] }]),
      ...below.map(way => ({ ...way, routes: [route, ...way.routes] })),
    ];
  });

const stateAlong = ([name, ...rest]: string[], params?: object): any => ({
  routes: [rest.length ? { name, state: stateAlong(rest, params) } : { name, params }],
});

/** Shows a screen with its sample parameters, in place of all that is open. */
export function jumpToScreen(name: string, world: SampleWorld): void {
  const way = waysThrough('Root').find(way => way.screen === name);
  if (!way) throw new Error(`No route leads to ${name}`);

  // The screens of a payment read it from the store.
  const [from, to] = world.addresses;
  store.dispatch(newAssetTransaction(getEther('BNB')));
  store.dispatch(setRecipient(from, to));
  store.dispatch(prepareTransaction({ from, to, value: '0x1' }));

  navigationRef.resetRoot(stateAlong(way.routes, sampleParams(world)[name]));
}
