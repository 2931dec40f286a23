import type { UserInfo } from '@/player/userInfo';
import type { RankEntry, RankListResult } from '@/rankings/rankList';
import { ActivityType } from '@/timed/activityTypes';
import { count, int, optional, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { OTHERS } from '../../others';
import { DIAMOND, GOLD, type Player } from '../../player';
import { activityRanking } from '../activities/activityRankings';
import { bestTime, otherTime } from '../activities/festival/puzzle';
import { SCENE as TRAINING_SCENE } from '../activities/festival/training';
import { briefOf, known } from '../guild/guild';
import { damageToBoss } from '../guild/guildBoss';
import { danOf, rivalPoints } from './arenas';
import { campaignDamage } from './bossCampaign';
import { fortressDamage } from './fortress';
import { pointsInRace, pointsOf } from './pointsRace';
import { thunderFloors } from './thunderSpace';

/*
 * Rankings. The sample player stands in the middle of those of players.
 */

const PLAYERS = 24;
/** The ranking of those who are strong. */
const COMBAT = 4;
const OWN_PLACE = 7;

/** The best score of rankings whose figures players know from elsewhere. */
const BEST: Record<number, number> = {
  22: 900_000,
  103: 640_000,
  105: 820_000,
  106: 2_400_000,
  32: 12,
  501: 1_860_000,
  502: 52_300,
  700: 940,
  701: 3_250_000,
};
const OF_GUILDS = [502, 601, 612];

/** Rankings by the second figure. */
const SECOND = [24, 25, 26, 27, 30, 32, 1002];

/** Rankings of activities that the client also asks for by a type. */
const ACTIVITIES: Record<number, number> = {
  [ActivityType.highBuild]: ActivityType.highBuild * 10,
  [TRAINING_SCENE]: ActivityType.training * 10,
};

const NO_LIKES = 30_001;
const NOT_REACHED = 30_002;
const LIKES = 5;
/** Rankings in which nobody is liked. */
const QUIET = [...OF_GUILDS, 501, 600, 700, 701];

/** By player: who was liked today, by the type of the ranking. */
const liked = new WeakMap<Player, Map<number, number[]>>();
function likesOf(player: Player, type: number): number[] {
  const likes = liked.get(player) ?? new Map<number, number[]>();
  liked.set(player, likes);
  const given = likes.get(type) ?? [];
  likes.set(type, given);
  return given;
}

const scoreOf = (type: number, place: number): number => Math.round((BEST[type] ?? 10_000) * 0.88 ** place);

type Scores = Pick<RankEntry, 'integral' | 'integral2'>;
const scoresOf = (type: number, score: number): Scores => ({
  integral: score,
  integral2: SECOND.includes(type) ? score : 0,
});

function players(player: Player, type: number): RankEntry[] {
  const { userId, nickname, level, flag, headFrame } = player.data.userData as unknown as RankEntry;
  const own = { userId, nickname, level, flag, headFrame };
  return Array.from({ length: PLAYERS }, (_, i) => {
    const who = i === OWN_PLACE ? own : briefOf(i);
    return {
      ...who,
      rank: i + 1,
      gameId: Number(player.gameId),
      ...scoresOf(type, scoreOf(type, i)),
      click: 40 - i,
    };
  });
}

/** Chapters count as thirty levels there, however many they have. */
const levelIn = (chapter: number, lev: number): number => 30 * (chapter - 1) + lev;

type Progress = Pick<UserInfo, 'pveRiftData' | 'virtualDrillData'>;
const progressOf = ({ userData }: Player['data']): Progress => userData as unknown as Progress;

/** What a ranking is by: the player's figure, and those of the others from the first place on. */
interface Figure {
  own(player: Player): number;
  other(place: number): number;
  isTime?: boolean;
  /** What is told of it, if it is more than the figure. */
  scores?(figure: number): Scores;
}

const race: Figure = { own: pointsInRace, other: pointsOf };
/** Arenas tell the dan level, and the points beside it. */
const arena = (record: 'userArenaData' | 'userArena3TeamData'): Figure => ({
  own: ({ data }) => data.userData[record].exp ?? 0,
  other: rivalPoints,
  scores: (points) => ({ integral: danOf(points), integral2: points }),
});

/** Rankings by what the player's own screens show. */
const FIGURES: Record<number, Figure> = {
  2: race,
  3: race,
  29: arena('userArenaData'),
  34: arena('userArenaData'),
  37: arena('userArena3TeamData'),
  38: arena('userArena3TeamData'),
  [COMBAT]: { own: ({ data }) => Number(data.userData.combat ?? 0), other: (i) => OTHERS[i]?.combat ?? 0 },
  5: {
    own: ({ data }) =>
      Object.values(progressOf(data).pveRiftData.chapterStarMap ?? {}).reduce((sum, one) => sum + one, 0),
    other: (i) => 232 - 9 * i,
  },
  6: { own: ({ data }) => (progressOf(data).virtualDrillData.progressMap?.[1] ?? 1) - 1, other: (i) => 214 - 8 * i },
  8: {
    own({ data }) {
      const { chapterId = 1, lev = 1 } = progressOf(data).pveRiftData;
      return levelIn(chapterId, lev);
    },
    other: (i) => levelIn(8 - Math.floor(i / 4), 10 - 2 * (i % 4)),
  },
  22: { own: fortressDamage, other: (i) => scoreOf(22, i) },
  32: { own: thunderFloors, other: (i) => scoreOf(32, i) },
  36: { own: ({ data }) => data.tacticExerciseData.floor, other: (i) => 38 - i },
  105: { own: campaignDamage, other: (i) => scoreOf(105, i) },
  106: { own: campaignDamage, other: (i) => scoreOf(106, i) },
  501: { own: damageToBoss, other: (i) => scoreOf(501, i) },
  ...Object.fromEntries(
    [1, 2, 3].map((group) => [
      ActivityType.puzzle + group - 1,
      { own: (player: Player) => bestTime(player, group), other: (i: number) => otherTime(group, i), isTime: true },
    ]),
  ),
};

function byFigure(player: Player, type: number): RankEntry[] {
  const { own, other, isTime, scores = (figure: number) => scoresOf(type, figure) } = FIGURES[type]!;
  const { userId } = player;
  const others = type === COMBAT ? OTHERS : players(player, type).filter((entry) => entry.userId !== userId);
  const [self] = players(player, type).slice(OWN_PLACE);
  const all = [...others.map((entry, i) => ({ entry, figure: other(i) })), { entry: self!, figure: own(player) }];
  // Who has done nothing yet has no place.
  const sorted = all
    .filter(({ figure }) => figure > 0)
    .sort((a, b) => (isTime ? a.figure - b.figure : b.figure - a.figure));
  return sorted.map(({ entry, figure }, i) => {
    return { ...entry, ...scores(figure), rank: i + 1, click: 40 - i } as RankEntry;
  });
}

const guilds = (player: Player, type: number): RankEntry[] =>
  known(player).map(({ guildId, name, flag, gameId }, i) => ({
    ...{ guildId, guildName: name, guildFlag: flag || '1-1', gameId },
    ...{ rank: i + 1, integral: scoreOf(type, i), integral2: 0 },
  }));

/** What somebody has to reach first in each ranking: the text, and four figures. */
const MILESTONES: Record<number, readonly [string, ...number[]]> = {
  2: ['rank_firstPoints', 1_200, 1_800, 2_400, 3_000],
  3: ['rank_firstPoints', 2_000, 3_000, 4_000, 5_000],
  4: ['rank_firstCombat', 100_000, 250_000, 600_000, 1_500_000],
  5: ['rank_firstStars', 60, 180, 420, 900],
  6: ['rank_firstFloor', 20, 60, 120, 240],
  ...Object.fromEntries([9, 10, 11, 12, 1004].map((type) => [type, ['rank_firstCombat', 40_000, 90_000, 200_000]])),
};

const milestones = Object.entries(MILESTONES).flatMap(([type, [text, ...figures]]) =>
  figures.map((param, i) => ({
    id: 100 * Number(type) + i + 1,
    rank_id: Number(type),
    text,
    param,
    stats_bonus: [{ id: DIAMOND, num: 50 * (i + 1) }],
  })),
);

/** What places bring, in a column of a ranking's table. */
const bandsOf = (column: string) =>
  [
    [1, 1],
    [2, 2],
    [3, 3],
    [4, 10],
    [11, 50],
    [51, 0],
  ].map(([min_rank, max_rank], i) => ({
    ...{ min_rank: min_rank!, max_rank: max_rank! },
    [column]: [
      { id: DIAMOND, num: 600 - 100 * i },
      { id: GOLD, num: 90_000 - 14_000 * i },
    ],
  }));

/** The first two of each ranking are reached. */
const reached = milestones
  .filter(({ id }) => id % 100 <= 2)
  .map(({ id }) => {
    const { nickname, flag } = OTHERS[id % OTHERS.length]!;
    return { rankRewardId: id, reachUserInfo: { nickname, flag, createTime: Date.now() - (id % 40) * 86_400_000 } };
  });

const claimedBy = (player: Player): readonly number[] =>
  (player.data.userData.commonCountData as { rankRewardRecord?: number[] } | undefined)?.rankRewardRecord ?? [];

const SEASON = { seasonId: optional(int), arenaAreaIndex: optional(int) };

export default feature({
  newDay: (player) => void liked.delete(player),

  routes: {
    'game.rankHandler.getRankRewardList': () => ({ data: reached }),
    'game.rankHandler.rankReward': takes({ id: int }, (player, { id }) => {
      const claimed = claimedBy(player);
      if (claimed.includes(id) || !reached.some(({ rankRewardId }) => rankRewardId === id)) refuse(NOT_REACHED);
      const { stats_bonus } = milestones.find((one) => one.id === id)!;
      player.changeUser({ commonCountData: { rankRewardRecord: [...claimed, id] } });
      return { rewards: player.gain(stats_bonus) };
    }),

    'game.rankHandler.getRankList': takes(
      { type: int, count: optional(count), ...SEASON, bossId: optional(int), mapId: optional(int) },
      (player, { type }): RankListResult => {
        if (type in ACTIVITIES) return activityRanking(player, ACTIVITIES[type]!);
        const ofGuilds = OF_GUILDS.includes(type);
        const all = type in FIGURES ? byFigure : players;
        const rankList = ofGuilds ? guilds(player, type) : all(player, type);
        const nobody = { rank: 0, integral: 0, integral2: 0 };
        const own = rankList.find(({ userId }) => userId === player.userId) ?? (ofGuilds ? rankList[0]! : nobody);
        const { rank, integral, integral2 } = own;
        const given = likesOf(player, type);
        for (const entry of rankList) {
          entry.click = (entry.click ?? 0) + given.filter((userId) => userId === entry.userId).length;
        }
        const todayClickNum = given.length;
        return { rank, integral, integral2, rankList, todayClickNum, clickNumLimit: QUIET.includes(type) ? 0 : LIKES };
      },
    ),

    'game.rankHandler.rankClick': takes({ type: int, userId: int, ...SEASON }, (player, { type, userId }) => {
      const given = likesOf(player, type);
      if (given.length >= LIKES) refuse(NO_LIKES);
      given.push(userId);
      return { rewards: player.gain([{ id: GOLD, num: 1_000 }]) };
    }),
  },

  tables: {
    rankReward: milestones,
    fb_mine_rank: bandsOf('daily_items'),
    worldboss_rank_reward: bandsOf('reward').map((band, i) => ({
      ...band,
      cross_reward: [{ id: DIAMOND, num: 1_000 - 150 * i }],
    })),
    pveEliteRank: bandsOf('reward'),
    pveEliteRank2: bandsOf('reward'),
  },

  texts: {
    '4_activity8': ['虚位以待', 'Vacant'],
    '4_FORTRESS10': ['未上榜', 'none yet'],
    '4_FORTRESS16': ['积分 {0}', 'Score {0}'],
    '4_wish111': ['积分 {0}', 'Score {0}'],
    '4_wish112': ['未上榜', 'No rank'],
    '4_MA27': ['今日点赞', 'Likes given today'],
    '4_MA28': ['今日点赞次数已用完', 'You have given all your likes for today'],
    '3_pvpPointsRaceReward1': ['排名奖励', 'Rank rewards'],
    '3_pvpPointsRaceReward2': ['结算时按排名发放', 'Given by rank when the ranking is settled'],
    '3_rankReward6': ['{0} 达成', 'First on {0}'],
    '5_rankSingle1': ['积分', 'Score'],
    cracks_21: ['进度', 'Progress'],
    cracks_22: ['{0}-{1}', '{0}-{1}'],
    Virtual_7: ['第{0}层', 'Floor {0}'],
    rank_firstPoints: ['全服首位积分达到{0}', 'First to win {0} points'],
    rank_firstCombat: ['全服首位战力达到{0}', 'First to reach a power of {0}'],
    rank_firstStars: ['全服首位获得{0}星', 'First to earn {0} stars'],
    rank_firstFloor: ['全服首位通关第{0}层', 'First to clear floor {0}'],
    '5_rankVirValue': ['第{0}层', 'Floor {0}'],
    '5_rankColStar1': ['积分 {0}', 'Score {0}'],
    '5_rankColStar2': ['击败 {0}', 'Defeated {0}'],
    '5_rankColStar3': ['占领 {0}', 'Points held {0}'],
    '5_pvpDuel55': ['胜场 {0}', 'Wins {0}'],
    '7_adventure7': ['伤害 {0}', 'Damage {0}'],
    '7_thunder28': ['第{0}层 积分{1}', 'Floor {0}, score {1}'],
    '7_guildwar21': ['积分 {0} 胜场 {1}', 'Score {0}, wins {1}'],
    '7_guildwar22': ['战功 {0}', 'Merit {0}'],
    Puzzle_17: ['用时 {0}', 'Time {0}'],
  },

  codes: {
    [NO_LIKES]: ['今日点赞次数已用完', 'You have given all your likes for today'],
    [NOT_REACHED]: ['奖励无法领取', 'This reward cannot be claimed'],
  },
});
