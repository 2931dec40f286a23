/*
 * Serves the built page, the game's tables and art, the login requests and the game's WebSocket
 * from a single port. `answer` sets the common headers and lets `contentOf` choose the content by
 * path; null becomes a 404. Each accepted socket gets a `Session`, and all sessions share one
 * `World` and one map of disturbances, so what a test or a `/demo/` path changes reaches
 * connections that are already open. The promise of `startDemo` resolves only when the server
 * listens, because port and address are read from the bound socket.
 */
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, resolve, sep } from 'node:path';
import { type WebSocket, WebSocketServer } from 'ws';
import { drawAsset } from './art';
import { videoAt } from './battle/videos';
import type { Body } from './feature';
import { PAGE_HEADERS } from './headers';
import type { Player } from './player';
import { type Disturbance, Session } from './session';
import { isGenuine } from './signedLogin';
import { config, httpPaths, World } from './world';

/**
 * The loopback address: only programs on the same machine reach the server and its controls.
 */
const HOST = '127.0.0.1';

export interface DemoOptions {
  /** 0 takes a free port. */
  port?: number;
  /** The folder of the built page. */
  page?: string;
  /** Seconds between heartbeats. */
  heartbeat?: number;
  /**
   * Receives failed requests, paths that weren't found and the complaints of the sessions;
   * `console.warn` when absent.
   */
  log?: (line: string) => void;
  /** Lets only those in whose login is signed with this key, as live servers do. */
  loginKey?: string;
}

/** A running stand-in server. What makes it misbehave is reachable under /demo/… as well. */
export interface Demo {
  readonly port: number;
  readonly address: string;
  player(uid: string, gameId?: string | number): Player;
  /** Serves a connection that came another way than over the network. */
  accept(socket: WebSocket): void;
  /** Cuts all connections. */
  drop(): void;
  /** Refuses new connections until it is called with false. */
  refuse(on: boolean): void;
  kick(uid: string, gameId?: string): void;
  /** Makes a route answer wrongly, late or never. */
  disturb(route: string, how: Disturbance): void;
  stop(): Promise<void>;
}

/**
 * Keys carry the dot because `extname` returns it. An ending that isn't listed is sent as
 * `application/octet-stream`.
 */
const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
};

interface Content {
  type: string;
  body: string | Uint8Array;
}

/** A file of the folder, never one outside of it. */
async function fileIn(folder: string, path: string): Promise<Content | null> {
  // The dot makes the path relative: `/a.js` becomes `./a.js`. Without it, `resolve` would take
  // the path as absolute and forget the folder.
  const file = resolve(folder, `.${path}`);
  // The separator matters: `dist/page2/x` begins with `dist/page`, but not with `dist/page/`.
  if (!file.startsWith(resolve(folder) + sep)) return null;
  // A missing file and a folder both end as null, so that the caller can fall back to a drawing or
  // a 404.
  const body = await readFile(file).catch(() => null);
  return body && { type: TYPES[extname(file)] ?? 'application/octet-stream', body };
}

/**
 * Joins the chunks before decoding, since a character of several bytes may be split between two.
 * No body counts as an empty record; broken JSON throws, and the request ends with a 500.
 */
async function bodyOf(request: IncomingMessage): Promise<Body> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const text = Buffer.concat(chunks).toString();
  return text ? JSON.parse(text) : {};
}

const json = (value: unknown): Content => ({ type: 'application/json', body: JSON.stringify(value) });

export async function startDemo(options: DemoOptions = {}): Promise<Demo> {
  const { port = 0, page = 'dist/page', heartbeat = 10, log = console.warn, loginKey } = options;
  const world = new World();
  // Sessions read this map at each request and remove an entry once its `times` are used up.
  const disturbances = new Map<string, Disturbance>();
  let refusing = false;

  const http = createServer((request, response) => {
    // Catches what `answer` rejects with, such as a path with broken percent signs or a body that
    // isn't JSON. Only that request fails; an unhandled rejection would end the process.
    answer(request, response).catch((error) => {
      log(`${request.url}: ${error instanceof Error ? error.stack : error}`);
      response.writeHead(500).end();
    });
  });
  // Asked anew for each handshake, so a change of `refusing` counts at once and leaves open
  // connections alone.
  const sockets = new WebSocketServer({ server: http, verifyClient: () => !refusing });
  const accept = (socket: WebSocket): void => void new Session(socket, { world, heartbeat, disturbances, log });
  sockets.on('connection', accept);

  const demo: Demo = {
    get port() {
      // There is an address only while the server listens, so read this between start and `stop`.
      return (http.address() as AddressInfo).port;
    },
    get address() {
      return `http://${HOST}:${demo.port}`;
    },
    player: (uid, gameId) => world.player(uid, gameId),
    accept,
    drop() {
      // `terminate` skips the closing handshake, so clients see a connection that broke.
      for (const socket of sockets.clients) socket.terminate();
    },
    refuse(on) {
      refusing = on;
    },
    kick(uid, gameId) {
      // Does nothing when the player isn't online.
      world.player(uid, gameId).session?.kick();
    },
    disturb(route, how) {
      // A copy, because sessions count `times` down in the object itself: 2 becomes 1 with the
      // first request, and 0 with the second, which removes the entry. A later call for the same
      // route replaces the earlier one.
      disturbances.set(route, { ...how });
    },
    async stop() {
      // `close` waits for open connections. `closeAllConnections` doesn't touch those that have
      // become WebSockets, so these are dropped first; otherwise the promise could stay pending.
      demo.drop();
      http.closeAllConnections();
      await new Promise((done) => http.close(done));
    },
  };

  /** The controls by hand or from a browser run: /demo/kick?uid=1, /demo/disturb?route=…&code=1001&times=1 */
  const controls: Record<string, (query: Record<string, string>, body: Body) => void> = {
    '/demo/drop': () => demo.drop(),
    '/demo/refuse': ({ on }) => demo.refuse(on !== '0'),
    '/demo/kick': ({ uid, gameId }) => demo.kick(uid, gameId),
    '/demo/push': ({ uid, gameId, route }, body) => demo.player(uid, gameId).push(route, body),
    '/demo/disturb': ({ route, code, lost, delay, times }) =>
      demo.disturb(route, { code: Number(code), lost: lost === '1', delay: Number(delay), times: Number(times) }),
  };

  // The first match wins. The folder of the page comes last, so none of its files can take the
  // place of a path above.
  async function contentOf(path: string, query: Record<string, string>, request: IncomingMessage) {
    if (path === '/api/get_token') {
      const { uid, gameId, channelArgs } = await bodyOf(request);
      // Without a `loginKey` any uid will do. A refusal is still HTTP status 200; the code stands
      // in the body.
      if (!uid || (loginKey && !isGenuine(uid, channelArgs, loginKey))) return json({ code: 400 });
      return json({ code: 200, data: { token: world.issueToken(world.player(String(uid), String(gameId))) } });
    }
    if (path === '/api/query_entry') {
      // Mini games come through a proxy, which is the server itself here.
      const proxy = { hostEx: HOST, portEx: demo.port };
      return json({ code: 200, result: { host: HOST, port: demo.port, bWSS: false, ...proxy } });
    }
    if (path === '/cfg_version.json') return json({ head: ['version'], data: [[config().version]] });
    if (path === '/clientCfg.bin') return { type: 'application/octet-stream', body: config().archive };
    const control = controls[path];
    if (control) {
      // Query values are strings. Numbers left out of `/demo/disturb` become `NaN`, which sessions
      // treat as absent because they only test for truth: `code=1001` without `times` hits every
      // request of the route.
      control(query, await bodyOf(request));
      return json({ code: 200 });
    }
    const video = videoAt(path);
    if (video) return { type: 'application/octet-stream', body: video };
    const handler = httpPaths.get(path);
    if (handler) return json(handler(query, await bodyOf(request)));
    if (path.startsWith('/bundles/')) {
      // Keeps the leading slash, which `fileIn` needs behind its dot; `drawAsset` gets the name
      // without it. `/bundles/a/b.png` is looked for as `demo/files/a/b.png`, then drawn as
      // `a/b.png`.
      const asset = path.slice('/bundles'.length);
      return (await fileIn('demo/files', asset)) ?? drawAsset(asset.slice(1));
    }
    return fileIn(page, path === '/' ? '/index.html' : path);
  }

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    // `request.url` is usually just path and query, and `URL` needs a base for that.
    const url = new URL(request.url ?? '/', demo.address);
    // Set before the content is looked for, so that errors and 404s carry these headers too and a
    // page from another origin can read them.
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-headers', '*');
    response.setHeader('cache-control', 'no-cache');
    response.setHeaders(new Map(Object.entries(PAGE_HEADERS)));
    if (request.method === 'OPTIONS') {
      response.writeHead(204).end();
      return;
    }
    // Decoded before any path is compared, so `fileIn` checks the path that is really opened. If a
    // query names a key twice, the last value counts.
    const content = await contentOf(decodeURIComponent(url.pathname), Object.fromEntries(url.searchParams), request);
    if (!content) log(`not found: ${url.pathname}`);
    response.writeHead(content ? 200 : 404, content ? { 'content-type': content.type } : {}).end(content?.body);
  }

  // A port that is taken makes `startDemo` reject instead of waiting forever.
  await new Promise<void>((done, fail) => http.once('error', fail).listen(port, HOST, done));
  return demo;
}
