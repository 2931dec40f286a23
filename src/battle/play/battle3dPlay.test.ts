import { afterEach, beforeEach, expect, test } from 'vitest';
import { BATTLE_PROCESS } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine } from '@/engine';
import { battleOf, play } from '@/testing/battle';
import { hit, reportOf, strike, unitOf } from '@/testing/report';
import { useTables } from '@/testing/tables';
import { BattleData } from '../BattleData';
import { BattleInfoMgr } from '../BattleInfoMgr';
import { BattleSceneStartMgr } from '../BattleSceneStartMgr';
import { BattleStateMgr } from '../BattleStateMgr';
import type { Banner } from '../ui/hud/battle3dUI';

/** What the player has announced, with what it says about it. */
let heard: unknown[][] = [];

beforeEach(() => {
  const units = [1001, 1002, 1003].map((id) => ({ id, spineBones: 'unit', model_scale: 1, race: 1 }));
  const skill = { id: 100, action: 'normalSkill', moveTo: 0 };
  useTables({ hero: units, C_skillActive: [skill], spineAnimetor: [{ id: 'unit' }] });
  heard = [];
  const note = (name: Event, value = 0): number => heard.push([name, value]);
  Invoke.Event.on(Event.battle_set_round, (round) => note(Event.battle_set_round, round), heard);
  Invoke.Event.on(Event.battle_end, () => note(Event.battle_end), heard);
  const shown = ({ value, cbEnd }: Banner): void => {
    note(Event.battleSwitch, value);
    cbEnd?.();
  };
  Invoke.Event.on(Event.battleSwitch, shown, heard);
});

afterEach(() => {
  Invoke.Event.removeAll(heard);
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.embattle_battle);
  engine.scene.destroyAllChildren();
});

const begin = () => Invoke.Event.emit(Event.battle3dStart);

test('the fights of a report follow one another, and the end is told once', async () => {
  await battleOf(reportOf([{}, {}, {}]));
  begin();
  await play(12);
  expect(heard).toEqual([
    [Event.battleSwitch, 2],
    [Event.battleSwitch, 3],
    [Event.battle_end, 0],
  ]);
});

test('a skip ends all fights of a report', async () => {
  const { units } = await battleOf(
    reportOf([{ recordArr: [strike(1, [hit(2, -5, 95)])] }, { heroDataArr2: [unitOf(3, 2, 5)] }]),
  );
  begin();
  await play(2);
  BattleInfoMgr.getCurPlayBattleInfo()!.toEnd();
  await play(8);
  expect([heard, units.getHero(3)]).toEqual([[[Event.battle_end, 0]], null]);
});

test('a battle that was left goes on at once, with everybody as they were', async () => {
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.backBattleing);
  const recordArr = [{ round: 1 }, strike(1, [hit(2, -100, 0)]), { round: 2 }, { round: 3 }];
  const left = { recordArr, heroDataArr2: [unitOf(2, 2, 5), unitOf(3, 2, 6)] };
  const { units } = await battleOf(reportOf([left]), { battleSkillCount: 1 });
  begin();
  await play(0.5);
  expect(heard.slice(0, 2)).toEqual([
    [Event.battle_set_round, 2],
    [Event.battle_set_round, 3],
  ]);
  expect(units.getHero(1)!.x).toBe(units.getPositionById(1)!.x);
  expect(BattleStateMgr.getBattleProcess()).toBe(BATTLE_PROCESS.embattle_battle);
});

test.each([
  ['the first units enter', 0.9],
  ['somebody acts', 2],
  ['the end is settled', 4],
])('a battle that is pushed while %s follows with units of its own', async (_, seconds) => {
  const { units } = await battleOf(reportOf([{ recordArr: [strike(1, [hit(2, -5, 95)])] }]));
  BattleSceneStartMgr.setNotifyBattle(true);
  begin();
  await play(seconds);
  heard.length = 0;
  const recordArr = [strike(1, [hit(3, -10, 90)])];
  BattleSceneStartMgr.notifyBattle(reportOf([{ recordArr, heroDataArr2: [unitOf(3, 2, 5)] }]));
  await play(8);
  expect([units.getHero(3)?.$hero3dPfb.hp, heard]).toEqual([90, [[Event.battle_end, 0]]]);
});

test.each([
  ['at the usual speed', 1, [1, 2]],
  ['at three times that', 3, [1, 2, 3, 4]],
])('rounds are told apart by a pause %s', async (_, speed, rounds) => {
  BattleStateMgr.setBattleProcess(BATTLE_PROCESS.backBattleing);
  await battleOf(reportOf([{ recordArr: [1, 2, 3, 4, 5].map((round) => ({ round })) }]));
  BattleData.setTimeScale(speed);
  begin();
  await play(0.3);
  expect(heard.map(([, round]) => round)).toEqual(rounds);
});

test('who is hit stands behind those who act', async () => {
  const [front, back] = [unitOf(2, 2, 1), unitOf(3, 2, 9)];
  const { order } = await battleOf(reportOf([{ heroDataArr2: [front, back] }]));
  await play(0.02);
  const ids = (targets: number[]) => {
    const { defNodesDown, defNodesUp } = order.getDefNodesUpAndDown(
      1,
      targets.map((id) => ({ id })),
    );
    return [defNodesDown.length, defNodesUp.length];
  };
  expect([ids([2]), ids([3]), ids([])]).toEqual([
    [2, 0],
    [1, 1],
    [2, 0],
  ]);
});
