import { EventEmitter } from 'node:events';
import type { WebSocket as ServerSocket } from 'ws';
import type { Demo } from './server';

/** How long a message travels, unless a line is slower. */
export const LINE_MS = 20;
const OPEN = 1;
const CLOSED = 3;

/** What the server sees of the client. */
class ServerEnd extends EventEmitter {
  readonly OPEN = OPEN;
  readyState = OPEN;

  constructor(
    private readonly client: ClientEnd,
    private readonly ms: number,
  ) {
    super();
  }

  send(bytes: Uint8Array): void {
    const { buffer: data } = bytes.slice();
    setTimeout(() => this.client.onmessage?.({ data }), this.ms);
  }

  close(): void {
    this.readyState = CLOSED;
    setTimeout(() => {
      this.client.onclose?.();
      this.emit('close');
    }, this.ms);
  }

  terminate(): void {
    this.close();
  }
}

/** What the client sees of the server. */
class ClientEnd {
  readyState = 0;
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: () => void;
  private readonly server: ServerEnd;

  constructor(
    demo: Demo,
    private readonly ms: number,
  ) {
    this.server = new ServerEnd(this, ms);
    demo.accept(this.server as unknown as ServerSocket);
    setTimeout(() => {
      this.readyState = OPEN;
      this.onopen?.();
    }, 2 * this.ms);
  }

  send(bytes: Uint8Array): void {
    const { buffer } = bytes.slice();
    setTimeout(() => this.server.emit('message', buffer), this.ms);
  }

  close(): void {
    this.readyState = CLOSED;
    this.server.close();
  }
}

/** A connection within the process: its messages travel by the clock that a test moves, not by the network's. */
export const lineTo = (demo: Demo, ms = LINE_MS): WebSocket => new ClientEnd(demo, ms) as unknown as WebSocket;
