/*
 * Runs one demo server for all tests and approaches it mostly as a client would, over real HTTP
 * and WebSocket connections. The last two tests look behind the network instead, at the tables
 * from `config()` and at the players that `demo.player` hands out. The server takes a free port,
 * so addresses are built from `demo.address`, which exists once `beforeAll` has finished.
 */
import { strFromU8, unzipSync } from 'fflate';
import { afterAll, beforeAll, expect, test } from 'vitest';
import WebSocket from 'ws';
import { Message, Package } from '@/net/protocol/codec';
import { type Demo, startDemo } from './server';
import { clashes, config } from './world';

let demo: Demo;
beforeAll(async () => {
  demo = await startDemo({ log: () => {} });
});
afterAll(() => demo.stop());

test('the archive holds the joined tables and both languages, under the version that is announced', async () => {
  const version = (await (await fetch(`${demo.address}/cfg_version.json`)).json()) as { data: string[][] };
  // The server picks its answer by the path alone here, so the value of `V` makes no difference.
  const archive = new Uint8Array(await (await fetch(`${demo.address}/clientCfg.bin?V=1`)).arrayBuffer());
  const tables = JSON.parse(strFromU8(unzipSync(archive)['clientCfg.json']));

  expect(tables.cfg_version.data).toEqual(version.data);
  expect(tables.code.data).toContainEqual([404, 'code_404']);
  expect(tables.language_en.head[1]).toBe('EN');
  expect(tables.resources.head).toEqual(tables.item.head);
  expect(tables.language_en.data).toContainEqual(['code_404', 'This feature is not open yet']);
});

test('a message without data is refused, and one that is no message does no harm', async () => {
  const socket = new WebSocket(demo.address.replace('http', 'ws'));
  socket.binaryType = 'arraybuffer';
  const answered = new Promise<string>((done) => {
    socket.on('message', (data: ArrayBuffer) => done(new TextDecoder().decode(new Uint8Array(data))));
  });
  await new Promise((open) => socket.on('open', open));
  // The three bytes after the type announce nine bytes of body, but only one follows. That the
  // next message on the same socket is answered shows that the connection outlived this.
  socket.send(new Uint8Array([Package.TYPE_DATA, 0, 0, 9, 1]));
  // An empty body can't be parsed as JSON, so the session refuses it with 400 before it looks at
  // the login. That is why this test needs none.
  const message = Message.encode(1, Message.TYPE_REQUEST, 'game.newGVGHandler.battle', new Uint8Array());
  socket.send(Package.encode(Package.TYPE_DATA, message));
  expect(await answered).toContain('{"code":400}');
  socket.close();
});

test('no file outside of the served folders is handed out', async () => {
  // `%2f` keeps `fetch` from resolving the `..` itself; the server sees the slash once it has
  // decoded the path.
  for (const path of ['/..%2fpackage.json', '/bundles/..%2f..%2f..%2fpackage.json']) {
    const response = await fetch(demo.address + path);
    expect(await response.text()).not.toContain('devDependencies');
  }
});

test('art that nobody has made yet is drawn', async () => {
  const response = await fetch(`${demo.address}/bundles/bundleRes/public/itemIcon/gold.png`);
  // A file with this ending would be sent as `image/png`, so the type tells a drawing from a file.
  expect(response.headers.get('content-type')).toBe('image/svg+xml');
  expect((await response.text()).length).toBeGreaterThan(500);
  expect((await fetch(`${demo.address}/bundles/bundleRes/nothing.xyz`)).status).toBe(404);
});

test('no two features define the same route, text, code, item, feature or destination', () => {
  const tables = JSON.parse(strFromU8(unzipSync(config().archive)['clientCfg.json']));
  for (const name of ['item', 'system_open', 'jump']) {
    const { head, data } = tables[name] as { head: string[]; data: number[][] };
    const ids = data.map((row) => row[head.indexOf('id')]);
    // Keeps each repetition but not the first appearance: ids 5, 7, 5 yield one clash, for the
    // last 5. They join the list that `world` exports, so one assertion covers both.
    clashes.push(...ids.filter((id, i) => ids.indexOf(id) < i).map((id) => `${name} ${id}`));
  }
  expect(clashes).toEqual([]);
});

test('beginners have done nothing in the activities yet', () => {
  const statesOf = (uid: string) => demo.player(uid).data.userData.activityData as Record<string, object>;
  expect(statesOf('someone')['504-5040']).toEqual({ exchangeArr: [1] });
  expect(statesOf('newcomer')['504-5040']).toEqual({ exchangeArr: [] });
  expect(statesOf('newcomer')['501-5010']).toMatchObject({ floor: 1, bigRewardId: 0, cardReverseMap: {} });
});
