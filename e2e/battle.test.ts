import { expect, it } from 'vitest';
import { openGame } from './game';

it('fights a battle of the main line, from the map to its rewards and back', async () => {
  // Testers may skip what players have to watch.
  const game = await openGame({ query: '&pvpDebug=1' });
  const { threadData } = game.demo.player('demo', 1).data.userData;
  await game.enter();
  await game.tap('_btnReversi');

  // Supplies lie on the way.
  await game.tap('_node_chapterButtom/_btnGo');
  await game.tap('getItems/_title');
  await game.misses('getItems');
  const stage = threadData.threadId!;

  await game.tap('_node_chapterButtom/_btnGo');
  await game.tap('_btn_go_battle');
  await game.sees('第1回合');
  await game.tap('_btnStatus');
  await game.tap('battle3dStatus/_btnClose');
  await game.tap('_btnSpeed1');
  await game.find('_btnSpeed2');
  await game.find('_battleDamageTotal');
  await game.tap('_btnSkip1');

  await game.sees('秒后自动关闭');
  expect(threadData.threadId).toBe(stage + 1);
  await game.tap('battleEndWin/_btnOk');
  await game.misses('battleEndWin');
  // What happens there is told.
  await game.tap('plotTipsPrefab/_img_jump_btn');
  await game.misses('battle3dMain');
  // An offer waits until it is over.
  await game.sees('￥6');
  await game.tap('specialGift/_btnClose');
  await game.find('_node_chapterButtom/_btnGo');
  await game.close();
});
