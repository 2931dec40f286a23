import { RankType } from '@/rankings/rankTypes';
import { ownCamp, WarEvent, warOf, witnesses } from '../../colstar';
import { COMEBACK } from '../../colstarComeback';
import { feature, table } from '../../feature';
import { OTHERS, PLAYERS } from '../../others';
import { keptFor, monthly } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace, prizes } from '../../prizes';
import { placeIn, players, ranking } from '../../rankings';

/*
 * How the camps of the star-map war stand, and what places in its rankings bring.
 */

/** The others have fought since the war began, but for the weakest, who aren't in it. */
function doneBefore(place: number) {
  const won = Math.max(0, OTHERS.length - place);
  return { won, taken: Math.floor(won / 3) };
}

/** What each has done since the player came, by the user's id; the chronicle forgets it. */
const doneSince = keptFor(monthly, (): Record<number, { won: number; taken: number }> => ({}));
witnesses.push((player, { cmdNum, data: { userId = 0 } }) => {
  if (cmdNum !== WarEvent.won && cmdNum !== WarEvent.taken) return;
  const all = doneSince(player);
  all[userId] ??= { won: 0, taken: 0 };
  all[userId][cmdNum === WarEvent.won ? 'won' : 'taken']++;
});

/** The fights that somebody has won, and the points that somebody has taken. */
function deedsOf(player: Player, userId: number): { won: number; taken: number } {
  const place = PLAYERS.findIndex((other) => other.userId === userId);
  const before = place < 0 ? { won: 0, taken: 0 } : doneBefore(place);
  const { won, taken } = doneSince(player)[userId] ?? { won: 0, taken: 0 };
  return { won: before.won + won, taken: before.taken + taken };
}

type Deeds = ReturnType<typeof deedsOf>;
const RANKINGS: Record<number, (deeds: Deeds) => number> = {
  [RankType.starMapScore]: ({ won, taken }) => 10 * won + 20 * taken,
  [RankType.starMapDefeated]: ({ won }) => won,
  [RankType.starMapPoints]: ({ taken }) => taken,
};
for (const [type, count] of Object.entries(RANKINGS)) {
  const figureOf = (player: Player, userId: number): number => count(deedsOf(player, userId));
  ranking(
    Number(type),
    players(
      (player) => figureOf(player, player.userId),
      (place, player) => figureOf(player, PLAYERS[place].userId),
    ),
  );
}

/** Camps have four places; the others are rankings of players. */
const bandsOf = (type: number) =>
  byPlace(type === 1 ? [1, 2, 3, 4] : [1, 2, 3, 4, 11, 51], type === 1 ? 4 : 0, (i) => ({
    type,
    reward: [
      { id: DIAMOND, num: 500 - 80 * i },
      { id: GOLD, num: 80_000 - 12_000 * i },
    ],
  }));

/** By the type of their rewards. */
const PRIZES = [
  [2, RankType.starMapScore, 'starMap_score'],
  [4, RankType.starMapDefeated, 'starMap_defeated'],
  [3, RankType.starMapPoints, 'starMap_points'],
] as const;
for (const [type, ranking, name] of PRIZES) prizes(ranking, name, monthly, bandsOf(type));

/** Those who have fought are paid for their camp, too. */
function placeOfCamp(player: Player): number {
  const scores = Object.entries(warOf(player).campScoreMap ?? {});
  const best = scores.sort(([, a], [, b]) => b.score - a.score || a.createTime - b.createTime);
  const hasFought = placeIn(RankType.starMapScore, player) > 0;
  return hasFought ? best.findIndex(([camp]) => Number(camp) === ownCamp(player)) + 1 : 0;
}
prizes(placeOfCamp, 'starMap_camps', monthly, bandsOf(1));

export default feature({
  tables: {
    colstarRankreward: [1, 2, 3, 4].flatMap(bandsOf),
    // In ten-thousandths.
    colstarConfig: table(['id', 'value'], [['comeback', [COMEBACK]]]),
  },

  texts: {
    starMap_score: ['星图争霸·积分', 'Star-map war, score'],
    starMap_defeated: ['星图争霸·击败', 'Star-map war, defeated'],
    starMap_points: ['星图争霸·占领', 'Star-map war, points'],
    starMap_camps: ['星图争霸·阵营', 'Star-map war, camps'],
    '5_colstar_40': ['服务器：{0}', 'Servers: {0}'],
    '5_colstar_64': ['级', ' avg. level'],
  },
});
