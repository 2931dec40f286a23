import { campOf, classOf } from '../features/units/camps';
import type { Player } from '../player';
import type { Effect } from './effects';
import type { Team } from './fight';

/*
 * What the rules of a mode do to both sides of its battles, by the parts of the battle's id behind the scene:
 *
 *     ruledBy(108, (_player, _map, floorId) => ({ enemies: frostOn(floorId) }));
 */

interface Rules {
  own?: readonly Effect[];
  enemies?: readonly Effect[];
}

type Rule = (player: Player, ...ids: number[]) => Rules;

const rules = new Map<number, Rule>();

export const ruledBy = (scene: number, rule: Rule): void => void rules.set(scene, rule);

export function rulesOf(player: Player, mapId: string): Rules {
  const [scene = 0, ...ids] = mapId.split('_').map(Number);
  return rules.get(scene)?.(player, ...ids) ?? {};
}

/** A team all of whose units have these effects, too. */
export function withEffects(team: Team, more: readonly Effect[] = []): Team {
  const add = (unit: Team['heroes'][number]) => ({ ...unit, effects: [...unit.effects, ...more] });
  return more.length > 0 ? { ...team, heroes: team.heroes.map(add), reserve: team.reserve.map(add) } : team;
}

// ---- Bosses that some can hurt more than others

type Against = { race: number } | { job: number };
const nameOf = (who: Against): readonly [string, string] => ('race' in who ? campOf(who.race) : classOf(who.job));

/** How much more or less a boss takes from those whom it is weak or strong against. */
const SHARE = 20;

export const weakTo = (against: Against): Effect => ({ what: 'damageR', lowers: true, by: SHARE, against });
export const strongTo = (against: Against): Effect => ({ what: 'damageR', by: SHARE, against });
export const hitsHarder = (race: number): Effect => ({ what: 'damage', by: SHARE, against: { race } });

export function inWords({ what, lowers, by, against }: Effect): [string, string] {
  const [cn, en] = nameOf(against as Against);
  if (what === 'damage') return [`对${cn}机体的伤害提高${by}%`, `Hits ${en} units ${by}% harder`];
  return [
    `受到${cn}机体的伤害${lowers ? '提高' : '降低'}${by}%`,
    `Takes ${by}% ${lowers ? 'more' : 'less'} damage from ${en} units`,
  ];
}
