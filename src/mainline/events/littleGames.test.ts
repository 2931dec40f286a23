import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { engine, type Node, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { decipherPrefab } from './decipherPrefab';
import { makePuzzle } from './decipherRules';
import { dpLinePrefab } from './dpLinePrefab';
import type { PlayedEvent } from './EventScreen';
import { sneakInPrefab } from './sneakInPrefab';
import { EXIT, neighbours } from './sneakInRules';
import { unKnownSpacePrefab } from './unKnownSpacePrefab';

const FOLDER = 'mainScene/prefabs/mainLinePrefab/littleGamePrefab/';
const HELP = `${FOLDER}dpLineHelpPrefab`;
const SPACE = 'mainScene/prefabs/mainLinePrefab/unKnownSpacePrefab/unKnownSpacePrefab';
const STAGE = 11_006;
const EVENT: PlayedEvent = { id: 110_061, pos: 1, branch: 0 };
const easyKey = () => `${Invoke.userData.getUserInfo().userId}_decipherPrefab`;

const demo = await useDemo();
const server = demo.player('tester', 1).data.userData;
const told = vi.fn();

beforeAll(() => login());
beforeEach(async () => {
  told.mockClear();
  await stage(`${FOLDER}decipherPrefab`, `${FOLDER}sneakInPrefab`, HELP, SPACE);
  const place = { threadId: STAGE, threadPro: [10, 6] as [number, number] };
  Object.assign(server.threadData, place);
  Invoke.mainLineData.setMainLineInfo(place);
  Invoke.Event.on('switch_principalLine', told);
  StorageEx.set('principalline_dp', 1);
});

async function decipher(): Promise<{ game: decipherPrefab; rows: dpLinePrefab[] }> {
  const node = await open(`${FOLDER}decipherPrefab`, 'TopFullScreen');
  const game = node.getComponent(decipherPrefab)!;
  game.init(EVENT);
  return { game, rows: game.$ui._layer.children.map((row) => row.getComponent(dpLinePrefab)!) };
}

test('no row of a puzzle begins on its letter, and the easy kind repeats one letter', () => {
  for (let i = 0; i < 50; i++) {
    const { password, starts } = makePuzzle({ columns: 3, rows: 4, seconds: 60 }, false);
    expect([...password].some((letter, row) => letter === starts[row])).toBe(false);
    const easy = makePuzzle({ columns: 5, rows: 3, seconds: 60 }, true);
    expect([new Set(easy.password).size, new Set(easy.starts).size]).toEqual([1, 1]);
  }
});

test('a button steps the rows beside it too, and the solved lock finishes the event', async () => {
  StorageEx.set(easyKey(), 1);
  const { game, rows } = await decipher();
  const before = rows.map(({ _index }) => _index);
  tap(rows[0].$ui._move);
  const steps = rows.map(({ _index, _length }, i) => (_index - before[i] + _length) % _length);
  expect(steps).toEqual(rows.map((_, i) => (i < 2 ? 1 : 0)));
  // All rows are equally far from their letter: taps at both ends, or in the middle, bring them there together.
  const ends = rows.length === 3 ? [1] : [0, rows.length - 1];
  while (rows[0]._index !== before[0]) tap(rows[0].$ui._move);
  while (rows[0].getSelectStr() !== game._passward[0]) for (const end of ends) tap(rows[end].$ui._move);
  await vi.waitUntil(() => game._obj);
  run(2.2);
  expect(told).toHaveBeenCalledWith('finishMainEvent', expect.objectContaining({ bWin: true }));
  expect([game.isValid, StorageEx.getInt(easyKey(), 0)]).toEqual([false, 0]);
});

test('time runs on in the background; who loses may start again, with an easier lock', async () => {
  const { game } = await decipher();
  Invoke.mainLineData.setStartWayAllowState(false);
  vi.useFakeTimers({ toFake: ['Date'] });
  engine.events.emit('hidden');
  vi.advanceTimersByTime(10_000);
  engine.events.emit('shown');
  expect(game.$ui._persent.$Label.string).toBe('80 / 90');
  vi.useRealTimers();
  run(82);
  expect([game.isValid, StorageEx.getInt(easyKey())]).toEqual([false, 1]);
  expect(told).toHaveBeenCalledWith('closeEventUIAnimate');
  expect(Invoke.mainLineData.getStartWayAllowState()).toBe(true);
});

test('the first lock waits until its help has been read', async () => {
  StorageEx.remove('principalline_dp');
  const { game } = await decipher();
  const help: Node = await opened(HELP);
  expect(game._progressFlag).toBe(false);
  const { _desc } = help.getComponent(Diza)!.$ui;
  tap(_desc);
  run(1);
  tap(_desc);
  expect([help.isValid, game._progressFlag]).toEqual([false, true]);
});

test('the exit is reached unseen, step by step', async () => {
  const node = await open(`${FOLDER}sneakInPrefab`, 'TopFullScreen');
  const game = node.getComponent(sneakInPrefab)!;
  game.init(EVENT);
  const cells = game.$ui._layer.children;
  const at = () => cells.findIndex((cell) => cell.$sneakInItemPrefab.$ui._position.active);
  tap(cells[EXIT]);
  expect(at()).toBe(0);
  // Walks at random; who is seen is back at the entry.
  for (let i = 0; i < 20_000 && at() !== EXIT; i++) {
    const ways = neighbours(at()).filter((cell) => !cells[cell].$sneakInItemPrefab.$ui._gray.active);
    game.go(ways[Math.floor(Math.random() * ways.length)]);
  }
  expect(at()).toBe(EXIT);
  await vi.waitUntil(() => game._obj);
  run(1.2);
  expect(told).toHaveBeenCalledWith('finishMainEvent', expect.objectContaining({ bWin: true }));
});

test('probes tell how far away the gate is, and who runs out of them searches for another one', async () => {
  const node = await open(SPACE, 'TopFullScreen');
  const game = node.getComponent(unKnownSpacePrefab)!;
  game.init(EVENT);
  const sectors = game.$ui._layer.children;
  const probe = (sector: number) => {
    tap(sectors[sector]);
    const distance = sectors[sector].getChildByName('distance')!;
    return distance.active ? Number(distance.$Label.string) : 0;
  };
  const gates = () => sectors.flatMap((sector, i) => (sector.getChildByName('gate')!.active ? [i] : []));
  // Two corners of the lowest row tell the column and the row of the gate.
  const search = () => {
    const [left, right] = [probe(0), probe(6)];
    const x = (left - right + 6) / 2;
    return x + (left - x) * 7;
  };
  const first = search();
  for (const sector of sectors.keys()) if (sector !== first && gates().length === 0) probe(sector);
  expect(gates()).toEqual([first]);
  run(1.2);
  expect(gates()).toEqual([]);

  const second = search();
  if (gates().length === 0) probe(second);
  await vi.waitUntil(() => game._obj);
  run(1.2);
  expect(told).toHaveBeenCalledWith('finishMainEvent', expect.objectContaining({ bWin: true }));
});
