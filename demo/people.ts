import type { FriendRecord } from '@/social/friends/friendData';
import type { Player } from './player';

/*
 * Whomever a player can meet, by their ids: cards, line-ups, lists and fights all ask here, and so tell the same. A feature
 * says whom it brings, or what it knows of those whom others bring:
 *
 *     meets((_player, userId) => (userId === HUNTER.userId ? HUNTER : undefined));
 */

export interface Person extends FriendRecord {
  gameId: number;
  /** Missing for those who are in none. */
  guild?: { guildId: number; name: string; flag: string };
  /** The rank as a captain. */
  userStep: number;
}

type Teller = (player: Player, userId: number) => Partial<Person> | undefined;

const tellers: Teller[] = [];
export const meets = (teller: Teller): unknown => tellers.push(teller);

/** Nobody for ids that no feature knows, the player's own among them. */
export function personBy(player: Player, userId: number): Person | undefined {
  const told = tellers.flatMap((tell) => tell(player, userId) ?? []);
  const [person, other] = told.filter((one) => one.userId);
  if (other) throw new Error(`There are two people ${userId}: ${person.nickname} and ${other.nickname}.`);
  return person && Object.assign({ gameId: 1, userStep: 1 + (person.level! % 9) }, ...told);
}
