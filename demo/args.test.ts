/*
 * Sends malformed requests through the game's own connector to the demo server and checks that
 * each is answered with code 400 and logged with the names at fault. The log goes into one shared
 * array, which each case empties before its request.
 */
import { beforeAll, expect, test } from 'vitest';
import { connectorHelper } from '@/net/connectorHelper';
import { login } from '@/testing/login';
import { useDemo } from './testing';

const lines: string[] = [];
await useDemo({ log: (line) => lines.push(line) });
beforeAll(() => login());

const code = (route: string, sent: object): Promise<number> =>
  new Promise((done) => connectorHelper.request(route, sent, (reply) => done(reply.code)));

// Only top-level names are reported, so a bad `num` inside a list is logged as `useList`. Several
// are joined by commas, declared ones before surplus ones: `id` is missing, then `day`.
test.each([
  ['missing', 'game.shopHandler.buySysShop', { id: 1 }, 'count'],
  ['unknown', 'game.shopHandler.buySysShop', { id: 1, count: 1, price: 0 }, 'price'],
  ['unknown where nothing is taken', 'game.pveHandler.getList', { type: 1 }, 'type'],
  ['of another type', 'game.shopHandler.buySysShop', { id: '1', count: 1 }, 'id'],
  ['out of bounds', 'game.shopHandler.buySysShop', { id: 1, count: 0 }, 'count'],
  ['wrong within a list', 'game.bagHandler.use', { useList: [{ id: 2005, num: 0.5 }] }, 'useList'],
  [
    'of another activity kind',
    'game.activityHandler.handle',
    { type: 504, args: { activityId: 5040, day: 1 } },
    'id, day',
  ],
])('an argument that is %s is refused, and named in the log', async (_, route, sent, name) => {
  // The comparison below demands exactly one line, so those left by the login or an earlier case
  // would fail it.
  lines.length = 0;
  expect(await code(route, sent)).toBe(400);
  expect(lines).toEqual([expect.stringContaining(`${route}: ${name} wrong in {`)]);
});
