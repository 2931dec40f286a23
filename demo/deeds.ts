import type { Player } from './player';

/*
 * What players do, told once, where it happens; tasks of all features follow it:
 *
 *     tell(player, Deed.recruit, 10);
 */

export enum Deed {
  campaignFight = 1,
  recruit,
  /** A level of a unit. */
  raise,
  /** A gift to a friend. */
  sendGift,
}

type Follower = (player: Player, times: number) => void;

const followers = new Map<Deed, Follower[]>();

export function whenTold(deed: Deed, follow: Follower): void {
  followers.set(deed, [...(followers.get(deed) ?? []), follow]);
}

export function tell(player: Player, deed: Deed, times = 1): void {
  for (const follow of followers.get(deed) ?? []) follow(player, times);
}
