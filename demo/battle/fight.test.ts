import { beforeEach, expect, test } from 'vitest';
import type { BattleInfo } from '@/battle/BattleInfo';
import { actionOf, type BattleStepRecord } from '@/battle/BattleStepRecord';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { useTables } from '@/testing/tables';
import { World } from '../world';
import { closeBattle, fightBattle } from './battles';
import { npcGroup } from './monsters';
import { skillTables } from './skills';

const stepsOf = (report: BattleInfo) => report.result[0]!.recordArr as BattleStepRecord[];
const series = () => {
  const player = new World().player('captain');
  return [60, 110, 150, 180].flatMap((level) =>
    ([0, 1, 2] as const).map((lineUp) => fightBattle(player, '10000', npcGroup(level, lineUp))),
  );
};

beforeEach(() => useTables(skillTables));

test('fights depend on the player, the battle and how many there were before', () => {
  expect(series().map(stepsOf)).toEqual(series().map(stepsOf));
});

test('whatever happens to a unit is in line with what is left of it', () => {
  for (const report of series()) {
    const fight = new PlayBattleInfo(report).getCurPlayBattleData();
    for (let step = fight.getCurRecord(); step; step = fight.getCurRecord()) {
      const targets = actionOf(step)?.defHeroInfoArr ?? [];
      const changes = [...targets, ...targets.flatMap((target) => target.shareDefHeroInfoArr ?? [])];
      const left = new Map<number, number>();
      for (const { id, hp } of step.modifyHp ? [step.modifyHp] : changes) {
        left.set(id, Math.max(0, (left.get(id) ?? fight.getHeroSurplusHp(id)) + hp));
      }
      fight.getNextStepRecord();
      expect([...left.keys()].map((id) => [id, fight.getHeroSurplusHp(id)])).toEqual([...left]);
    }
    const stands = (side: number) =>
      fight.getMechaListByTeamId(side).some(({ heroData, curHP }) => !heroData.c_exSkillHero && curHP > 0);
    expect([stands(1), stands(2)]).toEqual([report.winTeamId === 1, report.winTeamId === 2]);
  }
});

test('there is a bit of everything', () => {
  const kinds = new Set(series().flatMap((report) => stepsOf(report).flatMap((step) => Object.keys(step))));
  const all = 'round begin end shipSkill skill reinforceSkill exSkill summonSkill reserveHero summonShow modifyPos';
  const effects =
    'buffAdd buffRemove buffFlush subHeroBuffTurn buffAttr buffCtrl buffState buffArea modifyHp changeEnergy';
  expect([...kinds].sort()).toEqual(`${all} ${effects}`.split(' ').sort());
});

test('a battle is closed once, by its own id', () => {
  const player = new World().player('captain');
  const report = fightBattle(player, '11_3_7', npcGroup(20));
  expect([closeBattle(player, '11_3_8'), closeBattle(player, '11_3_7'), closeBattle(player, '11_3_7')]).toEqual([
    undefined,
    report,
    undefined,
  ]);
});
