import { pick } from 'es-toolkit';
import type { RankEntry, RankListResult, RankRequest } from '@/rankings/rankList';
import type { RankType } from '@/rankings/rankTypes';
import { combatNow } from './features/app/account';
import { PLAYERS } from './others';
import { type Period, passed, type Season } from './periods';
import type { Player } from './player';

/*
 * Rankings go by what players did. Each mode says what its own counts for the player, and what the others have:
 *
 *     ranking(RankType.fortress, players(fortressDamage, 900_000));
 */

/** Somebody who takes part, or a guild. */
export interface Contestant extends Omit<RankEntry, 'rank' | 'integral'> {
  /** What was done. Whoever has done nothing has no place. */
  figure: number;
}

export interface Ranking {
  /** In any order; the player, or the player's guild, is one of them. */
  contestants(player: Player, asked: Asked): readonly Contestant[];
  /** The shortest time comes first. */
  isTime?: boolean;
  /** What the client is told of a figure, where that is more or less than the figure itself. */
  told?(figure: number): Partial<Pick<RankEntry, 'integral' | 'integral2'>>;
}

type Asked = Partial<RankRequest>;

/** By type, as the client asks for them. */
export const rankings = new Map<RankType, Ranking>();

export function ranking(type: RankType, rules: Ranking): void {
  if (rankings.has(type)) throw new Error(`There are two rankings ${type}.`);
  rankings.set(type, rules);
}

// ---- Who takes part

/** What the others have done: a figure for the strongest, of which weaker ones have less, or one for each of them. */
type Others = number | ((place: number, player: Player) => number);

const strength = (place: number): number => PLAYERS[place].combat / PLAYERS[0].combat;

/** What they do bit by bit: at first nothing, and by the end of each period the strongest so much. */
export const during =
  (period: Period | Season, most: number): Others =>
  (place, player) =>
    Math.round(most * strength(place) * passed(player, period));

/** The player among the others of all servers, or of the player's own. */
export function players(
  own: (player: Player, asked: Asked) => number,
  others: Others,
  isLocal = false,
): Pick<Ranking, 'contestants'> {
  const figureOf = (place: number, player: Player): number =>
    typeof others === 'number' ? Math.round(others * strength(place)) : others(place, player);
  return {
    contestants(player, asked) {
      const rivals = PLAYERS.map((one, place) => ({ ...lookOf(one), figure: figureOf(place, player) }));
      const near = isLocal ? rivals.filter(({ gameId }) => gameId === Number(player.gameId)) : rivals;
      return [{ ...profileOf(player), figure: own(player, asked) }, ...near];
    },
  };
}

const LOOK = ['userId', 'nickname', 'level', 'flag', 'headFrame', 'title', 'gameId'] as const;
type Look = Pick<Contestant, (typeof LOOK)[number]>;
/** What lists tell of somebody beside the score. */
export const lookOf = (one: Look): Look => pick(one, LOOK);

export const profileOf = (player: Player): Look =>
  lookOf({ ...(player.data.userData as unknown as RankEntry), gameId: Number(player.gameId) });

/** The player among those who take part for days: told as he is called and looks by then. */
export function entrantOf(player: Player) {
  const { userId, gameId, data } = player;
  const { userData } = data;
  return {
    userId,
    gameId: Number(gameId),
    get combat() {
      return combatNow(player);
    },
    get nickname() {
      return userData.nickname;
    },
    get level() {
      return userData.level;
    },
    get flag() {
      return String(userData.flag);
    },
    get headFrame() {
      return Number(userData.headFrame);
    },
  };
}

/** What was noted of somebody earlier; the player is called and looks as he does now. */
export const asNow = <T extends { userId?: number }>(player: Player, noted: T): T =>
  noted.userId === player.userId
    ? { ...noted, ...pick(entrantOf(player), ['nickname', 'level', 'flag', 'headFrame']) }
    : noted;

// ---- Their places

/** Those who have a place, from the first on. */
function placed({ contestants, isTime }: Ranking, player: Player, asked: Asked): (Contestant & { rank: number })[] {
  return contestants(player, asked)
    .filter(({ figure }) => figure > 0)
    .sort((a, b) => (isTime ? a.figure - b.figure : b.figure - a.figure))
    .map((one, i) => ({ ...one, rank: i + 1 }));
}

/** A ranking as the client is told of it. */
export function rankingOf(rules: Ranking, player: Player, asked: Asked = {}): RankListResult {
  const tell = (figure: number) => ({ integral: figure, ...rules.told?.(figure) });
  const rankList = placed(rules, player, asked).map(({ figure, ...entry }) => {
    return { integral2: 0, ...entry, ...tell(figure) };
  });
  const { guildId } = player.data.userData;
  const own = rankList.find((entry) => (entry.guildId ? entry.guildId === guildId : entry.userId === player.userId));
  const { rank, integral, integral2 } = own ?? { rank: 0, integral2: 0, ...tell(0) };
  return { rankList, rank, integral, integral2 };
}

/** The player's place; 0 for none. */
export const placeIn = (type: RankType, player: Player, asked?: Asked): number =>
  rankingOf(rankings.get(type)!, player, asked).rank;
