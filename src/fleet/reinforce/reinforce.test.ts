/*
 * Checks the reinforcement helpers on plain values, then plays their screens by taps and drags
 * against a demo server. A test changes the server's copy of the player, and an awaited `push`
 * brings the change to the client, where helpers and reminders read it. All tests share this one
 * player, so stars, bonds and items left by one are still there for the next. Tests of screens
 * therefore set what they depend on, or measure it first and compare.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { drag, type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { login, push } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { firstLevels } from './base/reinforceBaseLvInfo';
import { reinforceBondHelper } from './bond/reinforceBondHelper';
import { reinforceBaseHelper } from './reinforceBaseHelper';
import { reinforceHelper } from './reinforceHelper';
import { reinforceResolveHelper } from './resolve/reinforceResolveHelper';

const FOLDER = 'mainScene/prefabs/carrierPrefab/reinforce/';
const TABS = ['Base', 'List', 'Bond', 'Resolve'].map((tab) => `${FOLDER}reinforce${tab}/reinforce${tab}`);
/**
 * The gap skips Bond, which is opened only through the hub's fourth tab.
 */
const [BASE, LIST, , RESOLVE] = TABS as [string, string, string, string];
const CHOOSER = `${BASE}Select`;
const PICKER = `${RESOLVE}Buy`;
const PREVIEW = `${RESOLVE}Preview`;
const GAINED = 'public/prefabs/getItems';
const STARRED = `${FOLDER}reinforceList/reinforceUpStarSucc`;
const [TURRET, DOME, SWARM, SAPPER] = [7101, 7102, 7103, 7107];
const [MODULE, SWARM_PART] = [37, 7203];

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const press = (screen: Node, name: string): void => tap(nodeOf(screen, name));
const cell = (screen: Node, list: string, index: number): Node =>
  nodeOf(screen, list).$ScrollViewE.getNodeItemByIndex(index)!;
const count = (red: Red, param?: unknown): number => ReminderProxy.getReminderCount(red, param);
const placed = () => reinforceBaseHelper.getSupportList();

/** The server has changed the player's robots or their bonds. */
const robot = (id: number, star: number): Promise<void> => {
  // Changes only the server's side; helpers see the new star once the returned promise is done, so
  // callers have to await it.
  player.changeBag({ reinforceMap: { [`r_${id}`]: { star } } });
  return push(player, 'test', {});
};
const bond = (team: number, bActive: number, level: number): Promise<void> => {
  player.changeUser({ reinforceCultivateData: { teamDataMap: { [team]: { bActive, level } } } });
  return push(player, 'test', {});
};

beforeAll(async () => {
  // Nobody is in the base yet.
  player.changeUser({ commonCountData: { atkAndDefMap: { '1-1': [] } } });
  await login();
});

describe('rules', () => {
  it('steps of the base open slots', () => {
    // A step is the first whose top level reaches the given one: 10 still ends step 1, 11 needs
    // step 2. No step reaches 41, so the fallback 1 comes back.
    expect([10, 11, 40, 41].map(reinforceBaseHelper.getBaseStepByLv)).toEqual([1, 2, 4, 1]);
    // At 5 the goal is the end of step 1. Level 10 is that end itself, so the goal moves on to 20;
    // 40 has no next step and stays.
    expect([5, 10, 40].map(reinforceBaseHelper.getBaseMaxLvByLv)).toEqual([10, 20, 40]);
    expect([39, 40].map(reinforceBaseHelper.isMaxBaseLv)).toEqual([false, true]);
    expect(firstLevels().map(({ lev }) => lev)).toEqual([0, 11, 21, 31]);
    // A locked slot wants no robot.
    expect([0, 3].map(reinforceBaseHelper.isEnableAddBasePos)).toEqual([true, false]);
  });

  it('the base has its own attributes and a share of those of the robots', () => {
    const level = reinforceBaseHelper.getBaseLevel();
    // The rate is stored in ten-thousandths.
    const share = reinforceBaseHelper.getConvertByBaseLv(level) / 10_000;
    const { add_hp } = reinforceHelper.getAllReinforceAttrSum();
    // The first two terms are the base's own part at this level, the last is its share of the
    // robots' sum. The share can leave a fraction, hence the loose comparison.
    expect(reinforceBaseHelper.getBaseAttr().add_hp).toBeCloseTo(level * 120 + 1000 + add_hp * share);
  });

  it('active bonds add to every unit, in the keys of units', async () => {
    const unit = Object.values(Invoke.heroData.getMap(true))[0];
    await bond(1, 0, 0);
    expect(reinforceBondHelper.getAddAttr()).toEqual({});
    // The totals are computed anew on both sides of the change, so that the bond is the only
    // difference between them.
    Invoke.heroData.upateAllHeroAttr();
    const before = Invoke.heroData.getHeroAllAttrAdded(unit);
    await bond(2, 1, 1);
    expect(reinforceBondHelper.getAddAttr()).toMatchObject({ add_hp: 600, hp_max_per: 240, atk_per: 0 });
    Invoke.heroData.upateAllHeroAttr();
    const after = Invoke.heroData.getHeroAllAttrAdded(unit);
    // The flat 600 is only a part of the gain, since `hp_max_per` raises the total further.
    expect(after.hpMax - before.hpMax).toBeGreaterThan(600);
    // Switched off again, or the bond would add to the units in later tests.
    await bond(2, 0, 0);
  });

  // Columns after the name: whether the bond is active, its level, the stars of the turret and of
  // the swarm, and whether a hint is due. At level 2 the stars 3 and 3 suffice, while 3 and 2
  // don't, because both have to exceed the level.
  it.each([
    ['can be activated', 0, 0, 1, 1, true],
    ['rises while both robots have more stars', 1, 2, 3, 3, true],
    ['waits for the second robot', 1, 2, 3, 2, false],
    ['ends with the stars of the first robot', 1, 5, 5, 5, false],
  ])('a bond %s', async (_, isActive, level, first, second, isReady) => {
    await robot(TURRET, first);
    await robot(SWARM, second);
    await bond(1, isActive, level);
    expect(Boolean(count(Red.REINFORCEFETTERITEM, reinforceBondHelper.getReinforceFetter()[0]))).toBe(isReady);
  });

  it('only good robots with all their stars give up their parts at once', async () => {
    // A function, so that each check reads the state after the latest push.
    const isSurplus = () => reinforceResolveHelper.getDataByIdResolvLevMax(SWARM_PART);
    await robot(SWARM, 4);
    expect(isSurplus()).toBe(false);
    await robot(SWARM, 5);
    expect(isSurplus()).toBe(true);
    // The turret is of a higher quality.
    await robot(TURRET, 5);
    expect(reinforceResolveHelper.getDataByIdResolvLevMax(7201)).toBe(false);
  });

  it('hints wait for the feature', () => {
    expect([count(Red.CarrierReinforce), count(Red.ReinforceIdCreate, SAPPER)]).toEqual([1, 1]);
    // The registered counters ask the `UnlockManager` instance each time they run, so replacing
    // its method works without registering them again.
    const lock = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(false);
    expect([count(Red.CarrierReinforce), count(Red.reinforceBaseUp), count(Red.REINFORCEFETTERTAB)]).toEqual([0, 0, 0]);
    // Left in place, the mock would keep these hints at zero for the tests that follow.
    lock.mockRestore();
  });
});

describe('screens', () => {
  beforeEach(() => stage(`${FOLDER}reinforcePrefab`, ...TABS, CHOOSER, PICKER, PREVIEW, GAINED, STARRED));

  it('opens each tab once, and counts what it needs', async () => {
    const hub = await open(`${FOLDER}reinforcePrefab`, 'TopFullScreen');
    const counters = () => [0, 1, 2].filter((i) => nodeOf(hub, `_itemNum${i}`).active).length;
    const choose = (tab: number, items: number): Promise<void> => {
      press(hub, `_toggle${tab}`);
      // Loading a tab takes time, so the engine is moved on within each attempt. Exactly one
      // child, also on a second visit, shows that the prefab wasn't loaded again.
      return vi.waitFor(() => {
        run(0.1);
        expect([nodeOf(hub, `_rootSub${tab}`).children.length, counters()]).toEqual([1, items]);
      });
    };
    await choose(5, 1);
    await choose(4, 0);
    await choose(3, 1);
    expect(nodeOf(hub, '_btnHelp').active).toBe(false);
    await choose(4, 0);
    // Tabs 3 and 5 show a counter, tab 4 doesn't; a change of the bag while tab 4 is open must not
    // bring one back.
    player.gain([{ id: MODULE, num: 1 }]);
    await push(player, 'test', {});
    expect(counters()).toBe(0);
    expect(nodeOf(hub, '_btnHelp').active).toBe(true);
    await choose(5, 1);
  });

  it('robots are put into the slots of the base, and change places', async () => {
    const base = await open(BASE);
    tap(cell(base, '_scrollviewPos', 0).findDescendant('_layer')!);
    // Confirmed without a tap on any robot: the chooser already proposes the turret.
    press(await opened(CHOOSER), '_btnConfirm');
    await vi.waitFor(() => expect(placed()).toEqual([TURRET, null, null, null]));
    run(0.1);
    // The distance from slot 0 is measured rather than fixed, so the drag doesn't depend on the
    // height of the cells.
    const to = (index: number): number =>
      cell(base, '_scrollviewPos', index).worldPosition.y - cell(base, '_scrollviewPos', 0).worldPosition.y;
    drag(cell(base, '_scrollviewPos', 0).findDescendant('_layer')!, 0, to(2));
    // The target was empty, so the exchange leaves null in the slot where the drag began.
    await vi.waitFor(() => expect(placed()).toEqual([null, null, TURRET, null]));

    // The chooser marks the robot of the slot; a tap takes it out.
    run(0.1);
    tap(cell(base, '_scrollviewPos', 2).findDescendant('_layer')!);
    const chooser = await opened(CHOOSER);
    run(0.1);
    tap(cell(chooser, '_scrollview', 0));
    press(chooser, '_btnConfirm');
    await vi.waitFor(() => expect(placed()).toEqual([null, null, null, null]));
  });

  it('the base is raised, robots are built and get stars', async () => {
    const base = await open(BASE);
    const level = reinforceBaseHelper.getBaseLevel();
    press(base, '_btnUp');
    await vi.waitFor(() => expect(nodeOf(base, '_labLevel').$Label.string).toBe(`Lv.${level + 1}/30`));

    // Two stars, so that the single rise at the end gives exactly three.
    await robot(DOME, 2);
    player.gain([7202, 7207].map((id) => ({ id, num: 100 })));
    await push(player, 'test', {});
    const list = await open(LIST);
    // The robot in this cell isn't owned yet, so the same button builds it instead of adding a
    // star.
    tap(cell(list, '_scrollview', 6));
    press(list, '_btnUp');
    await opened(GAINED);
    expect(reinforceHelper.isGetByReinforceId(SAPPER)).toBe(true);
    // Whoever taps on at the new robot doesn't give it a star unseen.
    const upStar = vi.spyOn(reinforceHelper, 'upStar').mockReturnValue();
    expect(tapOn(nodeOf(list, '_btnUp'), upStar)).toEqual([0, 0, 1]);
    // The real request is needed again for the dome below.
    upStar.mockRestore();
    tap(cell(list, '_scrollview', 1));
    press(list, '_btnUp');
    await opened(STARRED);
    expect(reinforceHelper.getStarByReinforceId(DOME)).toBe(3);
  });

  it('parts are resolved as many as the player picks', async () => {
    const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
    const screen = await open(RESOLVE);
    // Nothing is picked yet, so the button only brings up a message.
    press(screen, '_btnResolve');
    expect(toast).toHaveBeenLastCalledWith('10_reinforce_10013');
    const index = reinforceResolveHelper.getDataByIdResolv().findIndex(({ id }) => id === SWARM_PART);
    tap(cell(screen, '_scrollview', index).findDescendant('_node_touch')!);
    const picker = await opened(PICKER);
    press(picker, '_btnPlus');
    press(picker, '_buy');
    // Counted just before, because earlier tests have already given modules to the player.
    const modules = player.count(MODULE);
    press(screen, '_btnResolve');
    // One press on plus makes two parts, and each yields six modules: 2 * 6 = 12.
    await vi.waitFor(() => expect(player.count(MODULE)).toBe(modules + 2 * 6));
    // The choice has to be emptied after the reply, or the next press would ask for the same parts
    // again.
    await vi.waitFor(() => expect(reinforceResolveHelper.getGoodsResolveAll()).toEqual({}));

    // What is used up meanwhile is chosen no longer.
    reinforceResolveHelper.setGoodsResolve(SWARM_PART, 5);
    // Five are chosen but one is left; showing the screen again cuts the choice down to that one.
    player.changeBag({ propMap: { [SWARM_PART]: { num: 1 } } });
    await push(player, 'test', {});
    screen.active = false;
    screen.active = true;
    expect(reinforceResolveHelper.getGoodsResolve(SWARM_PART)).toBe(1);
  });
});
