import { groupBy, sumBy } from 'es-toolkit';
import type { Row } from '../feature';
import type { Team } from './fight';
import { withEffects } from './rules';

/*
 * The races of a team strengthen it: many units of one, many of another one beside it, or many different races.
 */

const [SAME, DIFFERENT] = [1, 2];
const [FIRST, SECOND] = [0, 1];

const HALOS = [
  // kind, whether of the race with the most units or the one after it; how many it takes, hull and attack in percent
  [SAME, FIRST, 2, 3, 3],
  [SAME, FIRST, 3, 6, 5],
  [SAME, FIRST, 4, 9, 8],
  [SAME, FIRST, 5, 12, 12],
  [SAME, SECOND, 2, 3, 2],
  [DIFFERENT, FIRST, 4, 8, 6],
] as const;

/** Of those of a kind and place only the last one counts that is reached. */
function halosOf(races: readonly number[]): (typeof HALOS)[number][] {
  const counts = Object.values(groupBy(races, (race) => race)).map(({ length }) => length);
  const same = counts.toSorted((a, b) => b - a);
  const reached = HALOS.filter(([kind, place, need]) => need <= (kind === SAME ? (same[place] ?? 0) : counts.length));
  return Object.values(groupBy(reached, ([kind, place]) => `${kind}_${place}`)).map((halos) => halos.at(-1)!);
}

/** The team as it fights. */
export function withHalos(team: Team): Team {
  const halos = halosOf(team.heroes.map(({ race }) => race));
  const sum = (column: 3 | 4): number => sumBy(halos, (halo) => halo[column]);
  return withEffects(team, [
    { what: 'hull', by: sum(3) },
    { what: 'atk', by: sum(4) },
  ]);
}

export const haloRows: Row[] = HALOS.map(([halo_type, place, count, hull, attack], i) => ({
  id: i + 1,
  halo_type,
  pos_info: [[place, count]],
  tips_desc: `halo_${i + 1}`,
  hpMaxPer: hull * 100,
  atkPer: attack * 100,
}));

export const haloTexts: Record<string, readonly [string, string]> = Object.fromEntries(
  HALOS.map(([kind, place, count, hull, attack], i) => {
    const [cn, en] =
      kind === DIFFERENT
        ? [`${count}种不同阵营`, `${count} different races`]
        : place === FIRST
          ? [`${count}台同阵营机体`, `${count} units of one race`]
          : [`另有${count}台同阵营机体`, `${count} more units of one race`];
    const texts = [`${cn}：生命+${hull}%，攻击+${attack}%`, `${en}: hull +${hull}%, attack +${attack}%`] as const;
    return [`halo_${i + 1}`, texts];
  }),
);
