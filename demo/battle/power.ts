import { sumBy } from 'es-toolkit';
import { carrierPower } from '../features/fleet/carrier';
import { companionCombat } from '../features/fleet/companions';
import { driverCombat } from '../features/fleet/drivers';
import type { UnitRecord } from '../features/units/units';
import type { Player } from '../player';
import { attributesOf, combatOf } from './attributes';
import type { Team } from './fight';
import { friendsUnit, unitOf } from './lentUnits';

/*
 * The power that the player sees of his units and teams, which others are told, too.
 */

export const unitPower = (player: Player, unit: UnitRecord): number =>
  combatOf(attributesOf(player, unit)) + driverCombat(player, unit) + companionCombat(player, unit);

/** What the line-up of these units shows: the carrier counts with them, and drivers once more. */
export function lineUpPower(player: Player, keys: readonly (string | null | undefined)[]): number {
  const powerOf = (key: string): number => {
    const unit = unitOf(player, key);
    return unit ? unitPower(player, unit) + driverCombat(player, unit) : (friendsUnit(player, key)?.combat ?? 0);
  };
  return carrierPower(player) + sumBy(keys, (key) => (key ? powerOf(key) : 0));
}

/** The same for a team of the player's that fights. */
export const teamPower = (player: Player, { heroes }: Team): number =>
  lineUpPower(
    player,
    heroes.map(({ data }) => data.idAlias),
  );
