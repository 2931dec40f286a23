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

type Follower = (player: Player, times: number) => void;

const followers = new Map<Deed, Follower[]>();

export function whenTold(deed: Deed, follow: Follower): void {
  followers.set(deed, [...(followers.get(deed) ?? []), follow]);
}

export function tell(player: Player, deed: Deed, times = 1): void {
  for (const follow of followers.get(deed) ?? []) follow(player, times);
}
