// As much as the local world and the journeys use of packages that bring no types.

declare module 'qrcode' {
  export function create(text: string): { modules: { size: number; data: Uint8Array } };
  export function toString(text: string, options: { type: 'svg'; width: number }): Promise<string>;
}

declare module 'ws' {
  import type { EventEmitter } from 'node:events';
  import type { IncomingMessage } from 'node:http';
  import type { Duplex } from 'node:stream';

  class Socket extends EventEmitter {
    constructor(url: string);
    send(text: string): void;
    close(): void;
  }
  namespace Socket {
    class Server {
      constructor(options: { noServer: true });
      handleUpgrade(
        request: IncomingMessage,
        wire: Duplex,
        head: Buffer,
        done: (socket: Socket) => void,
      ): void;
    }
  }
  export = Socket;
}
