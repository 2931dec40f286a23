import type { PlayerHead } from '@/ui/widgets/headPrefab';
import type { HuntUser } from './huntRecords';

/** The heads of players, each of which leads to the player's card. */
export const headsOf = (users: Readonly<Record<string, HuntUser>> = {}): PlayerHead[] =>
  Object.values(users).map(({ userId, flag }) => ({ userId, flag, isClickShowInfo: true }));
