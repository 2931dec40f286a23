import type { BattleInfo, BattleResultData } from '@/battle/BattleInfo';
import { feature } from '../../feature';
import { UNITS } from '../units/units';

/*
 * What the levels of several modes ask for, each condition for one star: `cond_info: [1, 2, 11]`.
 */

const CONDITIONS = [
  // id, clauses of four cells each, what players read
  [1, [2, '>=', 1, 0], '取得胜利', 'Win the battle'],
  [2, [1, '<=', 8, 0], '8回合内获胜', 'Win within 8 rounds'],
  [3, [1, '<=', 5, 0], '5回合内获胜', 'Win within 5 rounds'],
  [4, [3, '>=', 10_000, 0], '无机体被击毁', 'Lose no unit'],
  [5, [3, '>=', 5_000, 0], '至少一半机体存活', 'Keep half of your units'],
  [11, [5, '>=', 1, 2], '至少2台联邦机体', 'At least 2 units of the Federation'],
  [12, [5, '>=', 2, 2], '至少2台极地机体', 'At least 2 units of Polar Works'],
  [21, [6, '>=', 4, 1], '至少1台炮击机体', 'At least 1 Artillery unit'],
  [22, [6, '<=', 1, 1], '守护机体不超过1台', 'At most 1 Guardian'],
] as const;

/** Who of the player's units is still there: the steps tell what hits and effects have left of each. */
function standing({ heroDataArr1 = [], recordArr = [] }: BattleResultData): number {
  const left = new Map(heroDataArr1.flatMap((unit) => (unit?.type === 0 ? [[unit.id, unit.hp] as const] : [])));
  const all = left.size;
  for (const step of Object.values(recordArr)) {
    const acts = [step.skill, step.exSkill, step.reinforceSkill, step.shipSkill];
    const hits = acts.flatMap((act) => Object.values(act?.defHeroInfoArr ?? []));
    for (const { id, surplusHp } of [...hits, ...(step.modifyHp ? [step.modifyHp] : [])]) {
      if (left.has(id) && surplusHp !== undefined) left.set(id, surplusHp);
    }
  }
  return [...left.values()].filter((hp) => hp > 0).length / Math.max(1, all);
}

/** Which of the conditions a battle has met; a lost one still counts who was in it. */
export function metBy({ winTeamId, result }: BattleInfo, ids: readonly number[]): number[] {
  const fight = result[0];
  const kinds = (fight.heroDataArr1 ?? []).map((unit) => UNITS.find(([id]) => id === unit?.heroId));
  const isWon = winTeamId === 1;
  const reached: Record<number, number> = {
    1: isWon ? fight.round : Number.POSITIVE_INFINITY,
    2: Number(isWon),
    3: 10_000 * standing(fight),
  };
  return ids.filter((id) => {
    const [kind, operator, value, count] = CONDITIONS.find(([known]) => known === id)![1];
    const actual = reached[kind] ?? kinds.filter((unit) => unit?.[kind === 5 ? 1 : 2] === value).length;
    const wanted = kind in reached ? value : count;
    return operator === '<=' ? actual <= wanted : actual >= wanted;
  });
}

export default feature({
  tables: {
    fb_cracks_condition: CONDITIONS.map(([id, condition]) => ({ id, condition, desc: `star_condition_${id}` })),
  },
  texts: Object.fromEntries(CONDITIONS.map(([id, , cn, en]) => [`star_condition_${id}`, [cn, en] as const])),
});
