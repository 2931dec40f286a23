import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { BATTLE_MODE, BATTLE_SCENE as S } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import type { SavedQueues } from '@/player/battleDataHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import { formationHelper } from '../formationHelper';
import type { FormationCell } from './formationHero';

const FOLDER = 'battleScene/prefabs/formation/';
const { ATTACK } = BATTLE_MODE;
const team = (...heroIdAliasList: (string | null)[]) => ({ formationId: 1, heroIdAliasList });

await useDemo();
let canvas: Node;
let screen: Node;

const ui = (node: Node): Record<string, Node> => node.getComponent(Diza)!.$ui;
const row = (index: number): Record<string, Node> => ui(ui(screen)._scrollview.$ScrollViewE.getNodeItemByIndex(index)!);
const saved = (scene: S, mode = ATTACK): SavedQueues =>
  Invoke.userData.getUserInfo().commonCountData!.atkAndDefMap![`${scene}-${mode}`] ?? [];

beforeAll(async () => {
  await login();
});

describe('the line-ups that a player keeps', () => {
  beforeEach(async () => {
    const { atkAndDefMap } = Invoke.userData.getUserInfo().commonCountData!;
    Object.assign(atkAndDefMap!, { '1-1': [team('h_1', 'h_2'), team('h_3')], '903-1': [], '904-1': [team('h_4')] });
    canvas = await stage(
      'public/prefabs/Confirm',
      `${FOLDER}formationSort`,
      `${FOLDER}formationSync`,
      `${FOLDER}formationName`,
    );
    screen = await open(`${FOLDER}formation`);
    run(0.3);
  });

  it('are offered up to the first empty preset', () => {
    const offers = [1, 2, 3, 4].map((i) => row(i)._btnRename.active);
    expect(offers).toEqual([true, true, true, false]);
    expect([901, 903, 904].map((scene) => formationHelper.isNullMinConstScene(scene))).toEqual([false, false, true]);
    // An empty one would take the arenas' units away.
    expect([1, 2, 3, 4].map((i) => row(i)._btnSync.active)).toEqual([true, true, false, false]);
  });

  it('open on the shown team from its slots, and from whatever else a red dot says it lacks', () => {
    const go = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockReturnValue();
    for (const name of ['_btnCfgShip', '_btnCfgTactics', '_btnCfgSupport1', '_btnCfgExSkill0']) tap(row(0)[name]);
    expect(go.mock.calls.map(([param, team]) => [param.battleScene, team])).toEqual(Array(4).fill([S.MAIN, 1]));
    go.mockRestore();
  });

  it('mark the place of a unit that was on trial once that is over', () => {
    saved(S.MAIN)[0]!.heroIdAliasList = ['h_1', 'try_1'];
    const redAt = (index: number) =>
      ReminderProxy.getReminderCount(Red.formationHero, { scene: S.MAIN, mode: ATTACK, queueIdx: 0, index });
    expect([0, 1].map(redAt)).toEqual([0, 1]);
  });

  it('call for nobody of whom another fights on trial', () => {
    const { h_1 } = Invoke.heroData.getMap(true);
    const own = vi.spyOn(Invoke.heroData, 'getMap').mockReturnValue({ h_1 });
    saved(S.MAIN)[0]!.heroIdAliasList = ['try_1'];
    const redWithTrialUntil = (endTime: number) => {
      const lent = { hero: { ...h_1, idAlias: 'try_1' }, endTime, battles: { [S.MAIN]: { count: 0, limit: 0 } } };
      Invoke.userData.setUserInfo({ rentHeroData: { try_1: lent } });
      return ReminderProxy.getReminderCount(Red.formationHero, { scene: S.MAIN, mode: ATTACK, queueIdx: 0, index: 1 });
    };
    expect([9e15, 1].map(redWithTrialUntil)).toEqual([0, 1]);
    own.mockRestore();
  });

  it('call for a tech once it has a skill to cast', () => {
    const { carrierData } = Invoke;
    const ship = carrierData.getCarrierInfo();
    const redWith = (...skills: number[]) => {
      const useSkillMap = Object.fromEntries(skills.map((skill) => [2, skill]));
      carrierData.setCarrierInfo({ techMap: { 5: { skillList: [], useSkillMap, mode: 1, skillSort: [] } } }, false);
      return ReminderProxy.getReminderCount(Red.formationShip, { scene: S.MAIN, mode: ATTACK, queueIdx: 0 });
    };
    expect([redWith(), redWith(522), redWith(521)]).toEqual([0, 0, 1]);
    carrierData.setCarrierInfo(ship);
  });

  it('show who defends an arena before anybody was chosen for it', () => {
    const { atkAndDefMap } = Invoke.userData.getUserInfo().commonCountData!;
    Object.assign(atkAndDefMap!, { [`${S.PVP_ING}-${BATTLE_MODE.DEFENSE}`]: [], [`${S.PVP_ELITE}-${ATTACK}`]: [] });
    tap(ui(screen)._btnTab);
    const units = [0, 1].map((index) => {
      const cells = row(index)._scrollviewHero.$ScrollViewE.getScrollviewDatas<FormationCell>();
      return cells.flatMap(({ heroIdAlias }) => heroIdAlias || []).sort();
    });
    expect(units).toEqual(Array(2).fill(['h_1', 'h_2']));
  });

  it('change the order of their teams, but not with one that is not open', async () => {
    vi.spyOn(formationHelper, 'getOpenQueueTotal').mockReturnValue(2);
    tap(row(0)._btnSort);
    const sort = await opened(`${FOLDER}formationSort`);
    const up = (index: number): void => tap(ui(ui(sort)._scrollview.$ScrollViewE.getNodeItemByIndex(index)!)._btnUp);
    up(2);
    up(1);
    await vi.waitUntil(() => saved(S.MAIN)[0]?.heroIdAliasList[0] === 'h_3');
    expect(saved(S.MAIN).map((queue) => queue?.heroIdAliasList)).toEqual([['h_3'], ['h_1', 'h_2']]);
    vi.restoreAllMocks();
  });

  it('are copied to the arenas that the player ticks', async () => {
    tap(row(1)._btnSync);
    const sync = await opened(`${FOLDER}formationSync`);
    run(0.2);
    const { $ScrollViewE } = ui(sync)._scrollview;
    for (const i of [0, 1]) tap($ScrollViewE.getNodeItemByIndex(i)!);
    tap(ui(sync)._btnOk);
    await vi.waitUntil(() => !sync.isValid);
    const [preset] = saved(S.FORMATION_1);
    expect([saved(S.PVP_ING, BATTLE_MODE.DEFENSE)[0], saved(S.PVP_ELITE)[0]]).toEqual([preset, preset]);
  });

  it('take a name, unless it is blank', async () => {
    tap(row(1)._btnRename);
    const naming = await opened(`${FOLDER}formationName`);
    const request = vi.spyOn(Invoke.Net, 'request');
    ui(naming)._editName.$EditBox.string = '  ';
    tap(ui(naming)._btnSave);
    expect(request).not.toHaveBeenCalled();
    ui(naming)._editName.$EditBox.string = ' <b>Best ';
    tap(ui(naming)._btnSave);
    await vi.waitUntil(() => !naming.isValid);
    expect(formationHelper.getConstSceneName(S.FORMATION_1)).toEqual({ constName: '<b>Best', defaultI18nName: '' });
    expect(formationHelper.getNameMarkup(S.FORMATION_1)).toBe('&lt;b>Best');
  });

  it('are emptied once the player has agreed', async () => {
    tap(row(1)._btnReset);
    const yes = await vi.waitUntil(() => canvas.findDescendant('_btnR'));
    run(0.3);
    tap(yes);
    await vi.waitUntil(() => saved(S.FORMATION_1).length === 0);
  });
});
