import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BATTLE_PROCESS } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine } from '@/engine';
import { battleOf, play } from '@/testing/battle';
import { hit, reportOf, strike, unitOf } from '@/testing/report';
import { useTables } from '@/testing/tables';
import { BattleData } from '../BattleData';
import type { BattleResultData } from '../BattleInfo';
import { BattleInfoMgr } from '../BattleInfoMgr';
import { BattleStateMgr } from '../BattleStateMgr';
import type { BattleStepRecord } from '../BattleStepRecord';
import { PlayBattleInfo } from '../PlayBattleInfo';
import type { battle3dPlay } from '../play/battle3dPlay';

const missile = {
  res: 'rocket',
  muzzle: 'root',
  attackType: 0,
  parabolic: 0,
  flySpeed: 5000,
  flyType: 1,
  hitEffect: '',
  across: 0,
  showtime: [0, 100],
  damage: [50, 50],
  delay: [],
};
const SKILLS = [
  { id: 100, action: 'normalSkill', moveTo: 1, offsetXY: [-100, 0] },
  { id: 101, action: 'uniqueSkill', moveTo: 0 },
  { id: 102, action: 'normalSkill', missile: 1 },
  { id: 103, action: 'normalSkill', missile: 2 },
  { id: 104, action: 'normalSkill', missile: 3 },
  { id: 105, action: 'dance', moveTo: 0 },
  { id: 106, action: 'exSkill', moveTo: 3 },
  { id: 107, action: 'normalSkill', missile: 4 },
  { id: 108, action: 'normalSkill', missile: 7 },
  { id: 109, action: 'normalSkill', missile: 9 },
];
/** The numbers over units and sides, and the end. */
let shown: (string | number)[] = [];

beforeEach(() => {
  const units = [1001, 1002, 1003].map((id) => ({ id, spineBones: 'unit', model_scale: 1, race: 1 }));
  useTables({
    hero: units,
    C_skillActive: SKILLS,
    spineAnimetor: [{ id: 'unit' }],
    missile: [
      { id: 1, ...missile },
      { id: 2, ...missile, damage: [100] },
      { id: 4, ...missile, flyType: 4 },
      { id: 7, ...missile, flyType: 7 },
      { id: 9, ...missile, flySpeed: 0 },
    ],
    skillBuff: [
      { id: 7, bufftype: 1, area: 1 },
      { id: 8, bufftype: 45 },
    ],
    skillBuffType: [
      { id: 1, add: 1 },
      { id: 45, icon: 'jammed' },
    ],
  });
  shown = [];
  Invoke.Event.on(Event.battle3dAddHpChange, ({ showAdd }) => shown.push(showAdd), shown);
  Invoke.Event.on(Event.battle_end, () => shown.push('end'), shown);
  // Goes on at once, without the show before it.
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.backBattleing);
});

afterEach(() => {
  Invoke.Event.removeAll(shown);
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.embattle_battle);
  engine.scene.destroyAllChildren();
});

async function begin(recordArr: BattleStepRecord[], more: Partial<BattleResultData> = {}): Promise<battle3dPlay> {
  const player = await battleOf(reportOf([{ recordArr, ...more }]));
  Invoke.Event.emit(Event.battle3dStart);
  return player;
}

test('a unit strikes its target and goes home', async () => {
  const { units } = await begin([strike(1, [hit(2, -40, 60)]), { round: 2 }]);
  await play(0.4);
  expect(units.getHero(1)!.position).toEqual(units.getPositionById(1));
  expect([shown, units.view(2)]).toMatchObject([['-40'], { hp: 60 }]);
  await play(2);
  expect(shown).toEqual(['-40', 'end']);
});

test('a pause holds everything, and then it goes on', async () => {
  const { units } = await begin([strike(1, [hit(2, -40, 60)], { skillId: 102 })]);
  await play(0.06);
  BattleData.pause();
  await play(3);
  expect(shown).toEqual([]);
  BattleData.resume();
  await play(3);
  expect([shown, units.view(2)]).toMatchObject([['-20', '-20', 'end'], { hp: 60 }]);
});

test.each([
  ['straight', 102],
  ['out and home again', 107],
  ['in from above', 108],
])('the battle goes on after missiles that fly %s', async (_, skillId) => {
  const { skill } = strike(1, [hit(2, -40, 60)], { skillId });
  const reinforceSkill = { ...skill!, id: 3, defHeroInfoArr: [hit(2, -20, 40)] };
  await begin([{ skill }, { reinforceSkill }], { reinforceDataArr1: [unitOf(3, 1, 0)] });
  await play(5);
  expect(shown).toEqual(['-20', '-20', '-10', '-10', 'end']);
});

test('segments land one after the other', async () => {
  const targets = [1, 2, 3].map((hitCount) => hit(2, -10 * hitCount, 40, { hitCount }));
  await begin([strike(1, targets, { skillId: 101, hitNum: 3 })]);
  await play(4);
  expect(shown).toEqual(['-10', '-20', '-30', 'end']);
});

test('what a side shares takes its part of a loss first', async () => {
  const dome = { uniqueId: 1, buffId: 7, id: 0, teamId: 2, srcId: 2, turn: 3, layer: 1, hpShield: 40 };
  const target = hit(2, -10, 90, { hpShield: -100 });
  const player = await begin([{ buffAdd: dome }, strike(1, [target])]);
  await play(0.25);
  const shield = () => player.$ui._areaAtkRoot.getChildByName('TeamShield_2_true');
  expect(shield()).not.toBeNull();
  await play(4);
  expect([shown, shield()]).toEqual([['d40', 'd60', '-10', 'end'], null]);
});

test('who takes damage for another steps before it, and back, and what both lose is added up', async () => {
  Invoke.Event.once(Event.battleShowDamageTotal, ({ newValue }) => shown.push(`total ${newValue}`), shown);
  const shares = { shareDefHeroInfoArr: [{ id: 3, teamId: 2, hp: -20, buffId: 0 }] };
  const { units } = await begin([strike(1, [hit(2, -20, 80, shares)])], {
    heroDataArr2: [unitOf(2, 2, 5), unitOf(3, 2, 9)],
  });
  await play(0.1);
  expect(units.getHero(3)!.x).toBeCloseTo(units.getPositionById(2)!.x - 1);
  await play(4);
  expect(units.getHero(3)!.position).toEqual(units.getPositionById(3));
  expect(shown).toEqual(['-20', '-20', 'total 40', 'end']);
});

const risen = { modifyHp: { id: 2, hp: 50, surplusHp: 50 } };
const reserve = { reserveHero: { id: 3, teamId: 1, pos: 9 } };
const drone = { id: 61, heroId: 300, teamId: 1, pos: 8, hp: 20, hpMax: 20 };
test.each<[string, number, BattleStepRecord[]]>([
  ['has risen again', 2, [risen]],
  ['has come from the reserve', 3, [reserve]],
  ['has been summoned', 61, [{ summonSkill: { id: 1, heroInfoArr: [drone] } }, { summonShow: { id: 61 } }]],
])('who %s during an action can act right after it', async (_, id, caused) => {
  const { units } = await begin([strike(1, [hit(2, -100, 0)]), ...caused, { end: 1 }, strike(id, [hit(1, -5, 95)])], {
    reserveHeroDataArr1: [unitOf(3, 1, 9)],
  });
  await play(6);
  expect([shown.slice(-2), units.getHero(id)!.opacity]).toEqual([['-5', 'end'], 255]);
});

test('the hits that let somebody rise show together what they give', async () => {
  await begin([strike(1, [hit(2, -100, 0)]), strike(1, [hit(2, 40, 40)], { skillId: 102 })]);
  await play(5);
  expect(shown).toEqual(['-100', '+40', 'end']);
});

test('who is summoned again has left behind what it carried', async () => {
  const summoned = { summonSkill: { id: 1, heroInfoArr: [drone] } };
  const hold = { uniqueId: 1, buffId: 8, id: 61, teamId: 1, srcId: 2, turn: 3, layer: 1 };
  const { units } = await begin([summoned, { buffAdd: hold }, strike(2, [hit(61, -20, 0)]), summoned]);
  await play(5);
  expect(shown).toEqual(['-20', 'end']);
  const look = units.getHero(61)!.$hero3dPfb.$ui;
  expect([look._rootNotSpine.opacity, look._layoutBuff.children.some(({ active }) => active)]).toEqual([255, false]);
});

test('who is summoned twice during an action holds up nobody after it', async () => {
  const summoned = { summonSkill: { id: 1, heroInfoArr: [drone] } };
  await begin([strike(1, [hit(2, -10, 90)]), summoned, summoned, { end: 1 }, strike(2, [hit(1, -5, 95)])]);
  await play(5);
  expect(shown).toEqual(['-10', '-5', 'end']);
});

test('the battle goes on without a step that never ends', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await begin([strike(1, [hit(2, -5, 95)], { skillId: 109 })]);
  await play(20);
  expect(shown).toEqual([]);
  await play(15);
  expect(shown).toEqual(['end']);
});

test('a step that never ends leaves the next fight alone', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const endless = [strike(1, [hit(2, -5, 95)], { skillId: 109 })];
  const player = await begin(endless);
  await play(20);
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{ recordArr: endless }])));
  void player.promiseInitBattle();
  await play(1);
  Invoke.Event.emit(Event.battle3dStart);
  await play(15);
  expect(shown).toEqual([]);
  await play(20);
  expect(shown).toEqual(['end']);
});

test.each([
  ['is in no table', { skillId: 1 }],
  ['has no animation', { skillId: 105 }],
  ['has one that the unit lacks', { skillId: 106 }],
  ['fires what is in no table', { skillId: 104 }],
  ['fires more shots than it has damage for', { skillId: 103 }],
  ['is for nobody', { skillId: 102, defHeroInfoArr: [] }],
  ['is for somebody who is not there', { skillId: 102, defHeroInfoArr: [hit(99, -5, 0)] }],
  ['only works in silence', { bPassiveSkill: 1 as const }],
])('the battle goes on after a skill that %s', async (_, body) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await begin([strike(1, [hit(2, -5, 95)], body)]);
  await play(5);
  expect(shown.at(-1)).toBe('end');
});
