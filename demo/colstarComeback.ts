import type { Fighter, Team } from './battle/fight';
import { warOf } from './colstar';
import type { Player } from './player';

/*
 * Camps that trail another one fight it with more attack and hit points.
 */

/** In ten-thousandths, as table `colstarConfig` has it. */
export const COMEBACK = 8_000;
const HEAD_START = 2_000;
const MOST = 0.5;

/** The team of a camp, as it fights one of another camp. */
export function catchingUp(player: Player, team: Team, camp: number, other: number | undefined): Team {
  const scoreOf = (id = 0): number => (warOf(player).campScoreMap?.[id]?.score ?? 0) + HEAD_START;
  const behind = ((1 - scoreOf(camp) / scoreOf(other)) * COMEBACK) / 10_000;
  const grown = 1 + Math.min(MOST, Math.max(0, behind));
  const grow = ({ data, atk, ...rest }: Fighter): Fighter => {
    const hpMax = Math.round(data.hpMax * grown);
    return { ...rest, atk: atk * grown, data: { ...data, hp: hpMax, hpMax } };
  };
  return { ...team, heroes: team.heroes.map(grow), reserve: team.reserve.map(grow) };
}
