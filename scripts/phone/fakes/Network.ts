/*
 * Answers the app's requests with Node's `fetch`, for addresses that begin with the world's. A
 * `NativeRequest` is made with its `NativeResponse`; `start` awaits `ask`, which reads the whole
 * body, and puts the result into that response. Only then can the response's getters be read.
 * `asked` and `open` are shared by all requests of one `Network`, and `FakePhone.settle` watches
 * `open`.
 */
import type { ScriptEngine } from '../ScriptEngine';
import { Emitter } from './Emitter';

interface RequestOptions {
  method: string;
  headers: [string, string][];
}

/** The native half of Expo's `fetch`. It reaches the local world and nothing else. */
export class Network {
  /** Every address that the app has asked for. */
  readonly asked: string[] = [];
  /** How many requests wait for their answer. */
  open = 0;

  constructor(
    private readonly engine: ScriptEngine,
    private readonly worldUrl?: string,
  ) {}

  private async ask(url: string, init: RequestInit) {
    this.asked.push(url);
    if (!this.worldUrl || !url.startsWith(this.worldUrl)) throw new Error(`Unable to resolve ${url}`);
    // Raised only past the address check and lowered in `finally`, so a failed or aborted request
    // does not stay counted.
    this.open++;
    try {
      const response = await fetch(url, init);
      return { response, body: this.engine.bytes(new Uint8Array(await response.arrayBuffer())) };
    } finally {
      this.open--;
    }
  }

  /** The members of the native module. */
  classes() {
    // Inside the classes `this` is another object, hence the binding.
    const ask = this.ask.bind(this);

    class NativeResponse extends Emitter {
      answer!: Awaited<ReturnType<Network['ask']>>;
      get _rawHeaders() {
        return [...this.answer.response.headers];
      }
      get status() {
        return this.answer.response.status;
      }
      get statusText() {
        return this.answer.response.statusText;
      }
      get url() {
        return this.answer.response.url;
      }
      get redirected() {
        return this.answer.response.redirected;
      }
      /**
       * The body has already come in full, so it is handed over in one piece.
       */
      async startStreaming() {
        return this.answer.body;
      }
      cancelStreaming() {}
      async arrayBuffer() {
        return this.answer.body.buffer;
      }
      async text() {
        return new TextDecoder().decode(this.answer.body);
      }
    }

    class NativeRequest {
      private readonly abort = new AbortController();
      constructor(private readonly response: NativeResponse) {}
      async start(url: string, { method, headers }: RequestOptions, body: Uint8Array<ArrayBuffer> | null) {
        this.response.answer = await ask(url, { method, headers, body, signal: this.abort.signal });
      }
      cancel() {
        this.abort.abort();
      }
    }

    return { NativeRequest, NativeResponse };
  }
}
