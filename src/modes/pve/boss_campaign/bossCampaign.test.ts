import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { tiersOf } from './campaignTiers';
import { pveBossCampaignBattle } from './pveBossCampaignBattle';
import { pveBossCampaignHelper as boss, type CampaignBattle } from './pveBossCampaignHelper';

const LIST = 'mainScene/prefabs/pveBossCampaign/pveBossCampaign';
const BATTLE = `${LIST}Battle`;
const REWARDS = 'public/prefabs/getItems';
const RANKING = 'mainScene/prefabs/rankPrefab/pveRankPrefab/pveRankPrefab';

const demo = await useDemo();
beforeAll(() => login());
beforeEach(() => stage(LIST, BATTLE, RANKING, REWARDS));
afterEach(() => vi.restoreAllMocks());

const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};
const state = () => new Promise<CampaignBattle>((done) => boss.getList(done));
const isCalling = (): boolean => ReminderProxy.getReminderCount(Red.bossCampaign) > 0;

test('sweeps begin after a battle, and what all damage has reached is paid once', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  expect(isCalling()).toBe(true);
  const list = await open(LIST, 'TopFullScreen');
  run(0.1);
  press(list.findDescendant('_scrollView')!.$ScrollViewE.getNodeItemByIndex(0)!, '_btn');
  const screen = await opened(BATTLE);
  await vi.waitFor(() => expect(screen.findDescendant('_bossLev')!.$Label.string).toBe('Lv.1'));
  press(screen, '_btnSweep');
  expect(toast).toHaveBeenCalledWith('fb_worldboss_tips3');

  press(screen, '_btnChallenge');
  const { start, end } = battleModes[BATTLE_SCENE.BOSSCAMPAIGN]!;
  const mapId = '105_1_1';
  start!(goEmbattle.mock.lastCall![0] as CurEmbattleParam, () => {});
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.BOSSCAMPAIGN)).toBe(mapId));
  await new Promise((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
  const { maxHurt, damage } = await state();
  expect(maxHurt).toBeGreaterThan(0);
  Invoke.Event.emit(EventKeyEnum.endBattle_callback, BATTLE_SCENE.BOSSCAMPAIGN);
  await vi.waitFor(() => expect(screen.findDescendant('_hurt2')!.active).toBe(true));
  // It was destroyed, and comes back stronger.
  expect(screen.findDescendant('_bossLev')!.$Label.string).toBe('Lv.2');

  press(screen, '_btnSweep');
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(1));
  expect(await state()).toMatchObject({ damage: damage + maxHurt, battleNum: 3 });
  await vi.waitFor(() => expect(screen.findDescendant('_sweepLb')!.$Label.string).toContain('0/3'));
  expect(isCalling()).toBe(false);
  press(screen, '_btnSweep');
  expect(toast).toHaveBeenCalledWith('fb_worldboss_tips2');

  const tiers = screen.findDescendant('_scrollviewHurts')!.$ScrollViewE;
  const reached = tiers.getScrollviewDatas<{ rate: number }>().findLastIndex(({ rate }) => rate >= 1);
  run(0.2);
  press(tiers.getNodeItemByIndex(reached)!, '_hurt2');
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(2));
  await vi.waitFor(() => expect(screen.findDescendant('_gou')!.active).toBe(true));
});

test('who taps on at the rewards of a sweep uses up no further battle of the day', async () => {
  const sweep = vi.spyOn(pveBossCampaignBattle.prototype, '_onBtnSweepTouchEnd').mockReturnValue();
  const screen = await open(BATTLE, 'TopFullScreen');
  getItems.show({ getItemList: [{ id: 2, num: 1 }] });
  await opened(REWARDS);
  expect(tapOn(screen.findDescendant('_btnSweep')!, sweep)).toEqual([0, 0, 1]);
});

test('the list of campaigns pays for damage, and goes on to the next reward', async () => {
  const battle = {
    type: 1,
    floor: 1,
    battleNum: 1,
    damage: 60_000,
    maxHurt: 60_000,
    reward: [] as number[],
    endTime: 0,
  };
  vi.spyOn(boss, 'getList').mockImplementation((done) => done({ ...battle }));
  vi.spyOn(getItems, 'show').mockImplementation(() => {});
  vi.spyOn(boss, 'getTotalReward').mockImplementation((done) => {
    battle.reward = [tiersOf(battle)[0].line.id];
    done([]);
  });
  const list = await open(LIST, 'TopFullScreen');
  const shown = () => {
    run(0.1);
    const tier = list.findDescendant('_tier')!;
    return [tier.findDescendant('_hurtNum')!.$Label.string, tier.findDescendant('_touch')!.active];
  };
  const [first, next] = tiersOf(battle).map(({ hurt }) => boss.getHurtStr(hurt));
  expect(shown()).toEqual([first, true]);
  press(list, '_touch');
  expect(shown()).toEqual([next, false]);
});

test('a ranking that can’t be told leaves no other one in its place', async () => {
  const screen = await open(RANKING, 'TopFullScreen');
  const isListed = (): boolean => screen.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(0) !== null;
  const isShown = (wanted: boolean) =>
    vi.waitFor(() => {
      run(0.1);
      // Nor does the player hear that he has no place there.
      expect([isListed(), screen.findDescendant('_labMyRank')!.$Label.string !== '']).toEqual([wanted, wanted]);
    });
  await isShown(true);
  demo.disturb('game.rankHandler.getRankList', { code: 500, times: 1 });
  tap(screen.findDescendant('_btnCrossServer')!);
  await isShown(false);
  tap(screen.findDescendant('_btnThisServer')!);
  await isShown(true);
});

test('whoever ends a battle between two campaigns comes to their list: no boss is there', async () => {
  vi.spyOn(boss, 'openType').mockReturnValue(2);
  battleModes[BATTLE_SCENE.BOSSCAMPAIGN]!.back!(parseMapId('105_1_1')!, {}, () => {});
  await opened(LIST);
});
