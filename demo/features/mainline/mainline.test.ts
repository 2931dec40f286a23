import { expect, test } from 'vitest';
import { winStage } from '../../testing';
import { World } from '../../world';
import mainline, { chaptersCleared, idOf } from './mainline';

test('a stage brings the special reward that the map announces for it', () => {
  const player = new World().player('newcomer');

  for (const { chapter, lev, reward } of mainline.tables!.principal_special_reward!) {
    const [{ id, num }] = reward as unknown as { id: number; num: number }[];
    const before = player.count(id!);
    player.data.userData.threadData.threadId = idOf(Number(chapter), Number(lev));
    winStage(player);
    expect(player.count(id!) - before).toBe(num);
  }
});

test('the last stage brings its reward once and ends the campaign', () => {
  const player = new World().player('newcomer');
  const stages = mainline.tables!.principal_chapter!.filter(({ type }) => type === 1);
  const { id, chapter } = stages.at(-1)!;
  player.data.userData.threadData.threadId = Number(id);
  expect(chaptersCleared(player)).toBe(Number(chapter) - 1);
  winStage(player);
  expect(chaptersCleared(player)).toBe(chapter);
  const { propMap } = structuredClone(player.data.bagData);
  expect(() => winStage(player)).toThrow();
  expect(player.data.bagData.propMap).toEqual(propMap);
});
