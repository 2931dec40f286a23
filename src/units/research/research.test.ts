import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { isOnPlot } from './plots';
import { getCost, reserchHelper, roundProgress, SlotStatus } from './reserchHelper';

const FOLDER = 'mainScene/prefabs/spacePortPrefab/reserchPrefab/reserch';
const [MAP, DETAILS, REWARDS, TIPS] = [
  `${FOLDER}Prefab`,
  `${FOLDER}DetailsPrefab`,
  'public/prefabs/getItems',
  'mainScene/prefabs/commonPrefab/tipsPrefab',
];
const { done, running, ready, opening, locked } = SlotStatus;

await useDemo();
let map: Node;
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const states = () => reserchHelper.getReserchData()?.map(({ status }) => status);

/** By the plot's node. */
const tapPlot = (name: string): void => tap(nodeOf(map, '_centerNode').getChildByName(name)!);

beforeAll(() => login());
beforeEach(async () => {
  await stage(MAP, DETAILS, REWARDS, TIPS);
  map = await open(MAP, 'TopFullScreen');
  await vi.waitUntil(states);
});

it('knows the plots by what can be done there', () => {
  expect(states()).toEqual([done, running, ready, ready, opening, opening, locked, locked]);
  const count = (type: Red) => ReminderProxy.getReminderCount(type);
  expect([Red.ReserchComplete, Red.ReserchCan, Red.ReserchLock, Red.ReserchTask].map(count)).toEqual([1, 2, 2, 1]);
});

it.each([
  [0, 0, true],
  [140, -60, true],
  // Within the picture, but beside the plot.
  [140, 90, false],
  [-140, -90, false],
])('the point %i, %i lies on a plot: %s', (x, y, isOn) => expect(isOnPlot({ x, y })).toBe(isOn));

it('the price is the first one that the player can pay as often', () => {
  const owned = vi.spyOn(Invoke.Bag, 'getItemCount').mockImplementation((id) => (id === 1 ? 25 : 500));
  const cost = [
    { id: 1, num: 10 },
    { id: 2, num: 100 },
  ];
  expect([1, 3, 9].map((times) => getCost(cost, times))).toEqual([
    { id: 1, num: 10 },
    { id: 2, num: 300 },
    { id: 1, num: 90 },
  ]);
  owned.mockRestore();
});

it.each([
  [12, 5, 3, 2],
  [15, 5, 3, 5],
  [9, 5, 1, 5],
])('%i of %i in %i rounds are shown as %i', (progress, totalProgress, rounds, shown) =>
  expect(roundProgress(1, { progress, totalProgress }, rounds)).toEqual([shown, totalProgress]),
);

it('an experiment is collected, and others begin on all free plots', async () => {
  tapPlot('4');
  (await opened(REWARDS)).destroy();
  await vi.waitFor(() => expect(states()![0]).toBe(ready));
  tapPlot('4');
  run(0.3);
  tap(nodeOf(map, '_btnReserchAll'));
  await vi.waitFor(() => expect(states()!.slice(0, 4)).toEqual([running, running, running, running]));
});

it('one that runs can be completed for money, and a plot be opened', async () => {
  tapPlot('3');
  tap(nodeOf(await opened(DETAILS), '_btnComplete'));
  (await opened(REWARDS)).destroy();
  await vi.waitFor(() => expect(states()![1]).toBe(ready));
  tapPlot('8');
  tap(nodeOf(await opened(TIPS), '_btnR'));
  await vi.waitFor(() => expect(states()![4]).toBe(ready));
  // For the next one there are too few permits left.
  expect([states()![5], ReminderProxy.getReminderCount(Red.ReserchLock)]).toEqual([opening, 0]);
});

it('the list of tasks makes way for where they lead, be it the map itself', async () => {
  const list = await open(`${FOLDER}TaskListPrefab`);
  tap(nodeOf(list, '_scrollview').$ScrollViewE.getNodeItemByIndex(1)!.getChildByName('_btnGo')!);
  await vi.waitUntil(() => {
    run(0.5);
    return !map.isValid;
  });
  expect(list.isValid).toBe(false);
});
