import { attributesOf, combatOf } from '../battle/attributes';
import { whenStronger } from '../features/app/account';
import { keptFor, season } from '../periods';
import type { Player } from '../player';

/*
 * How strong those in guilds are: they are measured by the player, so that nobody is out of reach.
 */

const SQUAD = 5;

const measures = new WeakMap<Player, number>();
whenStronger((player) => measures.delete(player));

/** The combat of the player's best five units. */
export function measure(player: Player): number {
  let sum = measures.get(player);
  if (sum === undefined) {
    const all = Object.values(player.data.bagData.heroMap).map((unit) => combatOf(attributesOf(player, unit)));
    sum = all
      .sort((a, b) => b - a)
      .slice(0, SQUAD)
      .reduce((total, combat) => total + combat, 0);
    measures.set(player, sum);
  }
  return sum;
}

/** Of the guild match: three days of fighting, and four until the next enemy is found. */
export const SEASON = season({ since: 1, lasts: 3, pause: 4 });

const kept = keptFor(SEASON, () => new Map<number, number>());

/** Others grow with each season only, so that whoever gets stronger in it gets ahead. */
export function strengthInGuilds(player: Player): number {
  const { guildId } = player.data.userData;
  if (!guildId) return measure(player);
  const strength = kept(player).get(Number(guildId)) ?? measure(player);
  kept(player).set(Number(guildId), strength);
  return strength;
}
