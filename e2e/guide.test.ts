/*
 * Plays the tutorial as a new player: the opening talk, the storage, one crate used there, then
 * the window about the coming feature. The screen tells when the next tap is due, while the demo's
 * player record shows what came of it: one crate less and both guides marked as ended.
 */
import { expect, it } from 'vitest';
import { openGame } from './game';

const CRATE = 2001;
/** The tutorial lies over everything and hands the touch on. */
const GUIDED = { covered: true };

it('teaches a new player to use the storage, then what the new feature is for', async () => {
  const game = await openGame({ uid: 'cadet' });
  const player = game.demo.player('cadet', 1);
  // Counted before the tutorial uses a crate, so the later check holds for whatever number the
  // player starts with.
  const crates = player.count(CRATE);
  await game.enter();

  await game.sees('我是你的副官尼罗');
  await game.tap('_nodeDialogue2');
  await game.sees('机库里的机体都已就位');
  await game.tap('_nodeDialogue2');
  await game.tap('_nodeDialogue2');

  await game.sees('你的一切物资都存放在');
  // Nothing but the target can be touched.
  await game.tap('_btnTask', GUIDED);
  await game.tap('_btnWarehouse', GUIDED);
  await game.sees('这是舰队送来的');

  await game.tap('_nodeGuideClick', GUIDED);
  await game.tap('itemUse/_btnUse', GUIDED);
  await game.sees('获得物品');
  await game.tap('getItems/_title', GUIDED);
  expect(player.count(CRATE)).toBe(crates - 1);

  await game.sees('回到基地吧');
  await game.tap('bagPrefab/_btnBack', GUIDED);
  await game.sees('完成任务就能提前开放新功能');
  await game.tap('_btnGamePreview', GUIDED);
  await game.tap('guideHelpPrefab/_btnClose');
  await game.misses('guideHelpPrefab');
  expect(player.data.userData.clientData).toMatchObject({ guide_1: { bEnd: true }, guide_2: { bEnd: true } });
  await game.close();
});
