/*
 * Goes through the bag in a browser page, opening and using items, and checks the result both on
 * the screen and in the demo server's player.
 */
import { expect, it } from 'vitest';
import { openGame } from './game';

const CIRCUITS = 1032;

it('shows what the player owns, explains it, and lets it be used', async () => {
  const game = await openGame();
  const player = game.demo.player('demo', 1);
  await game.enter();
  await game.tap('_btnWarehouse');
  await game.sees('消耗品');

  await game.tap('_tabs/4');
  await game.tap('"842"');
  await game.sees('初级作战记录');
  await game.sees('获取途径');
  await game.misses('_nodeWait');
  // Beside the pop-up.
  await game.page.mouse.click(40, 640);
  await game.misses('itemInfoOtherPrefab');

  await game.tap('_tabs/2');
  await game.sees('3482 K');
  await game.tap('"22"');
  await game.sees('打开后获得');
  // Ten at once have to bring 500 K, which takes the 3482 K seen before to 3982 K.
  await game.type('_editCount', '10');
  await game.tap('_btnUse');
  await game.sees('获得物品');
  await game.sees('3982 K');
  await game.tap('_title');
  await game.misses('getItems');

  await game.tap('"9"');
  await game.sees('打开后任选其一');
  await game.tap('"10"');
  await game.sees('神经电路');
  await game.tap('_btnUse');
  await game.sees('获得物品');
  // Looks at the server's own count, so the choice has to have been stored and not just shown.
  expect(player.count(CIRCUITS)).toBe(214);
  await game.tap('_title');
  await game.misses('getItems');

  // The quick menu lies over every screen.
  await game.tap('_img_mu_right');
  await game.tap('quickJumpPrefab/_img_mail');
  await game.sees('邮件数量');
  await game.close();
});
