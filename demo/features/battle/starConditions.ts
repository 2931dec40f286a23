import { feature } from '../../feature';

/*
 * What the levels of several modes ask for, each condition for one star: `cond_info: [1, 2, 11]`.
 */

const CONDITIONS = [
  // id, clauses of four cells each, what players read
  [1, [2, '>=', 1, 0], '取得胜利', 'Win the battle'],
  [2, [1, '<=', 8, 0], '8回合内获胜', 'Win within 8 rounds'],
  [3, [1, '<=', 5, 0], '5回合内获胜', 'Win within 5 rounds'],
  [4, [3, '>=', 10_000, 0], '无机体被击毁', 'Lose no unit'],
  [5, [3, '>=', 5_000, 0], '剩余生命不低于50%', 'Keep half of the hit points'],
  [11, [5, '>=', 1, 2], '至少2台联邦机体', 'At least 2 units of the Federation'],
  [12, [5, '>=', 2, 2], '至少2台极地机体', 'At least 2 units of Polar Works'],
  [21, [6, '>=', 4, 1], '至少1台射手', 'At least 1 gunner'],
  [22, [6, '<=', 1, 1], '防御型机体不超过1台', 'At most 1 defender'],
] as const;

export default feature({
  tables: {
    fb_cracks_condition: CONDITIONS.map(([id, condition]) => ({ id, condition, desc: `star_condition_${id}` })),
  },
  texts: Object.fromEntries(CONDITIONS.map(([id, , cn, en]) => [`star_condition_${id}`, [cn, en] as const])),
});
