import type { AddressInfo } from 'node:net';
import { useDemo } from '@demo/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { WebSocketServer } from 'ws';
import { Message, Package, strencode } from './codec';
import { type RouteResponse, socketClient } from './SocketClient';

const demo = await useDemo({ log: () => {} });
const server = (port = demo.port) => ({ host: '127.0.0.1', port, wss: false });

const connect = (port?: number) => new Promise<void>((ready) => socketClient.init(server(port), ready));
const request = (route: string, body: object = {}) =>
  new Promise<RouteResponse>((done) => socketClient.request(route, body, done));
const event = (name: string) => new Promise((done) => socketClient.once(name, done));

async function login(uid: string): Promise<RouteResponse> {
  const answer = await fetch(`${demo.address}/api/get_token`, {
    method: 'POST',
    body: JSON.stringify({ uid, gameId: 1 }),
  });
  const { data } = (await answer.json()) as { data: { token: string } };
  return request('connector.entryHandler.login', { token: data.token, isReconnect: 0 });
}

beforeEach(() => {
  socketClient.off();
  socketClient.encodeOrXMsg = false;
});

test('a change is pushed before the reply of the request that made it, scrambled or not', async () => {
  for (const scrambled of [false, true]) {
    socketClient.encodeOrXMsg = scrambled;
    await connect();
    expect((await login('tester')).code).toBe(200);
    const seen: unknown[] = [];
    socketClient.on('on_user_change', (delta) => seen.push(delta));
    const reply = await request('game.userHandler.modifyUserData', { updateData: { nickname: '指挥官' } });
    seen.push(reply.code);
    expect(seen).toEqual([expect.objectContaining({ nickname: '指挥官' }), 200]);
  }
});

test('every reply finds its own request, also when it is late', async () => {
  await connect();
  await login('tester');
  demo.disturb('game.pveHandler.getList', { delay: 30, times: 1 });
  demo.disturb('game.currencyHandler.heartbeat', { code: 1001, times: 1 });
  const order: string[] = [];
  const ask = (name: string, route: string) => request(route).then(({ code }) => order.push(`${name} ${code}`));
  await Promise.all([
    ask('late', 'game.pveHandler.getList'),
    ask('failing', 'game.currencyHandler.heartbeat'),
    ask('unknown', 'game.no.such'),
  ]);
  expect(order).toEqual(['failing 1001', 'unknown 404', 'late 200']);
});

test('the server can end a session, cut the connection and refuse a new one', async () => {
  await connect();
  await login('tester');
  const kicked = Promise.all([event('on_kick_user'), event('onKick'), event('close')]);
  demo.kick('tester');
  await kicked;

  await connect();
  const cut = event('close');
  demo.drop();
  await cut;

  demo.refuse(true);
  const refused = Promise.all([event('io-error'), event('close')]);
  socketClient.init(server(), () => expect.unreachable());
  await refused;
  demo.refuse(false);
});

test('a replaced connection raises no more events', async () => {
  await connect();
  const closed = vi.fn();
  socketClient.on('close', closed);
  await connect();
  expect((await login('tester')).code).toBe(200);
  expect(closed).not.toHaveBeenCalled();
});

/** A bare server that shakes hands, then does as told. */
async function bareServer(sys: object, then: (send: (unit: Uint8Array) => void) => void): Promise<number> {
  const bare = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  bare.on('connection', (socket) => {
    socket.once('message', () => {
      socket.send(Package.encode(Package.TYPE_HANDSHAKE, strencode(JSON.stringify({ code: 200, sys }))));
      then((unit) => socket.send(unit));
    });
    socket.on('close', () => bare.close());
  });
  await new Promise((done) => bare.once('listening', done));
  return (bare.address() as AddressInfo).port;
}

test('a server that stops answering heartbeats is left', async () => {
  const port = await bareServer({ heartbeat: 0.01 }, () => {});
  const left = Promise.all([event('hearbeat timeout'), event('close')]);
  await connect(port);
  await left;
});

test('a push that bears the name of a loss cuts nothing', async () => {
  await connect();
  await login('tester');
  const lost = vi.fn();
  for (const name of ['close', 'error', 'io-error']) socketClient.on(name, lost);
  for (const name of ['close', 'error', 'io-error', 'on_last']) demo.player('tester').push(name, {});
  await event('on_last');
  expect(lost).not.toHaveBeenCalled();
});

test('a push arrives by route code and in the binary form that the handshake describes', async () => {
  const protos = { server: { on_level: { level: { option: 'required', type: 'uInt32', tag: 1 } } } };
  const port = await bareServer({ dict: { on_level: 5 }, protos }, (send) => {
    const message = Message.encode(0, Message.TYPE_PUSH, 5, Uint8Array.of(8, 62));
    send(Package.encode(Package.TYPE_DATA, message));
  });
  const pushed = event('on_level');
  await connect(port);
  expect(await pushed).toEqual({ level: 62 });
  socketClient.disconnect();
});
