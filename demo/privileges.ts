import { clamp } from 'es-toolkit';
import { DAY } from './durations';
import type { Player } from './player';

/** What the privileges are worth to whoever has bought them, by their ids: what it is, and how much. */
export const RIGHTS: Readonly<Record<number, readonly number[]>> = {
  // Speed-ups of the workshop: for free, and in all
  2: [11, 3, 12, 5],
  // The treasure hall's tries, and exchanges of gold for free
  9: [1, 2, 2, 0, 3, 0, 4, 3],
  // The pool of support robots: a wish, more draws with diamonds, and how much cheaper they are, in ten-thousandths
  10: [1, 1, 2, 5, 3, 1_000],
};

/** What the top-up privilege adds; the workshop's part is in ten-thousandths. */
export const TOP_UP = { ma_elimination_extra_chance: 2, extra_trade_refresh: 3, extra_drop: 1_500 } as const;

export function isInForce({ data }: Player, id: number): boolean {
  const records = data.userData.privilegeData as Record<number, { effectiveTime?: number }>;
  return (records[id]?.effectiveTime ?? 0) > Date.now();
}

/** The value at that place; 0 without the privilege. */
export const rightOf = (player: Player, id: number, place: number): number =>
  isInForce(player, id) ? RIGHTS[id][place] : 0;

const topUpEnd = ({ data }: Player): number => Number(data.userData.privilegeTime ?? 0);

/** For which part of a time that begins then the top-up privilege is in force. */
export const topUpShare = (player: Player, since: number, time: number): number =>
  clamp((topUpEnd(player) - since) / Math.max(time, 1), 0, 1);

export const topUpRight = (player: Player, name: keyof typeof TOP_UP): number =>
  topUpEnd(player) > Date.now() ? TOP_UP[name] : 0;

/** For a day after the duel's palace has brought luck; then legendary units are likelier. */
export function isLucky({ data }: Player): boolean {
  const { bLucky, luckyTime = 0 } = data.arenaLevelData;
  return Boolean(bLucky) && luckyTime + DAY > Date.now();
}
