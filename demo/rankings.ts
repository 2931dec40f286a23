import type { RankEntry, RankListResult } from '@/rankings/rankList';
import { OTHERS } from './others';
import type { Player } from './player';

/*
 * Rankings go by what players did, in the lists of a mode as in the few lines beside it.
 */

/** What the others have done: the strongest one's figure, of which weaker ones have less, or that of each. */
export type Others = number | ((place: number) => number);

interface Figures {
  /** What the player has done. Whoever has done nothing has no place. */
  own: number;
  others: Others;
  /** The shortest time comes first. */
  isTime?: boolean;
}

type Ranked = Omit<RankEntry, 'integral' | 'integral2'> & { figure: number };

const strength = (place: number): number => OTHERS[place]!.combat! / OTHERS[0]!.combat!;

/** All who have a place in a ranking, from the first on. */
export function ranked(player: Player, { own, others, isTime }: Figures): Ranked[] {
  const { userId, nickname, level, flag, headFrame } = player.data.userData as unknown as RankEntry;
  const self = { userId, nickname, level, flag, headFrame, gameId: Number(player.gameId), figure: own };
  const figureOf = (place: number): number =>
    typeof others === 'number' ? Math.round(others * strength(place)) : others(place);
  const rivals = OTHERS.map(({ userId, nickname, level, flag, headFrame, gameId }, place) => {
    return { userId, nickname, level, flag, headFrame, gameId, figure: figureOf(place) };
  });
  return [self, ...rivals]
    .filter(({ figure }) => figure > 0)
    .sort((a, b) => (isTime ? a.figure - b.figure : b.figure - a.figure))
    .map((entry, i) => ({ ...entry, rank: i + 1 }));
}

/** A ranking by one figure, as the client is told of it. */
export function rankingOf(player: Player, figures: Figures): RankListResult {
  const rankList = ranked(player, figures).map(({ figure, ...entry }) => ({
    ...entry,
    integral: figure,
    integral2: 0,
  }));
  const { rank = 0 } = rankList.find(({ userId }) => userId === player.userId) ?? {};
  return { rankList, rank, integral: figures.own, integral2: 0 };
}
