import { compact, orderBy } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import type { PointsRaceData, PointsRaceOpponent, UnitAverages } from '@/modes/points_race/pvpPointsRaceHelper';
import { RankType } from '@/rankings/rankTypes';
import { flag, int, oneOf, optional, takes, text } from '../../args';
import { closeBattle, fightBattle, foughtBattle, tellFight } from '../../battle/battles';
import { fieldOf } from '../../battle/fields';
import type { Team } from '../../battle/fight';
import { battlesCountFor } from '../../battle/openBattles';
import { raid, raidsBy } from '../../battle/raids';
import { listOwn, noteBattle, noteRaid } from '../../battle/records';
import { opposite, otherTeam, playerTeams } from '../../battle/teams';
import { reportBy } from '../../battle/videos';
import { feature, type Row, refuse, table } from '../../feature';
import { materials } from '../../materials';
import { PLAYERS } from '../../others';
import { personBy } from '../../people';
import { daily, forever, hasTurned, keptFor, season } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace, prizes } from '../../prizes';
import { placeIn, players, ranking } from '../../rankings';
import { mailUnclaimed } from '../../unclaimed';
import { isBeginner } from '../app/account';

/*
 * The points race: three opponents at a time, points for each battle, boxes for the challenges of a season.
 */

declare module '../../player' {
  interface UserData {
    pvpIngData: {
      quarterChallengeCount: number;
      receiveGiftArr: number[];
      everyChallengeCount: number;
      totalWinCount: number;
    };
  }
}

const SCENE = 3;
const NOT_NOW = 4_301;
const NOTHING = 4_302;
const FREE = 5;
/** For how many seconds before the daily reset nobody is challenged, also when a season ends. */
const SETTLING = 300;
/** Of the units those that are sent out most often. */
const LISTED = 6;
const RACE_TICKET = 10_024;
const BOXES = [1, 3, 5, 8, 12, 16, 20, 25];
const WIN = { points: 18, rewards: [{ id: GOLD, num: 15_000 }] };
const LOSS = { points: -9, rewards: [{ id: GOLD, num: 4_000 }] };

const stuff = materials(
  ['免费次数用完后，每张可参加一场积分赛。', 'Takes you into one more battle of the points race.'],
  [[RACE_TICKET, 4, 'ticket2', '积分赛挑战券', 'Points race ticket', 3]],
);

const boxes: readonly { count: number; reward: { id: number; num: number }[] }[] = BOXES.map((count, i) => ({
  count,
  reward: [{ id: i % 2 ? DIAMOND : GOLD, num: i % 2 ? 10 * count : 10_000 * count }],
}));

/** What the client fetches. */
interface Race {
  points: number;
  total: number;
  wins: number;
  /** Those of earlier seasons. */
  winsBefore: number;
  streak: number;
  longest: number;
  best: number;
  opponents: PointsRaceOpponent[];
  /** Reckoned when they are first asked for. */
  units?: Record<string, UnitAverages>;
}

/** Boxes are the season's. Points stay: nobody could win in one what the others have. */
const SEASON = season({ since: 4, lasts: 7 });
battlesCountFor(SEASON, SCENE, 'game.pvpIngHandler.challengeSettlement');
mailUnclaimed(SEASON, 'game.pvpIngHandler.receiveGiftArr');

const UNFOUGHT = { points: 0, total: 0, wins: 0, winsBefore: 0, streak: 0, longest: 0, best: 0 };
const FOUGHT = { points: 1_240, total: 24, wins: 15, winsBefore: 11, streak: 4, longest: 4, best: 1_310 };
const races = new WeakMap<Player, Race>();
function raceOf(player: Player): Race {
  const race = races.get(player) ?? newRace(player);
  races.set(player, race);
  return race;
}

const newRace = (player: Player): Race => ({ ...(isBeginner(player) ? UNFOUGHT : FOUGHT), opponents: [] });

/** What the player's units have done so far: as much in all battles of earlier days as in those that are listed. */
function unitsOf(player: Player): Record<string, UnitAverages> {
  const race = raceOf(player);
  if (race.units) return race.units;
  const attacks = ownBattles(player).list.filter(({ atkUserInfo }) => atkUserInfo.userId === player.userId);
  const reports = attacks.flatMap(({ uuid }) => reportBy(uuid!) ?? []);
  const units: Record<string, UnitAverages> = {};
  for (const report of reports) noteUnits(units, report);
  for (const unit of Object.values(units)) unit.battleCount *= Math.floor(race.total / reports.length);
  race.units = units;
  return units;
}

function noteUnits(units: Record<string, UnitAverages>, { result }: BattleInfo): void {
  for (const { idAlias, atkHurt, atkAddHp, defHurt } of compact(result[0].heroDataArr1 ?? [])) {
    const { battleCount = 0, ...known } = units[idAlias] ?? {};
    const average = (before = 0, now: number): number => Math.round((before * battleCount + now) / (battleCount + 1));
    units[idAlias] = {
      idAlias,
      battleCount: battleCount + 1,
      averageBattleHurt: average(known.averageBattleHurt, atkHurt),
      averageBattleAddHp: average(known.averageBattleAddHp, atkAddHp),
      averageBattleSubHp: average(known.averageBattleSubHp, defHurt),
    };
  }
}

/** What the others have won and lost against the player. */
const changesOf = keptFor(forever, (): Record<number, number> => ({}));

/** Nobody loses more than he has: these give by how much the points have really changed. */
function change(player: Player, userId: number, points: number): number {
  const place = PLAYERS.findIndex((one) => one.userId === userId);
  const before = pointsOf(place, player);
  const changed = Math.max(0, before + points) - before;
  const changes = changesOf(player);
  changes[userId] = (changes[userId] ?? 0) + changed;
  const listed = raceOf(player).opponents.find((one) => one.userId === userId);
  if (listed) listed.integral = before + changed;
  return changed;
}
function changeOwn(player: Player, points: number): number {
  const race = raceOf(player);
  const changed = Math.max(0, race.points + points) - race.points;
  race.points += changed;
  race.best = Math.max(race.best, race.points);
  return changed;
}

/** Of the others: those before them in the list began with more. */
const pointsOf = (i: number, player: Player): number =>
  Math.max(0, 1_700 - 60 * i + (changesOf(player)[PLAYERS[i].userId] ?? 0));
/** The others as they stand now, from the first on. */
const standing = (player: Player) =>
  orderBy(
    PLAYERS.map((one, i) => ({ ...one, points: pointsOf(i, player) })),
    [({ points }) => points],
    ['desc'],
  );
const rankOf = (player: Player, points: number): number =>
  standing(player).filter((one) => one.points > points).length + 1;

const pointsInRace = (player: Player): number => raceOf(player).points;
ranking(RankType.pointsRace, players(pointsInRace, pointsOf, true));
ranking(RankType.pointsRaceCross, players(pointsInRace, pointsOf));
export const rankInRace = (player: Player): number => placeIn(RankType.pointsRaceCross, player);
const placesOf = (player: Player) => ({
  myRank: placeIn(RankType.pointsRace, player),
  myCrossRank: placeIn(RankType.pointsRaceCross, player),
});

/** Another's place beside the player with these points: those behind him stand one lower. */
function placeOf(player: Player, userId: number, own = raceOf(player).points): number {
  const others = standing(player);
  const i = others.findIndex((one) => one.userId === userId);
  return i + 1 + Number(own >= others[i].points);
}

/** The five whose points are nearest to the player's. */
function nearestTo(player: Player) {
  const first = Math.min(PLAYERS.length - 5, Math.max(0, rankOf(player, raceOf(player).points) - 3));
  return standing(player).slice(first, first + 5);
}

/** Three of them. */
function rivalsOf(player: Player): PointsRaceOpponent[] {
  const begin = Math.floor(Math.random() * 3);
  return nearestTo(player)
    .slice(begin, begin + 3)
    .map(({ userId, nickname, flag, headFrame, level, gameId = 1, combat = 0, points: integral }) => {
      const known = { userId, nickname, flag: String(flag), headFrame, level, gameId, combat, integral };
      return { ...known, rank: placeOf(player, userId) };
    });
}

function match(player: Player): PointsRaceOpponent[] {
  const race = raceOf(player);
  race.opponents = rivalsOf(player);
  return race.opponents;
}

const ownBattles = listOwn(SCENE, (player) => {
  let { points } = raceOf(player);
  return {
    rivals: nearestTo(player).map(({ userId }) => userId),
    scoresAfter(userId, isWon, isAttack) {
      const change = (isWon === isAttack ? WIN : LOSS).points * (isAttack ? 1 : -1);
      const own = { rank: rankOf(player, points), changeIntegral: change };
      const theirs = { rank: placeOf(player, userId, points), changeIntegral: -change };
      points = Math.max(0, points - change);
      return [own, theirs];
    },
  };
});

/** One of them challenges the player: what an attacker wins or loses goes the other way. */
const raids = raidsBy((player, dares, at) => {
  const rival = rivalsOf(player).find(({ userId }) => dares(userId));
  if (!rival) return undefined;
  const { userId } = rival;
  const battle = raid(player, `${SCENE}_${userId}`, userId, at);
  const { points } = battle.winTeamId === 1 ? WIN : LOSS;
  const [own, theirs] = [changeOwn(player, -points), change(player, userId, points)];
  noteRaid(player, battle, userId, [
    { rank: placeIn(RankType.pointsRaceCross, player), changeIntegral: own },
    { rank: placeOf(player, userId), changeIntegral: theirs },
  ]);
  return battle;
});

/** The opponent, once the challenge is paid for. */
function begin(player: Player, userId: number): Team {
  const enemy = raceOf(player).opponents.some((one) => one.userId === userId) && personBy(player, userId);
  if (!enemy) return refuse(NOT_NOW);
  const { everyChallengeCount, quarterChallengeCount } = player.data.userData.pvpIngData;
  if (everyChallengeCount >= FREE) player.spend([{ id: RACE_TICKET, num: 1 }]);
  raceOf(player).total++;
  const more = { everyChallengeCount: everyChallengeCount + 1, quarterChallengeCount: quarterChallengeCount + 1 };
  player.changeUser({ pvpIngData: more });
  return otherTeam(enemy);
}

function settle(player: Player, userId: number, battle: BattleInfo) {
  noteUnits(unitsOf(player), battle);
  const race = raceOf(player);
  const bWin = battle.winTeamId === 1;
  const { points, rewards } = bWin ? WIN : LOSS;
  const rival = race.opponents.find((one) => one.userId === userId);
  const [own, theirs] = [changeOwn(player, points), change(player, userId, -points)];
  race.streak = bWin ? race.streak + 1 : 0;
  race.longest = Math.max(race.longest, race.streak);
  if (bWin) {
    race.wins++;
    player.changeUser({ pvpIngData: { totalWinCount: player.data.userData.pvpIngData.totalWinCount + 1 } });
  }
  const { userData1, userData2 } = battle.result[0];
  const pvpPointsInfo = {
    userData1: { ...userData1, integral: race.points, modifyIntegral: own },
    userData2: { ...userData2, integral: rival?.integral ?? 0, modifyIntegral: theirs },
  };
  noteBattle(player, battle, userId, [
    { rank: placeIn(RankType.pointsRaceCross, player), changeIntegral: own },
    { rank: placeOf(player, userId), changeIntegral: theirs },
  ]);
  match(player);
  const scores = { myIntegral: race.points, ...placesOf(player) };
  return { bWin, rewards: player.gain(rewards), pvpPointsInfo, ...scores };
}

const stateOf = (player: Player): PointsRaceData => {
  const { points, total } = raceOf(player);
  const { everyChallengeCount } = player.data.userData.pvpIngData;
  const { endTime } = SEASON.now(player);
  const counts = {
    everyChallengeCount,
    totalChallengeCount: total,
    remainCount: Math.max(0, FREE - everyChallengeCount),
  };
  return { ...counts, bCross: true, myIntegral: points, ...placesOf(player), endTime };
};

const places = (items: string, share: number): Row[] =>
  byPlace([1, 2, 3, 4, 11, 51], 0, (i) => ({
    [items]: [
      { id: DIAMOND, num: (80 - 12 * i) * share },
      { id: GOLD, num: 10_000 * (6 - i) * share },
    ],
  }));

const BANDS = {
  pvp_sports_fulldarank: places('daily_items', 3),
  pvp_sports_darank: places('daily_items', 1),
  pvp_sports_clrank: places('cluster_items', 6),
  pvp_sports_rank: places('local_items', 4),
};
prizes(RankType.pointsRaceCross, 'race_cross', daily, BANDS.pvp_sports_fulldarank, 'daily_items', forever);
prizes(RankType.pointsRace, 'race_local', daily, BANDS.pvp_sports_darank, 'daily_items', forever);
prizes(RankType.pointsRaceCross, 'race_cross', SEASON, BANDS.pvp_sports_clrank, 'cluster_items', forever);
prizes(RankType.pointsRace, 'race_local', SEASON, BANDS.pvp_sports_rank, 'local_items', forever);

const opponent = { userId: int, npcId: optional(int), debug: optional(oneOf(1)) };

export default feature({
  sample: () => ({
    userData: {
      pvpIngData: { quarterChallengeCount: 6, receiveGiftArr: [1, 3], everyChallengeCount: 2, totalWinCount: 15 },
    },
    bagData: stuff.bag,
  }),

  newDay(player) {
    const isOver = hasTurned(player, SEASON);
    if (player.data.userData.pvpIngData.quarterChallengeCount > 0) raids.catchUp(player);
    if (isOver) raceOf(player).winsBefore = raceOf(player).wins;
    const anew = isOver && { quarterChallengeCount: 0, receiveGiftArr: [] };
    player.changeUser({ pvpIngData: { everyChallengeCount: 0, ...anew } });
  },

  routes: {
    'game.pvpIngHandler.getMyData': stateOf,
    'game.pvpIngHandler.getBattleList': ownBattles,
    'game.pvpIngHandler.matching': takes({ bRefresh: flag }, (player, { bRefresh }) => {
      const { opponents } = raceOf(player);
      return { userArr: bRefresh || opponents.length === 0 ? match(player) : opponents };
    }),
    'game.pvpIngHandler.challenge': takes(opponent, (player, { userId }) => {
      fightBattle(player, `${SCENE}_${userId}`, begin(player, userId));
    }),
    'game.pvpIngHandler.challengeSettlement': takes({ mapId: text }, (player, { mapId }) => {
      return settle(player, Number(mapId.split('_')[1]), closeBattle(player, SCENE, mapId) ?? refuse(NOT_NOW));
    }),
    /** Nobody watches it. */
    'game.pvpIngHandler.challengeAndSettlement': takes(opponent, (player, { userId }) => {
      const pair = [playerTeams(player, SCENE)[0], opposite(begin(player, userId))] as const;
      const seed = `${player.userId}/${SCENE}/${raceOf(player).total}`;
      const battle = foughtBattle(`${SCENE}_${userId}`, [pair], seed);
      tellFight(player, battle);
      return settle(player, userId, battle);
    }),
    'game.pvpIngHandler.receiveGiftArr': (player) => {
      const { quarterChallengeCount, receiveGiftArr } = player.data.userData.pvpIngData;
      const due = boxes.filter(({ count }) => count <= quarterChallengeCount && !receiveGiftArr.includes(count));
      if (due.length === 0) refuse(NOTHING);
      const claimed = [...receiveGiftArr, ...due.map(({ count }) => count)];
      player.changeUser({ pvpIngData: { receiveGiftArr: claimed } });
      return { rewardArr: player.gain(due.flatMap(({ reward }) => reward)) };
    },
    'game.pvpIngHandler.getBattleStatistics': (player) => {
      const { best, total, wins, winsBefore, longest } = raceOf(player);
      const { quarterChallengeCount } = player.data.userData.pvpIngData;
      const percent = (won: number, fought: number): number => fought && Math.round((100 * won) / fought);
      return {
        historyMaxIntegral: best,
        historyMaxRank: best && rankOf(player, best),
        historyMaxWin: longest,
        cumulativeWin: wins,
        quarterWinRace: percent(wins - winsBefore, quarterChallengeCount),
        cumulativeWinRace: percent(wins, total),
        list: orderBy(Object.values(unitsOf(player)), [({ battleCount }) => battleCount], ['desc']).slice(0, LISTED),
      };
    },
  },

  tables: {
    ...stuff.tables,
    pvp_sport_config: table(
      ['name', 'value'],
      [
        ['match_cd_time', [5]],
        ['combat_time', [10]],
        ['ticket_itemid', [{ id: RACE_TICKET, num: 1 }]],
        ['free_count', [FREE]],
        // When the day of its rankings ends, counted from its start at 5:00.
        ['rank_day_reward', [23, 55, 0]],
        ['daily_stop_combat_time', [SETTLING]],
        ['mapid', [fieldOf(SCENE)]],
      ],
    ),
    pvp_sport_challenge_award: boxes,
    ...BANDS,
    public: table(['name', 'value'], [['offtime', [SETTLING]]]),
  },

  codes: {
    [NOT_NOW]: ['现在无法挑战', 'Not possible now'],
    [NOTHING]: ['没有可领取的奖励', 'There is nothing to claim'],
  },

  texts: {
    ...stuff.texts,
    '13_pvp_4': ['积分赛', 'Points race'],
    race_cross: ['积分赛·跨服', 'Points race, all servers'],
    race_local: ['积分赛·本服', 'Points race, this server'],
    '3_pvpPointsRace10': ['免费次数 {0}', 'Free challenges {0}'],
    '3_pvpPointsRace17': ['未上榜', 'Not ranked'],
    '5_pvpPointsRace1': ['本服第{0}名', 'Place {0} on your server'],
    '5_pvpIngTime2': ['挑战剩余 {0}', 'Open for {0}'],
    '5_pvpIngTime3': ['结算剩余 {0}', 'Settled in {0}'],
    '3_pvpPointsRaceRecord1': ['战报', 'Battles'],
    '3_pvpPointsRaceRecord2': ['我的战绩', 'My record'],
    '3_pvpPointsRaceRecord3': ['最高积分', 'Most points'],
    '3_pvpPointsRaceRecord4': ['最高排名', 'Best place'],
    '3_pvpPointsRaceRecord5': ['最高连胜', 'Wins in a row'],
    '3_pvpPointsRaceRecord6': ['累计胜场', 'Wins'],
    '3_pvpPointsRaceRecord7': ['赛季胜率', 'Won this season'],
    '3_pvpPointsRaceRecord8': ['总胜率', 'Won in all'],
    '3_pvpPointsRaceRecord9': ['场均伤害', 'Damage'],
    '3_pvpPointsRaceRecord10': ['场均治疗', 'Repairs'],
    '3_pvpPointsRaceRecord11': ['场均承伤', 'Damage taken'],
    '3_pvpPointsRaceRecord12': ['仅统计出战次数最多的六台机体', 'Only the six units that you send out most often'],
    '3_pvpPointsRaceRecord13': ['出战次数', 'Battles'],
    '3_pvpPointsRaceRecordVs2': ['排名', 'Place'],
    '3_pvpPointsRaceRecordVs3': ['积分', 'Points'],
  },
});
