import type { EngineNotification, EngineResponse } from 'kit/rpc/engine/JsonRpcEngine';

export interface PortMessage {
  name: string;
  data: EngineResponse | EngineNotification;
}

/** The channel through which a bridge sends messages to its page or peer. */
export interface Port {
  postMessage(message: PortMessage): void;
}

export const PAGE_STREAM = 'vexel-provider';
export const WALLET_CONNECT_STREAM = 'walletconnect-provider';
