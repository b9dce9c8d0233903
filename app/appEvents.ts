import { useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';

/** What one part of the app tells the others, each with the places that it may come from. */
interface AppEvents {
  /** A post was published. */
  update_article: never;
  /** The account's profile or password was changed. */
  updateUserInfoEvent: never;
  wallet_account_created: 'settings';
  user_change_account: 'drawer' | 'drawer_new_account';
  /** The wallet's home was pulled down. */
  refresh_from_pull: 'connect';
  tabbar_dapp_pressed: never;
  /** The header of the NFT market asks its tabs to load anew. */
  message_broswer_tab: 'tab_nft_refresh';
}

type Name = keyof AppEvents;

export function sendEvent<Event extends Name>(name: Event, from?: AppEvents[Event]): void {
  DeviceEventEmitter.emit(name, from ? { from } : {});
}

/** Returns a function that ends the listening. */
export function onAppEvent<Event extends Name>(
  name: Event,
  act: (details?: { from?: AppEvents[Event] }) => unknown,
): () => void {
  const listener = DeviceEventEmitter.addListener(name, act);
  return () => listener.remove();
}

/** Calls `act` at each such event while the component is there. */
export function useAppEvent(name: Name, act: () => unknown): void {
  const hear = useEffectEvent(() => void act());
  useEffect(() => onAppEvent(name, () => hear()), [name]);
}
