import { expect, it } from 'vitest';
import { type Game, openGame } from './game';

const RECRUIT = 21401;
const AT_THE_TOP = [640, 100] as const;

/** Reads what the tutorial says, and taps where its hand points. The tutorial lies over that and hands the touch on. */
async function follow(game: Game, words: string): Promise<void> {
  await game.sees(words);
  await game.tap('_nodeGuideClick', { covered: true });
}

async function win(game: Game, stage: string): Promise<void> {
  await game.sees('第1回合');
  await game.tap('_btnSkip1');
  await game.sees('秒后自动关闭');
  await game.sees(stage);
  await game.tap('battleEndWin/_btnOk');
}

it('leads a new player from the login over the first fight and a draw to a raised unit, then lets go', async () => {
  // Testers may skip what players have to watch.
  const game = await openGame({ uid: 'newcomer', query: '&pvpDebug=1' });
  await game.enter();
  const { data } = game.demo.player('newcomer', 6);
  const recruit = () => Object.values(data.bagData.heroMap).find(({ id }) => id === RECRUIT);

  for (const words of ['我是你的副官尼罗', '航道被切断了', '出发吧']) {
    await game.sees(words);
    await game.tap('_nodeDialogue2');
  }
  await game.sees('战斗从');
  // Nothing but the target can be touched.
  await game.tap('_btnTask', { covered: true });
  await follow(game, '战斗从');
  await follow(game, '下一关就在眼前');
  await follow(game, '高于推荐战力');
  await win(game, '主线 1-1');

  await follow(game, '现在去');
  await follow(game, '第一次招募是免费的');
  while (!(await game.texts()).includes('确定')) {
    await game.page.mouse.click(...AT_THE_TOP);
    await game.page.waitForTimeout(200);
  }
  await game.tap('_nodeGuideClick', { covered: true });

  await follow(game, '让霜狼加入');
  await follow(game, '这里还有空位');
  await game.sees('它就会进入空位');
  // Who leaves here is led back.
  await game.page.reload();
  await game.enter({ before: true });
  await follow(game, '让霜狼加入');
  await follow(game, '这里还有空位');
  await follow(game, '它就会进入空位');
  await game.sees('上阵 4/5');
  await game.tap('_nodeGuideClick', { covered: true });

  await follow(game, '它的等级还很低');
  await game.sees('PX-401');
  await game.tap('_nodeGuideClick', { covered: true });
  await game.sees('全部属性');
  await follow(game, '提升机体等级');
  await game.sees('升级成功');
  expect(recruit()).toMatchObject({ level: 2 });
  await game.close();
});
