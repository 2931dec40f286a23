import { EventEmitter } from 'node:events';
import type { WebSocket as ServerSocket } from 'ws';
import type { Demo } from './server';

/** How long a message travels. */
export const LINE_MS = 20;
const OPEN = 1;
const CLOSED = 3;

/** What the server sees of the client. */
class ServerEnd extends EventEmitter {
  readonly OPEN = OPEN;
  readyState = OPEN;

  constructor(private readonly client: ClientEnd) {
    super();
  }

  send(bytes: Uint8Array): void {
    const { buffer: data } = bytes.slice();
    setTimeout(() => this.client.onmessage?.({ data }), LINE_MS);
  }

  close(): void {
    this.readyState = CLOSED;
    setTimeout(() => {
      this.client.onclose?.();
      this.emit('close');
    }, LINE_MS);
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
  private readonly server = new ServerEnd(this);

  constructor(demo: Demo) {
    demo.accept(this.server as unknown as ServerSocket);
    setTimeout(() => {
      this.readyState = OPEN;
      this.onopen?.();
    }, LINE_MS);
  }

  send(bytes: Uint8Array): void {
    const { buffer } = bytes.slice();
    setTimeout(() => this.server.emit('message', buffer), LINE_MS);
  }

  close(): void {
    this.readyState = CLOSED;
    this.server.close();
  }
}

/** A connection within the process: its messages travel by the clock that a test moves, not by the network's. */
export const lineTo = (demo: Demo): WebSocket => new ClientEnd(demo) as unknown as WebSocket;
