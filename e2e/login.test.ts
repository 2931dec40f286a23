/*
 * Takes two players through the login: one picks another server and must accept the agreement
 * first, the other has to choose a name. The notice is closed before anything else, as it lies
 * over the login.
 */
import { expect, it } from 'vitest';
import { openGame } from './game';

it('leads over the notices, a choice of servers and the agreement into the game', async () => {
  const game = await openGame();
  await game.sees('停机维护公告');
  await game.tap('noticePrefab/_btnClose');
  await game.misses('noticePrefab');

  await game.sees('1服 启程');
  await game.tap('_btnLogin');
  await game.sees('请先阅读并同意');
  await game.tap('_toggleAgree');

  await game.tap('_recommendServer');
  await game.sees('推荐');
  await game.tap('"5-7区"');
  await game.tap('"5服 极光"');
  await game.misses('serverListPrefab');
  // The choice must show on the login screen too, after the list has closed.
  expect(await game.texts()).toContain('5服 极光');

  // Slow enough to be read.
  game.demo.disturb('connector.entryHandler.login', { delay: 500, times: 1 });
  await game.tap('_btnLogin');
  await game.sees('正在读取数据……');
  await game.misses('loginPrefab');
  const steps = await game.page.evaluate(() => globalThis.game.Invoke.Net.emitLoginSteps);
  // Three LOGIN_ steps must follow LOGIN, then at least one step with its _SUCC, before MAINLINE.
  // The closing SUCC has to be the last entry.
  expect(steps).toMatch(
    /^GET_TOKEN,TOKEN_SUCC,CONNECT,CONNECT_SUCC,LOGIN,(LOGIN_\w+,){3}(\w+,\w+_SUCC,)+MAINLINE,MAINLINE_SUCC,.*,SUCC,$/,
  );
  await game.close();
});

it('asks a new player for a name, and refuses a banned word', async () => {
  const game = await openGame({ uid: 'newcomer' });
  // The second chapter is where they are asked.
  game.demo.player('newcomer', 6).data.userData.threadData.threadId = 10_201;
  await game.tap('noticePrefab/_btnClose');
  await game.misses('noticePrefab');
  await game.sees('6服 破晓');
  await game.tap('_toggleAgree');
  await game.tap('_btnLogin');
  await game.sees('为自己取个名字吧');
  await game.type('_editBox', '赌博');
  await game.tap('_btnConfirm');
  // The refusal leaves the dialog open, so the same button can confirm the random name next.
  await game.sees('内容包含敏感词');
  await game.tap('_btnRandNick');
  await game.tap('_btnConfirm');
  await game.misses('createRolePrefab');
  expect(game.demo.player('newcomer', 6).data.userData.nickname).toMatch(/^\S{4,}$/);
  await game.close();
});
