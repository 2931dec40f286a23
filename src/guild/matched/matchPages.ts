import { chunk, sortBy } from 'es-toolkit';
import type { GuildWar2Member, GuildWar2PairData } from './GuildMatchWar';

export const PAGE = 6;
/** How much stronger somebody may be whom the player can still beat. */
const REACH = 1.2;

/** A member by whom the server knows the one in battles. */
export interface Enemy extends GuildWar2Member {
  strEnemyKey: string;
}

export const membersOf = ({ enemyMemberData = {} }: GuildWar2PairData): Enemy[] =>
  Object.entries(enemyMemberData).map(([strEnemyKey, member]) => ({ ...member, hp: member.hp ?? 0, strEnemyKey }));

/** The strongest first. */
export const pagesOf = (members: readonly Enemy[]): Enemy[][] =>
  chunk(sortBy(members, [({ combat = 0 }) => -combat]), PAGE);

/** The first page with somebody whom the player could beat, else the first on which anybody stands. */
export function startPage(pages: readonly Enemy[][], combat: number): number {
  const beatable = pages.findIndex((page) =>
    page.some((enemy) => enemy.hp > 0 && (enemy.combat ?? 0) <= REACH * combat),
  );
  if (beatable >= 0) return beatable;
  const standing = pages.findIndex((page) => page.some(({ hp }) => hp > 0));
  return Math.max(0, standing >= 0 ? standing : pages.length - 1);
}
