import { expect, test } from 'vitest';
import { answer } from '../../args';
import { routes, World } from '../../world';
import mainline, { idOf } from './mainline';

test('a stage brings the special reward that the map announces for it', () => {
  const player = new World().player('newcomer');

  for (const { chapter, lev, reward } of mainline.tables!.principal_special_reward!) {
    const [{ id, num }] = reward as unknown as { id: number; num: number }[];
    const before = player.count(id!);
    player.data.userData.threadData.threadId = idOf(Number(chapter), Number(lev));
    void answer(routes.get('game.threadHandler.finishEvent')!, player, { id: 1, branch: 0 });
    expect(player.count(id!) - before).toBe(num);
  }
});
