import { expect, it } from 'vitest';
import { openGame } from './game';

const BAG_USE = 'game.bagHandler.use';
const DRAW = 'game.luckyDrawHandler.operation';
const SENIOR = 1;

it('sends a request again only once the one before on its route is answered', async () => {
  const game = await openGame({ uid: 'queue' });
  await game.enter();
  game.demo.disturb(BAG_USE, { delay: 400, times: 1 });
  const answered = await game.page.evaluate(async (route) => {
    const began = performance.now();
    const send = (name: string) =>
      new Promise<string>((done) =>
        globalThis.game.Invoke.Net.request(route, { useList: [] }, () =>
          done(`${name} ${performance.now() - began >= 400 ? 'late' : 'early'}`),
        ),
      );
    return Promise.all([send('first'), send('second')]);
  }, BAG_USE);
  expect(answered).toEqual(['first late', 'second late']);
  await game.close();
});

it('says what the server refused, in the language of the player', async () => {
  const game = await openGame({ uid: 'refused' });
  await game.enter();
  const ask = () => game.page.evaluate((route) => globalThis.game.Invoke.Net.request(route, { useList: [] }), BAG_USE);
  game.demo.disturb(BAG_USE, { code: 1001, times: 2 });
  await ask();
  await game.sees('所需物品不足');
  await game.misses('TooltipText');
  await game.page.evaluate(() => globalThis.game.Invoke.i18n.setLanguage('en' as never));
  await ask();
  await game.sees('You do not have enough for this');
  // What players write stays as it is.
  const own = (await game.texts()).filter((text) => !text.includes('</color>: '));
  const chinese = own.filter((text) => /\p{Script=Han}/u.test(text));
  expect(chinese).toEqual([game.demo.player('refused').data.userData.nickname]);
  game.errors.length = 0;
  await game.close();
});

it('comes back by itself after a lost connection', async () => {
  const game = await openGame({ uid: 'lost' });
  await game.enter();
  game.demo.drop();
  await game.sees('正在重新连接');
  await game.page.waitForFunction(() => globalThis.game.Invoke.Net.isLogin());
  game.demo.player('lost').changeUser({ nickname: '归来者' });
  await game.page.waitForFunction(() => globalThis.game.Invoke.userData.getUserInfo().nickname === '归来者');
  game.errors.length = 0;
  await game.close();
});

it('says that a lost line takes long, until it is back, and when the server sends the player off', async () => {
  const game = await openGame({ uid: 'away' });
  await game.enter();
  game.demo.refuse(true);
  game.demo.drop();
  await game.sees('仍然连不上服务器');
  await game.tap('Confirm/_btnR');
  await game.sees('正在重新连接');
  game.demo.refuse(false);
  await game.page.waitForFunction(() => globalThis.game.Invoke.Net.isLogin());
  game.demo.kick('away');
  await game.sees('你的账号已在别处登录');
  await game.tap('Confirm/_btnR');
  await game.find('loginPrefab');
  game.errors.length = 0;
  await game.close();
});

it('tells of a line that broke during a draw, then that the draw may be done; the next tap pays once', async () => {
  const game = await openGame();
  await game.enter();
  await game.tap('_btnBuild');
  await game.tap('"高级招募"');
  const drawn = () => game.demo.player('demo', 1).data.userData.drawData[SENIOR].totalCount!;
  const before = drawn();
  game.demo.disturb(DRAW, { delay: 60_000, times: 1 });
  await game.tap('_senior/_wishTen');
  await expect.poll(drawn).toBe(before + 10);
  await game.page.context().setOffline(true);
  game.demo.drop();
  await game.sees('正在重新连接');
  await game.page.context().setOffline(false);
  await game.sees('操作可能已生效');
  // The tickets that are left.
  await game.find('"13"', true);
  await game.tap('_senior/_wishTen');
  await game.find('buildCardVideoPrefab');
  expect(drawn()).toBe(before + 20);
  game.errors.length = 0;
  await game.close();
});

it('opens a screen although the line was away for some seconds, and offers a restart if a new build has replaced it', async () => {
  const game = await openGame();
  await game.enter();
  const scripts = '**/assets/*.js';
  await game.page.route(scripts, (route) => route.fulfill({ status: 404 }));
  await game.tap('_btnTask');
  await game.sees('请重新进入游戏');
  await game.tap('Confirm/_btnL');
  await game.page.unroute(scripts);
  const away = Date.now() + 5000;
  await game.page.route(scripts, (route) => (Date.now() < away ? route.abort() : route.continue()));
  await game.tap('_btnTask');
  await game.find('taskPrefab');
  expect(Date.now()).toBeGreaterThan(away);
  game.errors.length = 0;
  await game.close();
});

it('scrolls a list of 1,000 rows to its end with only the visible cells alive', async () => {
  const game = await openGame({ query: '&scene=sampleScene' });
  await game.sees('Ship 1');
  const cells = () =>
    game.page.evaluate(() => globalThis.game.engine.scene.findDescendant('_ships')!.$ScrollViewE.getCellMap().size);
  const few = await cells();
  for (let flings = 0; flings < 3; flings++) await game.drag('_ships', 0, 150);
  await game.page.evaluate(() =>
    globalThis.game.engine.scene.findDescendant('_ships')!.$ScrollViewE.scrollToIndex(999),
  );
  await game.sees('Ship 1000');
  expect(await cells()).toBeLessThan(few + 5);
  await game.close();
});
