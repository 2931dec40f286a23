import { logger } from '@/core/Logger';
import { BinaryBody, type MessageDescription } from './binaryBody';
import { type Bytes, Message, type MessageRecord, Package, strencode } from './codec';
import { dropNulls } from './dropNulls';
import { EventEmitter } from './EventEmitter';
import { decodeOrX, encodeOrX } from './orx';

/** Where a connector listens. The port may carry a path and a query. */
export interface ConnectorInfo {
  host: string;
  port: string | number;
  wss: boolean;
}

/** The reply of every route; 200 is success, any other code an error of the server, or `NO_REPLY`. */
export interface RouteResponse<T = unknown> {
  code: number;
  result?: T;
}

/** The client's own code: the server has not answered. Whether it has done what was asked is unknown. */
export const NO_REPLY = -1;

/** What the server says of itself when a connection opens. */
interface Handshake {
  code: number;
  sys?: {
    /** Seconds between heartbeats; none or 0 means that it wants none. */
    heartbeat?: number;
    /** Route names by name, with the codes that stand for them. */
    dict?: Record<string, number>;
    /** Descriptions of the bodies that travel in binary form. */
    protos?: { client?: Record<string, MessageDescription>; server?: Record<string, MessageDescription> };
  };
}

interface Pending {
  route: string;
  callback: (reply: RouteResponse) => void;
}

/** `readyState` of a socket that can send. */
const OPEN = 1;
const BAD_REPLY = 500;
const UNANSWERED_HEARTBEATS = 2;
/** Only the connection itself says these. */
const LOSSES = new Set(['io-error', 'error', 'close']);
const ignore = () => {};
const toText = new TextDecoder();

/**
 * The connection to the game server, as bytes: handshake, heartbeats, request ids and body encodings.
 * Server pushes are emitted under their route name with the body, unless they bear the name of a loss. Its own events:
 *
 *     "io-error", "error", "close"   the connection failed or is gone
 *     "hearbeat timeout"             the server has fallen silent; "close" follows
 *     "onKick"                       the server ends the session
 */
export class SocketClient extends EventEmitter {
  /** Scrambles what is sent; what is received is recognised by itself. */
  encodeOrXMsg = false;

  private socket?: WebSocket;
  private lastId = 0;
  private readonly pending = new Map<number, Pending>();
  private heartbeatTimer?: ReturnType<typeof setInterval>;
  private unanswered = 0;
  private codes: Record<string, number> = {};
  private names: Record<number, string> = {};
  private readonly outgoing = new Map<string, BinaryBody>();
  private readonly incoming = new Map<string, BinaryBody>();

  /** Opens a connection in place of the present one; `ready` is called once requests can be sent. */
  init(info: ConnectorInfo, ready: () => void): WebSocket {
    this.abandon();
    const socket = this.open(`${info.wss ? 'wss' : 'ws'}://${info.host}:${info.port}`);
    this.socket = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => {
      const hello = { sys: { type: 'ts-websocket', version: '1.0.0' }, user: {} };
      this.send(Package.encode(Package.TYPE_HANDSHAKE, strencode(JSON.stringify(hello))));
    };
    socket.onmessage = ({ data }: MessageEvent<ArrayBuffer>) => this.receive(new Uint8Array(data), ready);
    socket.onerror = (event) => this.emit('io-error', event);
    socket.onclose = () => this.disconnect();
    return socket;
  }

  /** The callback gets the reply; it is never called when the connection is lost before. */
  request<T = unknown>(route: string, body: object, callback: (reply: RouteResponse<T>) => void): void {
    const id = ++this.lastId;
    if (!this.sendMessage(id, Message.TYPE_REQUEST, route, body)) return;
    this.pending.set(id, { route, callback: callback as Pending['callback'] });
  }

  notify(route: string, body: object): void {
    this.sendMessage(0, Message.TYPE_NOTIFY, route, body);
  }

  /** Closes the connection and says so at once, without waiting for a peer that may be gone. */
  disconnect(): void {
    if (this.abandon()) this.emit('close');
  }

  sendHeartbeat(): void {
    this.send(Package.encode(Package.TYPE_HEARTBEAT));
  }

  /** Node 20 has no WebSocket of its own; there, tests put another one here. */
  open(address: string): WebSocket {
    return new WebSocket(address);
  }

  /** Leaves the socket without an event; what is still pending on it will get no reply. */
  private abandon(): boolean {
    const { socket } = this;
    if (!socket) return false;
    this.socket = undefined;
    clearInterval(this.heartbeatTimer);
    this.pending.clear();
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = ignore;
    socket.close();
    return true;
  }

  private send(bytes: Bytes): boolean {
    if (this.socket?.readyState !== OPEN) return false;
    this.socket.send(this.encodeOrXMsg ? encodeOrX(bytes) : bytes);
    return true;
  }

  private sendMessage(id: number, type: number, route: string, body: object): boolean {
    const bytes = this.outgoing.get(route)?.encode(body) ?? strencode(JSON.stringify(body));
    const message = Message.encode(id, type, this.codes[route] ?? route, bytes);
    const sent = this.send(Package.encode(Package.TYPE_DATA, message));
    if (!sent) logger.warn(this, `not connected, nothing was sent, route: ${route}`);
    return sent;
  }

  private receive(unit: Bytes, ready: () => void): void {
    this.unanswered = 0;
    const { type, body } = Package.decode(decodeOrX(unit));
    if (type === Package.TYPE_DATA) this.deliver(Message.decode(body ?? new Uint8Array()));
    else if (type === Package.TYPE_KICK) this.emit('onKick');
    else if (type === Package.TYPE_HANDSHAKE) this.shakeHands(JSON.parse(toText.decode(body)), ready);
  }

  private shakeHands({ code, sys = {} }: Handshake, ready: () => void): void {
    if (code !== 200) {
      logger.error(this, `the server refused the handshake with code ${code}`);
      this.emit('error', code);
      return;
    }
    this.codes = sys.dict ?? {};
    this.names = Object.fromEntries(Object.entries(this.codes).map(([name, routeCode]) => [routeCode, name]));
    describe(this.outgoing, sys.protos?.client);
    describe(this.incoming, sys.protos?.server);
    this.send(Package.encode(Package.TYPE_HANDSHAKE_ACK));
    if (sys.heartbeat) this.heartbeatTimer = setInterval(() => this.beat(), sys.heartbeat * 1000);
    ready();
  }

  /** Counts beats instead of reading the clock: a page that slept isn't taken for a silent server. */
  private beat(): void {
    if (this.unanswered >= UNANSWERED_HEARTBEATS) {
      this.emit('hearbeat timeout');
      this.disconnect();
      return;
    }
    this.unanswered++;
    this.sendHeartbeat();
  }

  private deliver(message: MessageRecord): void {
    if (message.type === Message.TYPE_RESPONSE) {
      const request = this.pending.get(message.id);
      if (!request) return;
      this.pending.delete(message.id);
      request.callback((this.read(request.route, message.body) as RouteResponse | null) ?? { code: BAD_REPLY });
    } else if (message.type === Message.TYPE_PUSH) {
      const route = typeof message.route === 'number' ? this.names[message.route] : message.route;
      const body = route === undefined ? null : this.read(route, message.body);
      if (route === undefined || body === null || LOSSES.has(route)) {
        logger.error(this, `a push was lost, route: ${message.route}`);
      } else if (this.hasListeners(route)) this.emit(route, body);
      else logger.warn(this, `nobody hears the push "${route}"`);
    }
  }

  private read(route: string, bytes: Bytes): unknown {
    try {
      const binary = this.incoming.get(route);
      if (binary) return binary.decode(bytes);
      const text = toText.decode(bytes);
      const body = JSON.parse(text);
      if (body && text.includes('null')) dropNulls(body, mergedLevels(route));
      return body;
    } catch (error) {
      logger.error(this, `unreadable body, route: ${route}`, error);
      return null;
    }
  }
}

/** What is left out of a change stays as it is. */
const isChange = (route: string): boolean => route.endsWith('_change');

/** How deep the client merges what a route tells into what it holds: a login brings each part of a record whole. */
function mergedLevels(route: string): number {
  if (isChange(route)) return Number.POSITIVE_INFINITY;
  return route.startsWith('on_login') ? 2 : 0;
}

function describe(bodies: Map<string, BinaryBody>, descriptions: Record<string, MessageDescription> = {}): void {
  bodies.clear();
  for (const [route, description] of Object.entries(descriptions)) {
    bodies.set(route, new BinaryBody(description, !isChange(route)));
  }
}

/** The one connection of this client. */
export const socketClient = new SocketClient();
