/*
 * Gives one player three of every item at once and another the same three singly, then compares
 * what came and what their bags hold. This covers both ways through `gain`: items that are
 * counted, and those that nobody can have twice.
 */
import { strFromU8, unzipSync } from 'fflate';
import { expect, test } from 'vitest';
import type { Player } from './player';
import { config, World } from './world';

const rows = JSON.parse(strFromU8(unzipSync(config().archive)['clientCfg.json'])).item;
/**
 * Rows are plain arrays, so the column of the ids is looked up in the table's head.
 */
const ids: number[] = rows.data.map((row: unknown[]) => row[rows.head.indexOf('id')]);

/** Gets all items that there are, and lists what has come and what is there. */
function withAll(player: Player, amounts: readonly number[]): object {
  const come = ids.map((id) => {
    const told: Record<number, number> = {};
    for (const item of amounts.flatMap((num) => player.gain([{ id, num }]))) {
      // Summed by id, since `gain` lists each arrival separately. For an item held only once,
      // three at once bring it and one entry for two replacements; singly, they bring it and two
      // entries for one each.
      told[item.id] = (told[item.id] ?? 0) + item.num;
    }
    return [id, told];
  });
  const { propMap, ...maps } = player.data.bagData;
  // Of the other maps only the number of records is compared, while `propMap` is compared in full.
  const sizes = Object.entries(maps).map(([map, records]) => [map, Object.keys(records as object).length]);
  return { come, propMap, sizes };
}

test('three of an item bring the same at once as one after the other', () => {
  const world = new World();
  // Two accounts, so that neither finds the other's items already in the bag.
  expect(withAll(world.player('new1'), [3])).toEqual(withAll(world.player('new2'), [1, 1, 1]));
});
