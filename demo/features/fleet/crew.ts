import { optional, takes, text } from '../../args';
import { feature, refuse } from '../../feature';
import type { Player } from '../../player';

/*
 * Whom units carry: a pilot and a driver, each on one unit at most.
 */

const NOT_POSSIBLE = 12_121;
/** Units carry drivers from this star on. */
export const FIRST_STAR = 5;

/** Where the member stands, and how the unit names him. */
const KINDS = {
  pilot: { map: 'pilotMap', key: 'pilotIdAlias' },
  driver: { map: 'driverMap', key: 'driverIdAlias' },
  robot: { map: 'pibroMap', key: 'pibroIdAlias' },
} as const;
type Kind = (typeof KINDS)[keyof typeof KINDS];

const membersOf = ({ data }: Player, { map }: Kind) =>
  (data.bagData[map] ?? {}) as Record<string, { heroIdAlias: string }>;

/** Takes him off his unit. */
export function leave(player: Player, kind: keyof typeof KINDS, member: string): void {
  const { map, key } = KINDS[kind];
  const { heroIdAlias } = membersOf(player, KINDS[kind])[member] ?? refuse(NOT_POSSIBLE);
  if (!heroIdAlias) refuse(NOT_POSSIBLE);
  player.changeBag({ heroMap: { [heroIdAlias]: { [key]: '' } }, [map]: { [member]: { heroIdAlias: '' } } });
}

/** Puts him on a unit, whichever each of them was with before. */
export function board(player: Player, kind: keyof typeof KINDS, member: string, unit: string): void {
  const { map, key } = KINDS[kind];
  const { heroMap } = player.data.bagData;
  const formerUnit = (membersOf(player, KINDS[kind])[member] ?? refuse(NOT_POSSIBLE)).heroIdAlias;
  const formerMember = (heroMap[unit] ?? refuse(NOT_POSSIBLE))[key];
  player.changeBag({
    heroMap: { ...(formerUnit && { [formerUnit]: { [key]: '' } }), [unit]: { [key]: member } },
    [map]: { ...(formerMember && { [formerMember]: { heroIdAlias: '' } }), [member]: { heroIdAlias: unit } },
  });
}

export default feature({
  routes: {
    'game.driverHandler.entryHero': takes(
      { heroIdAlias: text, pilotIdAlias: optional(text), driverIdAlias: optional(text) },
      (player, { heroIdAlias, pilotIdAlias, driverIdAlias }) => {
        if (pilotIdAlias) board(player, 'pilot', pilotIdAlias, heroIdAlias);
        else if (driverIdAlias && player.data.bagData.heroMap[heroIdAlias].star >= FIRST_STAR)
          board(player, 'driver', driverIdAlias, heroIdAlias);
        else refuse(NOT_POSSIBLE);
      },
    ),

    'game.driverHandler.leaveHero': takes({ driverIdAlias: text }, (player, { driverIdAlias }) =>
      leave(player, 'driver', driverIdAlias),
    ),
  },

  codes: { [NOT_POSSIBLE]: ['当前无法搭载', 'Nobody can board or leave now'] },
});
