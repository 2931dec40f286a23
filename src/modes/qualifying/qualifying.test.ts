/*
 * Plays the mode against the demo, from the settlement popup, a purchase and a battle to the shop,
 * the ladder and the closed state. The tests share one login, and the first changes the player's
 * record by clearing the settlement, buying tickets and fighting. Answers come later than the
 * taps, so the tests wait until the record, the rows or a screen have changed before they check.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type PlayedBattle } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { shopPrefab } from '@/shops/shopPrefab';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { QualifyingLadderRow } from './ladder';
import type { pvpQualifying } from './pvpQualifying';
import { pvpQualifyingHelper as helper } from './pvpQualifyingHelper';

const FOLDER = 'mainScene/prefabs/pvpQualifying/';
const SHOP = 'mainScene/prefabs/shopPrefab/shopPrefab';

const demo = await useDemo();
beforeAll(async () => {
  await login();
  await stage(`${FOLDER}pvpQualifying`, `${FOLDER}pvpQualifyingEnd`, `${FOLDER}pvpQualifyingBuy`, SHOP);
});

test('a player sees the settlement, buys challenges and fights for a better place', async () => {
  const screen = await open(`${FOLDER}pvpQualifying`, 'TopFullScreen');
  const { _labTimes, _scrollview, _btnBuy } = screen.getComponent<pvpQualifying>('pvpQualifying')!.$ui;
  tap((await opened(`${FOLDER}pvpQualifyingEnd`)).findDescendant('_btnClose')!);
  // The popup reports itself as seen when it opens; the settlement leaves the record some time
  // after.
  await vi.waitUntil(() => !helper.getPvpQualifyingData().settlement);

  tap(_btnBuy);
  const shop = await opened(`${FOLDER}pvpQualifyingBuy`);
  const diamonds = Invoke.Bag.getPropertyCount(3);
  // One tap makes it two tickets, as the choice starts at one. At 50 each they cost the 100
  // expected below.
  tap(shop.findDescendant('_btnAdd')!);
  tap(shop.findDescendant('_btnBet')!);
  await vi.waitUntil(() => helper.getLeaveAlreadyBuyCount() === 2);
  expect([diamonds - Invoke.Bag.getPropertyCount(3), _labTimes.$Label.string]).toEqual([100, '剩余挑战次数 6/5']);

  await vi.waitUntil(
    () => helper.getMatchUsers().length > 0 && _scrollview.$ScrollViewE.getScrollviewDatas().length > 9,
  );
  // The steps of the mode are called directly, without the line-up or a played battle.
  const { start, end } = battleModes[BATTLE_SCENE.PVP_QUALIFYING]!;
  const { userId } = helper.getMatchUsers()[0];
  // Read before the start, which uses up one challenge. The fall by one also shows that the
  // reminder follows the record.
  const left = ReminderProxy.getReminderCount(Red.pvpQualifyingChallenge);
  start!({ qualifyingInfo: { userId } } as CurEmbattleParam, () => expect.unreachable());
  await vi.waitUntil(() => ReminderProxy.getReminderCount(Red.pvpQualifyingChallenge) === left - 1);
  // Read after the start, so that the rise by one can be put down to the settlement.
  const { battleCount } = helper.getPvpQualifyingData();
  const settled = vi.fn();
  end!({ mapId: `4_${userId}` } as PlayedBattle, settled, () => expect.unreachable());
  await vi.waitUntil(() => settled.mock.calls.length > 0);
  expect(helper.getPvpQualifyingData().battleCount).toBe(battleCount! + 1);
});

test('its shop is that of the contests', async () => {
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(false);
  const screen = await open(`${FOLDER}pvpQualifying`, 'TopFullScreen');
  tap(screen.findDescendant('_btnShop')!);
  const shop = await opened(SHOP);
  expect(Invoke.Config.getRowAttr('comShopConfig', 'id', shopPrefab.curShopId, 'name')).toBe('shopDuel');
  // Closed so that the next test opens the screen anew.
  for (const page of [shop, screen]) page.destroy();
});

test('whoever looks at the ladder sees somebody else take his place', async () => {
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(false);
  const screen = await open(`${FOLDER}pvpQualifying`, 'TopFullScreen');
  const list = screen.getComponent<pvpQualifying>('pvpQualifying')!.$ui._scrollview.$ScrollViewE;
  // A function, since each poll has to see the current rows. The wait below expects them to run
  // towards the better places, such as 30, 29, 28.
  const rows = () => list.getScrollviewDatas<QualifyingLadderRow>();
  const at = (rank: number) => rows().find((row) => row.rank === rank)?.userId;
  // The ladder from before the last battle has a gap where the player was.
  await vi.waitUntil(() => rows().length > 9 && rows().every((row, i) => row.rank === rows()[0].rank - i));
  const { rank = 0 } = helper.getPvpQualifyingData();
  const other = at(rank + 1);
  // Moves the player down one place. From 12 to 13, say: whoever was at 13 must turn up at 12, and
  // the player at 13.
  demo.player('tester', 1).changeUser({ pvpQualifyingData: { rank: rank + 1 } });
  await vi.waitUntil(() => at(rank) === other);
  expect(at(rank + 1)).toBe(Invoke.userData.getUserInfo().userId);
  screen.destroy();
});

test('who has fought all battles of the day is sold further ones; once the week is over, nobody is', async () => {
  // A true answer would end the tap on the fight button before the hours and the challenges left
  // are looked at.
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(false);
  const screen = await open(`${FOLDER}pvpQualifying`, 'TopFullScreen');
  const { _scrollview, _lockdesc_bg } = screen.getComponent<pvpQualifying>('pvpQualifying')!.$ui;
  const list = _scrollview.$ScrollViewE;
  const isMatched = ({ match }: QualifyingLadderRow): boolean => match !== undefined;
  await vi.waitUntil(() => list.getScrollviewDatas<QualifyingLadderRow>().some(isMatched));
  run(0.5);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  // Nothing left to fight with, which sends the second tap to the purchase dialog.
  vi.spyOn(helper, 'getLeaveCount').mockReturnValue(0);
  // Holds for a single call, which has to be that of the first tap. The second tap meets the real
  // hours, so the demo's clock must lie within them.
  vi.spyOn(helper, 'isChallengeTime').mockReturnValueOnce(false);
  const place = list.getScrollviewDatas<QualifyingLadderRow>().findIndex(isMatched);
  const fight = (): void => tap(list.getNodeItemByIndex(place)!.findDescendant('_btnFight')!);
  fight();
  expect(toast).toHaveBeenCalledWith('5_pvpQualifying44');
  run(0.5);
  fight();
  await opened(`${FOLDER}pvpQualifyingBuy`);
  // Closed from here on. The screen has to notice as time runs, without a further tap.
  vi.spyOn(helper, 'isChallengeTime').mockReturnValue(false);
  run(1);
  expect(_lockdesc_bg.active).toBe(true);
});
