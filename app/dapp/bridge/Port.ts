import type { EngineNotification, EngineResponse } from 'kit/rpc/engine/JsonRpcEngine';

export interface PortMessage {
  name: string;
  data: EngineResponse | EngineNotification;
}

/** The way from a bridge to its requester. */
export interface Port {
  postMessage(message: PortMessage): void;
}

export const PAGE_STREAM = 'vexel-provider';
export const WALLET_CONNECT_STREAM = 'walletconnect-provider';
