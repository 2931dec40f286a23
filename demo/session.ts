import type { WebSocket } from 'ws';
import { type Bytes, Message, Package, strencode } from '@/net/protocol/codec';
import { decodeOrX } from '@/net/protocol/orx';
import { answer, argsOf, check, oneOf, text } from './args';
import { BAD_ARGUMENTS, BAD_TOKEN, FAULT, OK, UNKNOWN_ROUTE } from './codes';
import { type Body, Refusal } from './feature';
import { closedBy } from './features/app/servers';
import type { Player } from './player';
import { enter, routes, settle, turnDay, type World } from './world';

/** How the next replies of a route go wrong. */
export interface Disturbance {
  /** Answers with this code; the handler doesn't run. */
  code?: number;
  /** Never answers. */
  lost?: boolean;
  /** Cuts the connection instead of an answer; the handler doesn't run. */
  cut?: boolean;
  /** Answers late, by so many milliseconds. */
  delay?: number;
  /** How many requests are hit; all when absent. */
  times?: number;
}

export interface SessionOptions {
  world: World;
  /** Seconds between heartbeats. */
  heartbeat: number;
  disturbances: Map<string, Disturbance>;
  log: (line: string) => void;
}

/** The server's clock, in minutes from UTC. */
const UTC_OFFSET = 480;

const LOGIN = 'connector.entryHandler.login';
const routeNames = [LOGIN, ...routes.keys()];
const dict = Object.fromEntries(routeNames.map((name, i) => [name, i + 1]));
const textOf = new TextDecoder();

/** One client's connection: handshake, heartbeats, and the requests of the player who logged in on it. */
export class Session {
  player?: Player;
  /** Heartbeats since the client was last heard. */
  private silent = 0;
  private readonly watch: ReturnType<typeof setInterval>;

  constructor(
    private readonly socket: WebSocket,
    private readonly options: SessionOptions,
  ) {
    socket.binaryType = 'arraybuffer';
    socket.on('message', (data: ArrayBuffer) => this.hear(data));
    socket.on('close', () => this.end());
    socket.on('error', (error) => options.log(`connection failed: ${error.message}`));
    this.watch = setInterval(() => this.beat(), options.heartbeat * 1000);
  }

  push(route: string, body: object): void {
    this.send(Message.encode(0, Message.TYPE_PUSH, dict[route] ?? route, strencode(JSON.stringify(body))));
  }

  kick(): void {
    this.push('on_kick_user', {});
    this.socket.send(Package.encode(Package.TYPE_KICK));
    this.socket.close();
  }

  private end(): void {
    clearInterval(this.watch);
    if (this.player?.session === this) this.player.session = undefined;
  }

  /** Counts instead of reading the clock: tests move that, and machines sleep. */
  private beat(): void {
    if (++this.silent > 3) this.socket.terminate();
    else if (this.player?.session === this) this.follow(this.player);
  }

  /** What the clock brings needs no request. A mode that fails there must not end the server, which is there for all. */
  private follow(player: Player): void {
    try {
      turnDay(player);
      settle(player);
    } catch (error) {
      this.options.log(`the day of ${player.uid}: ${error instanceof Error ? error.stack : error}`);
    }
  }

  /** What can't be read must not end the server, which is there for all players. */
  private hear(data: ArrayBuffer): void {
    try {
      this.receive(Package.decode(decodeOrX(new Uint8Array(data))));
    } catch (error) {
      this.options.log(`not understood: ${error}`);
    }
  }

  private receive({ type, body }: { type: number; body?: Bytes }): void {
    this.silent = 0;
    if (type === Package.TYPE_HANDSHAKE) {
      const sys = { heartbeat: this.options.heartbeat, dict };
      this.socket.send(Package.encode(type, strencode(JSON.stringify({ code: OK, sys }))));
    } else if (type === Package.TYPE_HEARTBEAT) {
      this.socket.send(Package.encode(type));
    } else if (type === Package.TYPE_DATA && body) {
      const message = Message.decode(body);
      const route = typeof message.route === 'number' ? routeNames[message.route - 1] : message.route!;
      this.request(route, bodyOf(message.body), (reply) => {
        if (message.type !== Message.TYPE_REQUEST) return;
        this.send(Message.encode(message.id, Message.TYPE_RESPONSE, undefined, strencode(JSON.stringify(reply))));
      });
    }
    // What has happened since has been caught up with by now.
    if (this.player) this.player.lastThere = Date.now();
  }

  private request(route: string, body: Body | null, reply: (reply: object) => void): void {
    const disturbance = this.options.disturbances.get(route);
    if (disturbance?.times && --disturbance.times === 0) this.options.disturbances.delete(route);
    const answer = this.handle(route, body, disturbance);
    if (disturbance?.cut) this.socket.terminate();
    if (disturbance?.lost || disturbance?.cut) return;
    if (disturbance?.delay) setTimeout(reply, disturbance.delay, answer);
    else reply(answer);
  }

  private handle(route: string, body: Body | null, { code, lost, cut }: Disturbance = {}): object {
    try {
      if (!body) throw new Refusal(BAD_ARGUMENTS, 'no data');
      const handler = routes.get(route);
      if (code || lost || cut) {
        // What is wrong with the request is logged all the same.
        if (handler) check(argsOf(handler), body);
        return { code };
      }
      if (route === LOGIN) return this.login(body);
      if (handler && this.player) {
        turnDay(this.player);
        const result = answer(handler, this.player, body) ?? {};
        settle(this.player);
        return { code: OK, result };
      }
      this.options.log(handler ? `${route}: nobody has logged in` : `unknown route: ${route}`);
      return { code: handler ? BAD_TOKEN : UNKNOWN_ROUTE };
    } catch (error) {
      if (error instanceof Refusal) {
        if (error.code === BAD_ARGUMENTS) this.options.log(`${route}: ${error.message}`);
        return { code: code || error.code };
      }
      this.options.log(`${route}: ${error instanceof Error ? error.stack : error}`);
      return { code: FAULT };
    }
  }

  /** A player is online once: a second login takes the place of the first. */
  private login(body: Body): object {
    check({ token: text, isReconnect: oneOf(0, 1) }, body);
    const player = this.options.world.byToken(body.token);
    if (!player) return { code: BAD_TOKEN };
    const code = closedBy(player.gameId);
    if (code) return { code };
    if (player.session !== this) player.session?.kick();
    turnDay(player);
    settle(player);
    player.session = this;
    this.player = player;
    const { userData, bagData, ...other } = player.data;
    this.push('on_login_data', { userData, bagData });
    this.push('on_login_other_data', other);
    enter(player);
    return { code: OK, result: { userId: player.userId, serverTime: Date.now(), utcOffset: UTC_OFFSET } };
  }

  private send(message: Uint8Array): void {
    if (this.socket.readyState === this.socket.OPEN) this.socket.send(Package.encode(Package.TYPE_DATA, message));
  }
}

/** Null when it isn't the record that every request brings. */
function bodyOf(sent: Bytes): Body | null {
  try {
    const body: unknown = JSON.parse(textOf.decode(sent));
    return typeof body === 'object' ? (body as Body | null) : null;
  } catch {
    return null;
  }
}
