import type { Player } from './player';

/*
 * What players do, told once, where it happens; tasks of all features follow it:
 *
 *     tell(player, Deed.recruit, 10);
 */

export enum Deed {
  /** Once a day. */
  login = 1,
  /** A level of the commander. */
  rise,

  // Battles of any mode that are fought to their end, and what some of them are besides.
  fight,
  win,
  lose,
  campaignFight,
  arenaFight,
  arenaWin,
  bossFight,
  guildBossFight,

  // How far a fight or a sweep has led.
  clearStage,
  clearFort,
  hallFight,
  clearHall,
  clearRift,

  // Units.
  recruit,
  gainLegend,
  /** A level of a unit. */
  raise,
  /** One that no copy of the unit had. */
  newStar,
  mergeChip,
  /** A step of a support robot, or of what all have. */
  developRobot,

  // The economy.
  collectIdle,
  speedUp,
  buy,
  gainGold,
  spendDiamonds,
  errand,

  // Others.
  /** A gift to a friend. */
  sendGift,
  donateToGuild,
  winGuildMatch,
  sendAttack,
  sendAttackInWar,
  wipeOut,
  beatFantasyBoss,
  helpInFantasy,
  bet,
  winBet,
  talkInHall,
  moveOnStarMap,
  takeOnStarMap,
  winOnStarMap,
  pledge,
}

/** How far a player is with something that nobody has to tell, such as the own level. */
export type Reached = (player: Player) => number;

type Follower = (player: Player, times: number) => void;

const followers = new Map<Deed, Follower[]>();

export function whenTold(deed: Deed, follow: Follower): void {
  followers.set(deed, [...(followers.get(deed) ?? []), follow]);
}

/** Lets one call bring on all that follows the same deed. */
export function together<T>(
  follow: (player: Player, all: readonly T[], times: number) => void,
): (deed: Deed, one: T) => void {
  const alike = new Map<Deed, T[]>();
  return (deed, one) => {
    const known = alike.get(deed);
    if (known) {
      known.push(one);
      return;
    }
    const all = [one];
    alike.set(deed, all);
    whenTold(deed, (player, times) => follow(player, all, times));
  };
}

export function tell(player: Player, deed: Deed, times = 1): void {
  for (const follow of followers.get(deed) ?? []) follow(player, times);
}
