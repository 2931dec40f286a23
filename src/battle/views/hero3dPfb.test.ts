/*
 * Puts a unit on the stage with a small made-up fight and checks what its view shows: bars, damage
 * numbers, animations, death, buffs, muzzle and aim. `enter` builds the fight, places the prefab
 * and waits for the skeleton. The fight's data and the view are separate, so tests change the data
 * first, by `setHp` or the next step record, and then tell the view. Time passes through `run`,
 * and written numbers are gathered from an event into `numbers`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '@/app/AppMain';
import { HP_CHANGE_TYPE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { assets, engine, Node, type SkeletonFile } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { reportOf, unitOf } from '@/testing/report';
import { place, run } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import prefab from '../../../assets/battle3dScene/prefabs/hero3dPfb';
import { BattleData } from '../BattleData';
import type { BattleHeroData } from '../BattleInfo';
import { BattleInfoMgr } from '../BattleInfoMgr';
import type { BattleStepRecord } from '../BattleStepRecord';
import { PlayBattleInfo } from '../PlayBattleInfo';
import type { HeroDamageInfo } from '../play/roles';
import type { HpChangeInfo } from './HpChangeInfo';
import type { hero3dPfb } from './hero3dPfb';

/**
 * The durations are what the tests count with: a skill lasts 1 second with its `hit` in the
 * middle, and being hit lasts 0.3. `skill9` and a bone `none` are left out on purpose, for the
 * tests of what is lacking.
 */
const figure: SkeletonFile = {
  image: 'unit.png',
  regions: { touying: [0, 0, 9, 9] },
  bones: [{ name: 'root' }, { name: 'gun', parent: 'root', x: 30, y: 80 }],
  slots: [{ name: 'touying', bone: 'root', attachment: 'touying' }],
  animations: {
    idle: { duration: 2 },
    idle2: { duration: 2 },
    damL: { duration: 0.3 },
    aim: { duration: 1 },
    skill0: { duration: 1, events: [[0.5, 'hit', '1']] },
    skill0_JR: { duration: 1, events: [[0.5, 'hit', '1']] },
  },
};

/**
 * Its buff type is 45, the one under which a unit holds still.
 */
const HOLD = 7;
let numbers: HpChangeInfo[];

await assets.loadBundle('bundleBattle');

beforeEach(() => {
  provideFiles({ json: async () => figure, picture: async () => ({ width: 9, height: 9, source: null }) });
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(logger, level).mockImplementation(() => {});
  // Hero ids follow the order of the list, so 2 is the unit on `25509`. Buffs 8 and 9 share the
  // effect `fire`, but only 8 has an end, and 10 has an end without a lasting effect.
  useTables({
    hero: ['unit', '25509', '22505'].map((spineBones, i) => ({ id: i + 1, spineBones, model_scale: 1, race: 1 })),
    monster: [{ bid: 1, spine: 'unit', model_scale: 1, race: 1, isboss: 1, hp_pow: 3 }],
    spineAnimetor: [{ id: 'unit', hit_pos: [0, 90] }],
    skillBuff: [
      { id: HOLD, bufftype: 45 },
      { id: 8, bufftype: 8, effect: 'fire', effect_end: 'smoke' },
      { id: 9, bufftype: 8, effect: 'fire' },
      { id: 10, bufftype: 8, effect_end: 'smoke' },
      { id: 11, bufftype: 11 },
    ],
    skillBuffType: [
      { id: 45, icon: '0' },
      { id: 8, icon: 'fire', isClear: 0 },
      { id: 11, icon: '', opacity: 120, gray: 1 },
    ],
  });
  // At this pace, the seconds given to `run` are seconds of the animations.
  BattleData.timeScale = 1;
  numbers = [];
  // The array doubles as the owner of the listeners. Tests that add their own under it are cleaned
  // up by the same `removeAll`, which must run before the next test puts a new array in its place.
  EventManager.Event.on(EventKeyEnum.battle3dAddHpChange, (info) => numbers.push(info as HpChangeInfo), numbers);
});

afterEach(() => {
  EventManager.Event.removeAll(numbers);
  engine.scene.destroyAllChildren();
  vi.restoreAllMocks();
});

const buffed = (buffId: number, uniqueId = buffId): BattleStepRecord => ({
  buffAdd: { id: 1, teamId: 1, srcId: 2, buffId, uniqueId, turn: 2, layer: 1 },
});

/** A unit with 800 of 1000 hit points, ready to fight; the steps are those of its fight. */
async function enter(entry: Partial<BattleHeroData> = {}, recordArr: BattleStepRecord[] = []): Promise<hero3dPfb> {
  const unit = unitOf(1, 1, 5, { heroId: 1, hp: 800, hpMax: 1000, ...entry });
  // A unit of side 2 needs an empty first side beside it.
  const sides = unit.teamId === 1 ? { heroDataArr1: [unit] } : { heroDataArr1: [], heroDataArr2: [unit] };
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{ ...sides, recordArr }])));
  const view = place(prefab).$hero3dPfb;
  view.init(new Node(), new Node(), fight().getHeroData(1)!, 0, 0, 0, 0);
  // Animations and bones are there only once the skeleton has loaded, so no test gets the view
  // earlier.
  await new Promise<void>((ready) => view.setSpineLoadSuccCb(ready));
  return view;
}

const fight = () => BattleInfoMgr.getCurPlayBattleData()!;
const playing = ({ skeleton }: hero3dPfb, track = 0) => skeleton.getCurrent(track)?.animationName;
/**
 * Changes the fight alone. The view learns of it when it is told, for example by `checkMechaDie`.
 */
const setHp = (hp: number) => {
  fight().getMechaMap().get(1)!.curHP = hp;
};

test('a shield lengthens the bar, and narrows the hit points where there is no room', async () => {
  const view = await enter();
  const { _progressBarHP1: hp, _progressBarHPShield: shield } = view.$ui;
  const shown = () => [hp.$ProgressBar.progress, shield.active && shield.$ProgressBar.progress];
  expect(shown()).toEqual([0.8, false]);
  // 800 and 100 fit into 1000, so the hit points stay at 0.8 and the shield reaches to 0.9.
  view.playDamage({ hp: 100, bShield: true });
  expect(shown()).toEqual([0.8, 0.9]);
  // Now 800 + 100 + 300 = 1200 is more than the maximum of 1000, so the bar is measured by 1200.
  view.playDamage({ hp: 0, bLifeShield: true, surplusLifeShield: 300 });
  expect(shown()).toEqual([800 / 1200, 1]);
  // The hit is larger than the shield of 100, but the rest of it touches neither the life shield
  // nor the hit points.
  view.playDamage({ hp: -500, bShield: true });
  expect([view.surplusHpShield, view.surplusLifeShield, view.hp]).toEqual([0, 300, 800]);
});

// The text drops the fraction while the hit points keep it: 800 - 120.7 leaves 679.3. A given
// `surplusHp` wins over the sum, so the second row ends at 0 and not 599.4. Cached and armoured
// hits leave 800, and healing stops at the maximum of 1000.
test.each<[HeroDamageInfo, string, HP_CHANGE_TYPE, number]>([
  [{ hp: -120.7 }, '-120', HP_CHANGE_TYPE.sub, 679.3],
  [{ hp: -200.6, bCritHit: true, surplusHp: 0 }, 'i200', HP_CHANGE_TYPE.subBaoji, 0],
  [{ hp: -30, isBuffDamage: true, bHpCache: true }, 'i30', HP_CHANGE_TYPE.subBuff, 800],
  [{ hp: -30, bSacerd: true }, '-30', HP_CHANGE_TYPE.sacerd, 770],
  [{ hp: 950.9 }, '+950', HP_CHANGE_TYPE.add, 1000],
  [{ hp: -300, bArmor: true }, 'd300', HP_CHANGE_TYPE.shield, 800],
  [{ hp: 0, bShield: true }, '0', HP_CHANGE_TYPE.sub, 800],
])('writes %o as %s', async (change, text, type, left) => {
  const view = await enter();
  view.playDamage(change);
  expect(numbers.map(({ showAdd, hpChangeType }) => [showAdd, hpChangeType])).toEqual([[text, type]]);
  expect(view.hp).toBe(left);
});

test('a skill is not disturbed by hits, and ends a moment after its animation', async () => {
  const view = await enter();
  const heard: string[] = [];
  view.playMechaSkill(
    'skill0',
    (_, event) => heard.push(event.name),
    () => heard.push('end'),
  );
  run(0.6);
  view.playHitAnim();
  expect(playing(view)).toBe('skill0');
  // 1.1 seconds in, the animation is over and the unit idles, but the end has not been told yet.
  // It follows within the next 0.2 seconds.
  run(0.5);
  expect([playing(view), heard]).toEqual(['idle', ['hit']]);
  run(0.2);
  expect(heard).toEqual(['hit', 'end']);
  view.playHitAnim();
  expect(playing(view)).toBe('damL');
  run(0.4);
  expect(playing(view)).toBe('idle');
});

test('a skill that the figure cannot show is over at once: the battle goes on', async () => {
  const view = await enter();
  const end = vi.fn();
  // The end still has to come, or whoever waits for the skill would wait for ever.
  view.playMechaSkill('skill9', () => {}, end);
  run(0.25);
  expect([end.mock.calls.length, playing(view)]).toEqual([1, 'idle']);
});

test('what is asked for while the battle is held comes when it goes on', async () => {
  const view = await enter();
  BattleData.bPause = true;
  view.playAnimation('damL', false);
  // The later wish replaces the earlier one, so `damL` is not played on resuming.
  view.playAnimation('skill0', false);
  expect(playing(view)).toBe('idle');
  BattleData.bPause = false;
  // Clearing the flag plays nothing by itself; the test sends the event that has the unit catch
  // up.
  EventManager.Event.emit(EventKeyEnum.battle_resume);
  expect(playing(view)).toBe('skill0');
});

test('who holds still neither moves nor shows its bar, but ends the skill that it is in', async () => {
  const view = await enter({}, [buffed(HOLD), { buffRemove: { id: 1, teamId: 1, buffId: HOLD, uniqueId: HOLD } }]);
  view.playMechaSkill(
    'skill0',
    () => {},
    () => {},
  );
  // The step puts the buff into the fight before the view is told of it. Removal below keeps the
  // same order.
  fight().getNextStepRecord();
  view.addBuff(HOLD, HOLD);
  // The bar goes at once, but the running skill is left to finish.
  expect([playing(view), view.$ui._rootNotSpine.opacity]).toEqual(['skill0', 0]);
  run(1.1);
  // Held units ignore hits, so `idle2` goes on.
  view.playHitAnim();
  expect(playing(view)).toBe('idle2');
  fight().getNextStepRecord();
  view.delBuff(HOLD, HOLD);
  expect([playing(view), view.$ui._rootNotSpine.opacity]).toEqual(['idle', 255]);
});

test('a unit with two sets of animations changes between them first', async () => {
  const view = await enter({ heroId: 2 });
  view.hero25509AniJR = true;
  const events: string[] = [];
  view.playMechaSkill(
    'skill0',
    (_, event) => events.push(event.name),
    () => {},
  );
  expect(playing(view)).toBe('idle');
  // The skill waits for the change between the sets, so time goes on in small steps until it
  // starts. That leaves its event at 0.5 seconds still to come.
  await vi.waitUntil(() => {
    run(0.1);
    return playing(view) === 'skill0_JR';
  });
  run(0.6);
  expect(events).toEqual(['hit']);
});

test('dies with a blink, and rises after it with what the fight left it', async () => {
  const view = await enter();
  const told: unknown[] = [];
  EventManager.Event.on(EventKeyEnum.battle_hero_die_change, (id, isDead) => told.push([id, isDead]), numbers);
  const [died, rose, again] = [vi.fn(), vi.fn(), vi.fn()];
  setHp(0);
  view.checkMechaDie(died);
  // Healing that arrives during the death writes no number of its own.
  view.playDamage({ hp: 40 });
  run(0.3);
  setHp(250);
  // Asked for while the death still plays. The fight's news goes out at once, as `told` shows, but
  // neither callback has been called yet.
  view.checkMechaDie(rose);
  view.playRevive(again);
  expect([told, died.mock.calls.length, numbers]).toEqual([
    [
      [1, true],
      [1, false],
    ],
    0,
    [],
  ]);
  run(0.3);
  // After 0.6 seconds the death is over and the node is visible again, while the rise is still
  // under way.
  expect([died.mock.calls.length, rose.mock.calls.length, view.node.opacity]).toEqual([1, 0, 255]);
  run(1.05);
  expect([rose.mock.calls.length, again.mock.calls.length, view.hp]).toEqual([1, 1, 250]);
  // One number for the 250 that the fight holds; the 40 from before is not added.
  expect(numbers.map(({ showAdd }) => showAdd)).toEqual(['+250']);
});

test('a boss that is repaired in several parts rises with all of it, and its bar at the top shows no more', async () => {
  const view = await enter({ type: 3, teamId: 2 });
  const shown: unknown[] = [];
  EventManager.Event.on(EventKeyEnum.battle3d_bossHpChange, (hp) => shown.push(hp), numbers);
  const repair = (hp: number) => {
    view.playDamage({ hp });
    view.checkMechaDie();
  };
  setHp(0);
  view.checkMechaDie(() => {});
  run(0.7);
  setHp(250);
  // The first part comes when the fight already holds the full 250, so the rise shows 250 and the
  // later 150 adds neither a number nor hit points.
  repair(100);
  run(1.1);
  repair(150);
  const ended = vi.fn();
  view.checkMechaDie(ended);
  // Once it stands again, each repair counts by itself: 250 + 20 + 30 = 300, which is also the
  // last value sent to the bar at the top.
  setHp(300);
  repair(20);
  repair(30);
  expect([ended.mock.calls.length, shown.at(-1)]).toEqual([1, 300]);
  expect(numbers.map(({ showAdd }) => showAdd)).toEqual(['+250', '+20', '+30']);
});

test('buffs with the same lasting effect share it, and only a lasting one has an end', async () => {
  const view = await enter();
  // The shared effect is known by its node name; one without a name is known by the `res` in its
  // save info.
  const names = () =>
    view.$ui._addSpineT.children.map(({ name, $battle3dSpine: spine }) => name || spine.getSaveInfo()!.res);
  view.playBuffEffect(8, 1);
  view.playBuffEffect(9, 2);
  // Buff 10 never had a lasting effect, so its `smoke` is not played.
  view.delBuff(10, 3);
  expect(names()).toEqual(['buff_effect_loop_fire']);
  // Buff 8 still uses the fire, so it stays. Only when 8 goes as well does it give way to `smoke`.
  view.delBuff(9, 2);
  expect(names()).toEqual(['buff_effect_loop_fire']);
  view.delBuff(8, 1);
  expect(names()).toEqual(['smoke']);
});

test('a buff has its unit seen through, and grey while it stands', async () => {
  const view = await enter({}, [buffed(11), { buffRemove: { id: 1, teamId: 1, buffId: 11, uniqueId: 11 } }]);
  const look = () => [view.skeleton.color.a, view.skeleton.grayscale];
  fight().getNextStepRecord();
  view.addBuff(11, 11);
  expect(look()).toEqual([120, true]);
  // Being hit takes the grey away for as long as `damL` plays, but not the transparency.
  view.playHitAnim();
  expect(look()).toEqual([120, false]);
  run(0.4);
  // Fading in has to stop at the 120 of the buff and not at 255.
  view.fadeOutHero(0);
  view.fadeInHero(0.2);
  run(0.3);
  expect(look()).toEqual([120, true]);
  fight().getNextStepRecord();
  view.delBuff(11, 11);
  expect(look()).toEqual([255, false]);
});

test('missiles leave from the bone that their table names, mirrored for side 2', async () => {
  const view = await enter();
  const missile = { id: 1, muzzle: 'gun' } as Parameters<typeof view.setMuzzlePos>[0];
  const at = () => [view.$ui._nodeMuzzle.x, view.$ui._nodeMuzzle.y];
  // The offset is added to the bone: 30 + 5 and 80 - 10.
  view.setMuzzlePos({ ...missile, offset: '5,-10' });
  expect(at()).toEqual([35, 70]);
  // Three numbers are no valid offset, so the place is that of the bone itself.
  view.setMuzzlePos({ ...missile, offset: '5,6,7' });
  expect(at()).toEqual([30, 80]);
  view.heroData = { ...view.heroData!, teamId: 2 };
  // A bone that the figure lacks still gives a place to fire from.
  view.setMuzzlePos({ ...missile, muzzle: 'none' });
  expect(at()).toEqual([-50, 170]);
});

test('bones that aim come back to their place after the skill', async () => {
  const view = await enter();
  expect(view.addAnimationAim('none')).toBe(false);
  // One known bone in the list is enough.
  expect(view.addAnimationAim('gun, none')).toBe(true);
  // Half of the way from 30 to 130 puts the bone at 80.
  view.updateBoneRotate({ x: 130, y: 80 }, 0.5);
  const gun = view.skeleton.findBone('gun')!;
  expect([gun.x, gun.y]).toEqual([80, 80]);
  view.playBoneRotateToSrc(0.2);
  run(0.3);
  // Back at 30, and track 2 must be empty, so that no aim is left over the next animation.
  expect([gun.x, playing(view, 2)]).toEqual([30, undefined]);
});
