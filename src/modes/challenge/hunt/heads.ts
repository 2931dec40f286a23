import type { PlayerHead } from '@/player/headPrefab';
import type { HuntUser } from './huntRecords';

/** The head of a player, which leads to the player's card. */
export const headOf = ({ userId, flag }: HuntUser): PlayerHead => ({ userId, flag, isClickShowInfo: true });

export const headsOf = (users: Readonly<Record<string, HuntUser>> = {}): PlayerHead[] =>
  Object.values(users).map(headOf);
