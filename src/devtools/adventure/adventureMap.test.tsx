/*
 * Plays the whole adventure screen with seeded luck until enough monsters have fallen, and
 * separately checks how a tile layer becomes walls for the search. The first test replaces the
 * loaders and the chapter lookup, so only the logic of the map and its figures decides the
 * outcome.
 */
import { random } from '@demo/art/draw/random';
import { afterEach, expect, test, vi } from 'vitest';
import '@/mainline/core/mainLineData';
import '@/mainline/core/principalLineManager';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { place, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import map from '../../../assets/testScene/prefabs/adventureMap';
import { agentManager } from './agentManager';

afterEach(() => vi.restoreAllMocks());

// With the second the whole team once stood on one cell for ever: each saw it taken by the others.
test.each([1, 6])('a team beats the monsters and goes on to the next ones, with luck %d', async (luck) => {
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.spyOn(Math, 'random').mockImplementation(random(String(luck)));
  useTables({ item: [], principal_chapter: [], principal_renown_chapter: [{ chapter: 0, idle_map: 'plain' }] });
  await stage();
  vi.spyOn(Invoke.PrincipalLineMgr, 'GetCurChapterLev').mockReturnValue([0, 1]);
  // Reports success at once, because the map starts its logic only after all its parts have called
  // back.
  const load = (_path: string, _on: unknown, loaded?: () => void) => loaded?.();
  vi.spyOn(Invoke.Loader, 'loadSpriteFrame').mockImplementation(load);
  vi.spyOn(Invoke.Loader, 'loadSpineSkeleton').mockImplementation(load);
  const beaten = vi.fn();
  Invoke.Event.on(EventKeyEnum.adventureFly, beaten, beaten);
  const screen = place(map);
  // A group has five monsters, so a sixth kill proves that the team reached a second group.
  for (let second = 0; second < 200 && beaten.mock.calls.length <= 5; second++) run(1);
  expect(beaten.mock.calls.length).toBeGreaterThan(5);
  screen.destroy();
});

test('marked tiles are walls', () => {
  const manager = new agentManager(() => {
    throw new Error('nobody is needed');
  });
  // Row by row, so indexes 1 and 4 are the cells (1, 0) and (1, 1). Only (1, 2) leads across the
  // middle column.
  const data = [0, 7, 0, 0, 7, 0, 0, 0, 0];
  manager.resetMap({ width: 3, height: 3, layers: [{ name: 'mark', data }] });
  const way = manager.getSearch({ x: 0, y: 0 }, { x: 2, y: 0 });
  expect(way.map(({ x, y }) => [x, y])).toEqual([
    [0, 1],
    [1, 2],
    [2, 1],
    [2, 0],
  ]);
});
