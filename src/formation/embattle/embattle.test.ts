import { DELETED } from '@demo/merge';
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { exSkillSlots } from '@/battle/ui/config/SkillSlots';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { assets, drag, engine, type Node, tap, touchInput, type Vec3 } from '@/engine';
import { announceMissed } from '@/net/missed';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { CombatChange } from '@/ui/overlays/CombatChange';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { friendHelpHeroData } from '@/units/data/friendHelpHeroData';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import type { EmbattleParam } from '../EmbattleParam';
import { formationHelper } from '../formationHelper';
import { lineUpModes } from '../lineUpModes';
import { offeredFor } from '../loadLineUp';
import { embattle } from './embattle';
import { embattleHeroSelect } from './embattleHeroSelect';

const CONFIRM = 'public/prefabs/Confirm';
const FOLDER = 'battleScene/prefabs/embattle/';
const [ARENA, ATTACK] = [BATTLE_SCENE.PVP_TOP, BATTLE_MODE.ATTACK];

const demo = await useDemo();
let screen: Node;

const ui = (): Record<string, Node> => screen.getComponent(embattle)!.$ui;
const panel = (): embattleHeroSelect => ui()._nodeSelectHero.children[0].getComponent(embattleHeroSelect)!;
const team = (queueId = 1): (string | null)[] => Cur.getCurBattleData_heroIdAliasList(queueId);

async function openLineUp(param: Partial<EmbattleParam> = {}): Promise<void> {
  await stage(CONFIRM, `${FOLDER}embattle`, `${FOLDER}embattleHeroSelect`);
  Cur.goEmbattle({ battleScene: ARENA, queueTotal: 2, ...param });
  screen = await opened(`${FOLDER}embattle`);
  await vi.waitUntil(() => {
    run(0.1);
    return ui()._nodeSelectHero.children.length > 0;
  });
  run(0.5);
}

/** The touch area over a slot; a unit is tapped and dragged there. */
const slot = (pos: number): Node =>
  ui()._nodeHeroRect.children.find((rect) => rect.$embattleHeroRect.data?.pos === pos)!;
const touch = (pos: number): Node => slot(pos).getChildByName('_HeroRect')!;

/** Where the feet of a slot's unit are. */
const feet = (pos: number): Vec3 =>
  ui()._team1pos.children.find((mark) => mark.$embattlePos?.data?.pos === pos)!.worldPosition;

function cell(idAlias: string): Node {
  const { $ScrollViewE } = panel().$ui._scrollviewMecha;
  const index = $ScrollViewE.getScrollviewDatas<{ idAlias: string }>().findIndex((hero) => hero.idAlias === idAlias);
  $ScrollViewE.scrollToIndex(index);
  run(0.1);
  return $ScrollViewE.getNodeItemByIndex(index)!.findDescendant('_imgTouch')!;
}

beforeAll(async () => {
  await assets.loadBundle('bundleBattle');
  await login();
});

describe('the field', () => {
  beforeEach(() => openLineUp());

  it('shows the saved team, and lets go whom the player taps', () => {
    expect(team()).toEqual(['h_1', 'h_2', 'h_3', 'h_4', 'h_5']);
    tap(touch(4));
    expect(team()).toEqual(['h_1', null, 'h_3', 'h_4', 'h_5']);
    tap(cell('h_8'));
    expect(team()).toEqual(['h_1', 'h_8', 'h_3', 'h_4', 'h_5']);
  });

  it('refuses units that it has no room for, or has already', () => {
    const toasts = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
    tap(cell('h_8'));
    tap(touch(4));
    tap(cell('h_9'));
    tap(touch(8));
    tap(cell('h_10'));
    expect(toasts.mock.calls).toEqual([['3_embattle3'], ['3_embattleHeroSelect16']]);
    expect(team()).toEqual(['h_1', 'h_9', 'h_3', 'h_4', null]);
    toasts.mockRestore();
  });

  it('takes a unit from another queue once there is room for it', async () => {
    const move = async () => {
      tap(cell('h_6'));
      tap((await opened(CONFIRM)).getComponent(Diza)!.$ui._btnR);
    };
    await move();
    expect([team(), team(2)[0]]).toEqual([['h_1', 'h_2', 'h_3', 'h_4', 'h_5'], 'h_6']);
    run(3);
    tap(touch(4));
    await move();
    expect([team(), team(2)[0]]).toEqual([['h_1', 'h_6', 'h_3', 'h_4', 'h_5'], null]);
  });

  it('lets units change places', () => {
    const [from, to] = [feet(2), feet(8)];
    drag(touch(2), to.x - from.x, to.y - from.y);
    expect(team()).toEqual(['h_5', 'h_2', 'h_3', 'h_4', 'h_1']);
    drag(touch(2), 0, 500);
    expect(team()).toEqual(['h_5', 'h_2', 'h_3', 'h_4', 'h_1']);
  });

  it('takes a unit that is dragged from the list', () => {
    tap(touch(4));
    const target = feet(4);
    touchInput.press(1, cell('h_8').worldPosition);
    engine.step(0.6);
    touchInput.move(1, target);
    touchInput.release(1, target);
    expect(team()).toEqual(['h_1', 'h_8', 'h_3', 'h_4', 'h_5']);
  });

  it('has one finger at a time move units, and loses none to the others', () => {
    const figures = () => ui()._team1pos.children.filter((node) => node.$embattleHeroSpine).length;
    const begin = (finger: number, pos: number): Vec3 => {
      const { x, y, z } = touch(pos).worldPosition;
      touchInput.press(finger, { x, y });
      touchInput.move(finger, { x: x + 10, y });
      return { x: x + 10, y, z };
    };
    const [from, to] = [feet(2), feet(8)];
    const { x, y } = begin(1, 2);
    const beside = begin(2, 4);
    const there = { x: x + to.x - from.x, y: y + to.y - from.y };
    touchInput.move(1, there);
    touchInput.release(2, beside);
    touchInput.release(1, there);
    expect([team(), figures()]).toEqual([['h_5', 'h_2', 'h_3', 'h_4', 'h_1'], 0]);

    // The unit in the air is taken off, and one that comes from the list is placed by a tap.
    begin(1, 2);
    touchInput.move(1, to);
    tap(cell('h_5'));
    touchInput.release(1, to);
    touchInput.press(1, cell('h_8').worldPosition);
    engine.step(0.6);
    tap(cell('h_8'));
    touchInput.move(1, to);
    touchInput.release(1, to);
    run(1);
    expect([team(), figures()]).toEqual([['h_8', 'h_2', 'h_3', 'h_4', 'h_1'], 0]);
  });

  it('keeps its units when the formation changes', () => {
    tap(ui()._btnFormation);
    run(0.2);
    tap(ui()._listFormation.$ScrollViewE.getNodeItemByIndex(1)!);
    expect(Cur.getCurBattleData_formationId(1)).toBe(2);
    expect([...team()].sort()).toEqual(['h_1', 'h_2', 'h_3', 'h_4', 'h_5']);
  });

  it('follows its units when they grow or are used up', async () => {
    tap(touch(4));
    tap(cell('h_11'));
    const combat = () => Number(ui()._labCombat.$Label.string);
    const before = combat();
    const player = demo.player('tester', 1);
    player.changeBag({ heroMap: { h_1: { level: 121 } } });
    await vi.waitUntil(() => {
      run(0.1);
      return combat() > before;
    });
    player.changeBag({ heroMap: { h_11: DELETED as never } });
    await vi.waitUntil(() => {
      run(0.1);
      return team()[1] === null;
    });
    expect(ui()._labAddHeroCount.$Label.string).toContain('4/5');
    expect(() => cell('h_11')).toThrow();
  });

  it('takes another queue that was chosen among the settings for no loss of combat', async () => {
    const told = vi.spyOn(CombatChange, 'show').mockReturnValue();
    const settings = (await open('battleScene/prefabs/battleCfg/battleCfg')).getComponent(Diza)!.$ui;
    tap(settings._ToggleQueue2);
    exSkillSlots.clear(0);
    tap(settings._btnBack);
    run(0.3);
    expect([Cur.getCurEmbattleQueueId(), told.mock.calls.filter(([was]) => was.combatOld !== was.combatNew)]).toEqual([
      2,
      [],
    ]);
    told.mockRestore();
  });

  it('loses nobody to a tap while the chosen queue is still being shown', () => {
    tap(ui()._ToggleQueue2);
    tap(cell('h_8'));
    expect(team(2)).toEqual(['h_6', 'h_7', 'h_8', null, null]);
  });

  it('takes over the preset that the player taps, wherever that is, and marks it once it has', async () => {
    tap(ui()._ToggleQueue2);
    run(0.3);
    tap(panel().$ui._btnFormationList);
    run(0.3);
    const [, row] = panel().$ui._scrollviewFormation.$ScrollViewE.content.children;
    const choose = async (answer: '_btnL' | '_btnR') => {
      tap(row);
      tap((await opened(CONFIRM)).getComponent(Diza)!.$ui[answer]);
      run(0.3);
      return [team(2)[0], row.findDescendant('_imgSelect')!.active];
    };
    expect(await choose('_btnL')).toEqual(['h_6', false]);
    expect(await choose('_btnR')).toEqual(['h_1', true]);
    expect(team(2)).toEqual(['h_1', 'h_2', 'h_4', 'h_5', 'h_9']);
  });

  it('shows the queue that the player chooses, and asks for a unit in each before the battle', () => {
    tap(ui()._ToggleQueue2);
    run(0.3);
    for (const pos of [1, 3]) tap(touch(pos));
    expect(team(2).some(Boolean)).toBe(false);
    tap(ui()._ToggleQueue1);
    run(0.3);
    const fight = vi.spyOn(BattleSceneStartMgr, 'goBattle');
    tap(ui()._btn_go_battle);
    run(0.3);
    expect([Cur.getCurEmbattleQueueId(), fight.mock.calls.length]).toEqual([2, 0]);
  });
});

it('has room for a unit of the same kind as one that was destroyed', async () => {
  const scene = BATTLE_SCENE.PVE_RIFT;
  const lent = { ...offeredFor({ battleScene: ARENA }).get('h_2')!, idAlias: 'lent' };
  lineUpModes.hpRates[scene] = (alias) => Number(alias !== 'h_2');
  lineUpModes.lentUnits[scene] = () => [lent];
  await openLineUp({ battleScene: scene, queueTotal: 1 });
  tap(cell('lent'));
  expect(team()).toEqual(['h_1', 'lent', 'h_3', 'h_4', 'h_5']);
});

it('recommends the power of the stage that is fought, which may lie behind the player', async () => {
  await stage(`${FOLDER}embattleEnemyFormation`);
  const threadId = 10_201;
  await openLineUp({ battleScene: BATTLE_SCENE.MAIN, mainSceneParam: { threadId, id: 1, back: false } });
  const power = Invoke.Config.getRowAttr('principal_chapter', 'id', threadId, 'fighting_power');
  expect(ui()._rootEnemyFormation.findDescendant('_labCombat')!.$Label.string).toBe(String(power));
});

it.each([
  ['is edited', { onlyEditCurTeam: true }],
  ['fights', { queueTotal: 1 }],
])('saves the team that %s, and leaves the others as they are', async (_, param) => {
  await openLineUp({ attackOnlySave: true, ...param });
  tap(touch(4));
  tap(ui()._btn_save_formation);
  await vi.waitUntil(() => !screen.isValid);
  const saved = Invoke.userData.getUserInfo().commonCountData!.atkAndDefMap![`${ARENA}-${ATTACK}`];
  expect(saved.map((queue) => queue?.heroIdAliasList)).toEqual([
    ['h_1', null, 'h_3', 'h_4', 'h_5'],
    ['h_6', 'h_7', null, null, null],
  ]);
});

it('keeps what another device has saved meanwhile, unless the player changes the line-up here', async () => {
  const key = `${ARENA}-${ATTACK}`;
  const save = (teams: string[][], more = {}): void => {
    const atkAndDefMap = { [key]: teams.map((heroIdAliasList) => ({ heroIdAliasList, ...more })) };
    Invoke.userData.setUserInfo({ commonCountData: { atkAndDefMap } });
  };
  const names = (): string[] => Cur.getCurBattleData().map((queue) => queue.heroIdAliasList.filter(Boolean).join());
  save([['h_1', 'h_3'], ['h_6']], { tacticsType: 1, reinforceIdList: [7101] });
  await stage(`${FOLDER}embattleSupport`);
  await openLineUp({ attackOnlySave: true });
  save([['h_2'], ['h_7', 'h_8']]);
  announceMissed();
  run(0.5);
  expect(names()).toEqual(['h_2', 'h_7,h_8']);
  const robot = ui()._btnCfgSupport1.findDescendant('_icon')!;
  expect([Cur.getCurBattleData_tacticsType(1), robot.active]).toEqual([null, false]);
  tap(cell('h_9'));
  save([['h_1'], ['h_6']]);
  announceMissed();
  run(0.5);
  expect(names()).toEqual(['h_2,h_9', 'h_7,h_8']);
});

it('takes a unit from another team, also where only this one is edited', async () => {
  const key = `${ARENA}-${ATTACK}`;
  const [own, other] = [
    ['h_1', null, 'h_3'],
    ['h_6', 'h_7'],
  ].map((heroIdAliasList) => ({ heroIdAliasList }));
  Invoke.userData.setUserInfo({ commonCountData: { atkAndDefMap: { [key]: [own, other] } } });
  await openLineUp({ attackOnlySave: true, onlyEditCurTeam: true });
  tap(cell('h_6'));
  tap((await opened(CONFIRM)).getComponent(Diza)!.$ui._btnR);
  tap(ui()._btn_save_formation);
  await vi.waitUntil(() => !screen.isValid);
  const saved = Invoke.userData.getUserInfo().commonCountData!.atkAndDefMap![key];
  expect(saved.map((queue) => queue?.heroIdAliasList.slice(0, 3))).toEqual([
    ['h_1', 'h_6', 'h_3'],
    [null, 'h_7'],
  ]);
});

it('fights when the time is up, also while the player is choosing a ship', async () => {
  const timeLeft = vi.spyOn(lineUpModes, 'getLeaveTimeMatchUser').mockReturnValue(600_000);
  const fight = vi.spyOn(BattleSceneStartMgr, 'goBattle').mockReturnValue(true);
  await openLineUp();
  const settings = await open('battleScene/prefabs/battleCfg/battleCfg');
  timeLeft.mockReturnValue(-1);
  run(1);
  expect([fight.mock.calls, settings.isValid, screen.isValid]).toEqual([[[false]], false, true]);
  vi.restoreAllMocks();
});

it('fights with the teams as they were when the time is up before a unit is replaced, or as they are divided anew', async () => {
  const timeLeft = vi.spyOn(lineUpModes, 'getLeaveTimeMatchUser');
  const fight = vi.spyOn(BattleSceneStartMgr, 'goBattle').mockReturnValue(true);
  const teams = [
    ['h_1', 'h_2'],
    ['h_6', 'h_7'],
  ].map((heroIdAliasList) => ({ heroIdAliasList }));
  Invoke.userData.setUserInfo({ commonCountData: { atkAndDefMap: { [`${ARENA}-${ATTACK}`]: teams } } });
  const fought = async (change: () => unknown) => {
    timeLeft.mockReturnValue(600_000);
    await openLineUp();
    await change();
    timeLeft.mockReturnValue(-1);
    run(1);
    return [1, 2].map((queueId) => team(queueId).filter(Boolean).join());
  };
  const takeOut = () => tap(touch(4));
  const move = async () => {
    tap(cell('h_6'));
    tap((await opened(CONFIRM)).getComponent(Diza)!.$ui._btnR);
  };
  expect([await fought(takeOut), await fought(move)]).toEqual([
    ['h_1,h_2', 'h_6,h_7'],
    ['h_1,h_2,h_6', 'h_7'],
  ]);
  expect(fight.mock.calls).toEqual([[false], [false]]);
  vi.restoreAllMocks();
});

it('asks before the battle only if the opponent has got ahead, and not if he has no rank any more', async () => {
  const fight = vi.spyOn(BattleSceneStartMgr, 'goBattle').mockReturnValue(true);
  const qualifyingInfo = { userId: 1, enemyRank: 12 };
  await openLineUp({ battleScene: BATTLE_SCENE.PVP_QUALIFYING, queueTotal: 1, qualifyingInfo });
  const rank = vi.spyOn(lineUpModes, 'askEnemyRank');
  const started = [12, 0, 5].map((now) => {
    rank.mockImplementation((_, answer) => answer(now));
    tap(ui()._btn_go_battle);
    return fight.mock.calls.length;
  });
  expect(started).toEqual([1, 2, 2]);
  vi.restoreAllMocks();
});

it('lets a unit on trial rest after its last fight', () => {
  const hero = { ...Invoke.heroData.getDataByIdAlias('h_1')!, idAlias: 'try_1' };
  const fights = (count: number, limit: number) => {
    const battles = { [BATTLE_SCENE.PVE_VIR]: { count, limit } };
    Invoke.userData.setUserInfo({ rentHeroData: { try_1: { hero, endTime: 9e15, battles } } });
    return formationHelper.getHeroDataByIdAlias('try_1', BATTLE_SCENE.PVE_VIR) !== null;
  };
  // Without a limit it fights on.
  expect([fights(2, 3), fights(3, 3), fights(3, 0)]).toEqual([true, false, true]);
});

it('finds the same team however often it is asked, also with a unit on trial, which leaves when that ends', async () => {
  const hero = { ...Invoke.heroData.getDataByIdAlias('h_1')!, idAlias: 'try_1', combat: 9e9 };
  const battles = { [BATTLE_SCENE.PVE_VIR]: { count: 0, limit: 0 } };
  const lend = (endTime: number) =>
    Invoke.userData.setUserInfo({ rentHeroData: { try_1: { hero, endTime, battles } } });
  lend(9e15);
  await openLineUp({ battleScene: BATTLE_SCENE.PVE_VIR, pveSceneParam: { pveSubType: 2 }, queueTotal: 1 });
  const teams = [1, 2].map(() => {
    tap(ui()._btn_quick_add_hero);
    run(0.1);
    return team();
  });
  expect(teams[0]).toContain('try_1');
  expect(teams[1]).toEqual(teams[0]);
  lend(1);
  Invoke.Event.emit(EventKeyEnum.UPDATEALLHEROATTR);
  run(0.1);
  expect(team()).not.toContain('try_1');
});

it('lets a friend’s unit go home once the friendship ends', async () => {
  await openLineUp({ battleScene: BATTLE_SCENE.PVE_VIR, pveSceneParam: { pveSubType: 2 }, queueTotal: 1 });
  const [{ userId }] = friendHelpHeroData.getFriendHelpHeros();
  const fromFriends = () => team().filter((alias) => alias?.startsWith('fh,')).length;
  tap(touch(4));
  tap(cell(`fh,${userId},f_2`));
  expect(fromFriends()).toBe(1);
  demo.player('tester', 1).changeUser({ friendHelpData: { rentHeroMap: { [userId]: DELETED as never } } });
  await vi.waitUntil(() => friendHelpHeroData.getFriendHelpHeros().length === 0);
  run(0.1);
  expect(fromFriends()).toBe(0);
});

it('takes no unit that was used up while the question about it was open', async () => {
  await openLineUp();
  tap(touch(4));
  tap(cell('h_7'));
  const question = await opened(CONFIRM);
  await push(demo.player('tester', 1), 'on_bag_change', { heroMap: { h_7: DELETED } });
  run(0.1);
  tap(question.getComponent(Diza)!.$ui._btnR);
  expect(team()).not.toContain('h_7');
});
