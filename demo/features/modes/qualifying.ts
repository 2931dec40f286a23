import { inRange, sampleSize } from 'es-toolkit';
import type { MatchedUser, QualifyingRecord } from '@/modes/qualifying/pvpQualifyingHelper';
import { count, int, oneOf, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { battlesCountFor } from '../../battle/openBattles';
import { raid, raidsBy } from '../../battle/raids';
import { type Earlier, listOwn, noteBattle, noteRaid } from '../../battle/records';
import { otherTeam } from '../../battle/teams';
import { feature, type Row, refuse, table } from '../../feature';
import { EMPTIED } from '../../merge';
import { PLAYERS } from '../../others';
import { personBy } from '../../people';
import { daily, forever, hasTurned, weekly } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace, prizes, rewardFor } from '../../prizes';
import { mailUnclaimed } from '../../unclaimed';
import { combatNow } from '../app/account';
import { byVip } from '../economy/pay';

/*
 * Qualifying: three groups with a ladder each. Whoever wins takes the loser's place, if it is the better one.
 */

declare module '../../player' {
  interface UserData {
    pvpQualifyingData: QualifyingRecord;
  }
}

const SCENE = 4;
const NOT_NOW = 4_401;
const NOT_REACHED = 4_402;
const FREE = 5;
const TICKET = { id: DIAMOND, num: 50 };
/** How many can be bought in a day, by VIP level. */
const TICKETS = byVip((level) => level + 2);
const NEXT = { level: [30, 55], day: [3, 7], rank: [10, 5] };
const BATTLES = [1, 3, 5, 10, 20, 30];
const WIN = [{ id: GOLD, num: 20_000 }];
const LOSS = [{ id: GOLD, num: 5_000 }];
const OPPONENTS = 3;
/** How many battles of earlier days are listed. */
const EARLIER = 5;

const recordOf = (player: Player): QualifyingRecord => player.data.userData.pvpQualifyingData;

const goals: readonly { count: number; reward: { id: number; num: number }[] }[] = BATTLES.map((battles) => ({
  count: battles,
  reward: [
    { id: GOLD, num: 8_000 * battles },
    { id: DIAMOND, num: 10 * battles },
  ],
}));

/** How many are on the ladder of each group; the third has the strongest. */
const SEATS = 16;
const seated = (group: number) => PLAYERS.slice(5 * (3 - group)).slice(0, SEATS);
const LAST = SEATS + 1;

/** The places that players keep in groups while they are in another. */
const kept = new WeakMap<Player, Record<number, number>>();

function enterGroup(player: Player, group: number): void {
  const { groupLevel, rank, historyGroupLevel } = recordOf(player);
  const places = { ...kept.get(player), [groupLevel]: rank };
  kept.set(player, places);
  matches.delete(player);
  player.changeUser({
    pvpQualifyingData: {
      groupLevel: group,
      historyGroupLevel: Math.max(historyGroupLevel, group),
      rank: places[group] ?? LAST,
    },
  });
}

/** Everybody on the ladder of a group but the player, from the first place on. */
function ladder(player: Player, group: number) {
  const { groupLevel, rank } = recordOf(player);
  const own = group === groupLevel ? rank : LAST;
  return seated(group).map(({ userId, nickname, flag, level, gameId = 1, combat = 0 }, i) => {
    const place = i + 1 < own ? i + 1 : i + 2;
    return { userId, nickname, flag: String(flag), level, gameId, rank: place, integral2: combat };
  });
}

/** Three near the player's place, more of them ahead than behind. */
const matches = new WeakMap<Player, MatchedUser[]>();
function match(player: Player): MatchedUser[] {
  const { groupLevel, rank } = recordOf(player);
  const near = ladder(player, groupLevel).filter((entry) => inRange(entry.rank - rank, -5, 3));
  const users = sampleSize(near, Math.min(OPPONENTS, near.length)).map(({ integral2, ...user }) => {
    return { ...user, combat: integral2 };
  });
  matches.set(player, users);
  return users;
}

const rankOf = (player: Player, userId: number): number =>
  ladder(player, recordOf(player).groupLevel).find((entry) => entry.userId === userId)?.rank ?? 0;

function useChallenge(player: Player): void {
  const { freeUseCount, ticketUseCount, ticketBuyCount } = recordOf(player);
  if (freeUseCount < FREE) player.changeUser({ pvpQualifyingData: { freeUseCount: freeUseCount + 1 } });
  else if (ticketUseCount < ticketBuyCount) {
    player.changeUser({ pvpQualifyingData: { ticketUseCount: ticketUseCount + 1 } });
  } else refuse(NOT_NOW);
}

function settle(player: Player, mapId: string) {
  const battle = closeBattle(player, SCENE, mapId) ?? refuse(NOT_NOW);
  const bWin = battle.winTeamId === 1;
  const { rank, battleCount } = recordOf(player);
  const enemyId = Number(mapId.split('_')[1]);
  const theirs = rankOf(player, enemyId);
  const taken = bWin && theirs > 0 && theirs < rank ? theirs : rank;
  noteBattle(player, battle, enemyId, [{ rank: taken }, { rank: taken === rank ? theirs : theirs + 1 }]);
  player.changeUser({ pvpQualifyingData: { rank: taken, battleCount: battleCount + 1 } });
  return { bWin, rewards: player.gain(bWin ? WIN : LOSS) };
}

/** The player has come up past those who stand behind him. */
function earlier(player: Player): Earlier {
  let { rank } = recordOf(player);
  const behind = ladder(player, recordOf(player).groupLevel).filter((entry) => entry.rank > rank);
  return {
    rivals: behind.slice(0, EARLIER).map(({ userId }) => userId),
    scoresAfter(userId, isWon, isAttack) {
      const theirs = rankOf(player, userId);
      const scores: [{ rank: number }, { rank: number }] = [{ rank }, { rank: theirs }];
      if (isWon && isAttack) rank = theirs;
      return scores;
    },
  };
}

/** Whoever stands right behind the player wants his place. */
const raids = raidsBy((player, dares, at) => {
  const { groupLevel, rank } = recordOf(player);
  const behind = ladder(player, groupLevel).find((entry) => entry.rank === rank + 1);
  if (!behind || !dares(behind.userId)) return undefined;
  const battle = raid(player, `${SCENE}_${behind.userId}`, behind.userId, at);
  const [won, lost] = [{ rank }, { rank: rank + 1 }];
  const isLost = battle.winTeamId === 1;
  noteRaid(player, battle, behind.userId, isLost ? [lost, won] : [won, lost]);
  if (isLost) player.changeUser({ pvpQualifyingData: lost });
  return battle;
});

const places = (items: string, share: number): Row[] =>
  [1, 2, 3].flatMap((type) =>
    byPlace([1, 2, 3, 4, 11, 51], 0, (i) => ({
      type,
      [items]: [
        { id: DIAMOND, num: (60 - 9 * i) * type * share },
        { id: GOLD, num: 9_000 * (6 - i) * type * share },
      ],
    })),
  );

const BANDS = {
  pvp_qualifying_rank: places('local_items', 3),
  pvp_qualifying_crank: places('cluster_items', 5),
  pvp_qualifying_darank: places('daily_items', 1),
};
const NAME = '5_pvpQualifying1';
battlesCountFor(weekly, SCENE, 'game.pvpQualifyingHandler.challengeSettlement');
mailUnclaimed(
  weekly,
  'game.pvpQualifyingHandler.receive',
  goals.map(({ count }) => ({ count })),
);
/** Whoever has never fought stands last, for nothing. */
function placeOf(player: Player): number {
  const { rank, battleCount } = recordOf(player);
  return rank < LAST || battleCount > 0 ? rank : 0;
}
for (const group of [1, 2, 3]) {
  const ofGroup = (rows: readonly Row[]) => rows.filter(({ type }) => type === group);
  const placeIn = (player: Player): number => (recordOf(player).groupLevel === group ? placeOf(player) : 0);
  prizes(placeIn, NAME, daily, ofGroup(BANDS.pvp_qualifying_darank), 'daily_items', forever);
  prizes(placeIn, NAME, weekly, ofGroup(BANDS.pvp_qualifying_rank), 'local_items', forever);
}

/** What a week has brought, as the screen tells it once; the reward itself comes by mail. */
function settlementFor(group: number, rank: number): QualifyingRecord['settlement'] {
  const rows = BANDS.pvp_qualifying_rank.filter(({ type }) => type === group);
  return { group, rank, historyRankRewardArr: rewardFor(rank, rows, 'local_items') };
}

export default feature({
  begin: () => ({
    userData: { pvpQualifyingData: { groupLevel: 1, historyGroupLevel: 1, rank: LAST, settlement: null } },
  }),
  sample: () => ({
    userData: {
      pvpQualifyingData: {
        groupLevel: 1,
        historyGroupLevel: 2,
        rank: 12,
        combat: 0,
        freeUseCount: 1,
        ticketBuyCount: 0,
        ticketUseCount: 0,
        battleCount: 4,
        battleCountRewardMap: { 1: { bReward: true } },
        settlement: settlementFor(1, LAST),
      },
    },
  }),

  /** Tickets that weren't used are still there, beside those that can be bought today: less than none were used. */
  newDay(player) {
    const { ticketBuyCount, ticketUseCount } = recordOf(player);
    const today = { freeUseCount: 0, ticketBuyCount: 0, ticketUseCount: ticketUseCount - ticketBuyCount };
    player.changeUser({ pvpQualifyingData: today });
    if (hasTurned(player, weekly)) {
      const place = placeOf(player);
      const settlement = place > 0 ? settlementFor(recordOf(player).groupLevel, place) : null;
      const anew = { battleCount: 0, battleCountRewardMap: EMPTIED, settlement };
      player.changeUser({ pvpQualifyingData: anew });
    }
    raids.catchUp(player);
  },
  entered: raids.nowAndThen,

  routes: {
    'game.pvpQualifyingHandler.getMyData': (player) => {
      player.changeUser({ pvpQualifyingData: { combat: combatNow(player) } });
      const users = matches.get(player) ?? match(player);
      // Places may have changed since.
      const matchUsers = users.map((user) => ({ ...user, rank: rankOf(player, user.userId) }));
      return { crossStatus: false, matchUsers };
    },
    'game.pvpQualifyingHandler.matching': (player) => ({ matchUsers: match(player) }),
    'game.pvpQualifyingHandler.getRankList': takes({ group: oneOf(1, 2, 3) }, (player, { group }) => ({
      list: ladder(player, group),
    })),
    'game.pvpQualifyingHandler.getBattleList': listOwn(SCENE, earlier),
    'game.pvpQualifyingHandler.checkUserRank': takes({ enemyUserId: int }, (player, { enemyUserId }) => ({
      rank: rankOf(player, enemyUserId),
    })),

    'game.pvpQualifyingHandler.challenge': takes({ enemyUserId: int }, (player, { enemyUserId }) => {
      const enemy = matches.get(player)?.some(({ userId }) => userId === enemyUserId) && personBy(player, enemyUserId);
      if (!enemy) return refuse(NOT_NOW);
      useChallenge(player);
      fightBattle(player, `${SCENE}_${enemyUserId}`, otherTeam(enemy));
    }),
    'game.pvpQualifyingHandler.challengeSettlement': takes({ mapId: text }, (player, { mapId }) => {
      const settlement = settle(player, mapId);
      match(player);
      return settlement;
    }),

    'game.pvpQualifyingHandler.selectGroup': takes({ group: oneOf(1, 2, 3) }, (player, { group }) => {
      const { groupLevel, historyGroupLevel } = recordOf(player);
      if (group > historyGroupLevel) refuse(NOT_REACHED);
      if (group !== groupLevel) enterGroup(player, group);
    }),
    'game.pvpQualifyingHandler.upgrade': (player) => {
      const { groupLevel, rank } = recordOf(player);
      const at = groupLevel - 1;
      const isReady = player.data.userData.level >= NEXT.level[at] && rank > 0 && rank <= NEXT.rank[at];
      if (groupLevel === 3 || !isReady) refuse(NOT_REACHED);
      enterGroup(player, groupLevel + 1);
    },

    'game.pvpQualifyingHandler.buyTicket': takes({ count }, (player, { count: tickets }) => {
      const { ticketBuyCount } = recordOf(player);
      if (ticketBuyCount + tickets > TICKETS[player.data.userData.vip]) refuse(NOT_REACHED);
      player.spend([{ id: TICKET.id, num: TICKET.num * tickets }]);
      player.changeUser({ pvpQualifyingData: { ticketBuyCount: ticketBuyCount + tickets } });
    }),
    'game.pvpQualifyingHandler.receive': takes({ count }, (player, { count: battles }) => {
      const { battleCount, battleCountRewardMap } = recordOf(player);
      const goal = goals.find((one) => one.count === battles);
      if (!goal || battleCount < battles || battleCountRewardMap[battles]?.bReward) return refuse(NOT_REACHED);
      player.changeUser({ pvpQualifyingData: { battleCountRewardMap: { [battles]: { bReward: true } } } });
      return { rewardArr: player.gain(goal.reward) };
    }),
    'game.pvpQualifyingHandler.settlementSeen': (player) => {
      player.changeUser({ pvpQualifyingData: { settlement: null } });
    },
  },

  tables: {
    pvp_qualifying_config: table(
      ['name', 'value'],
      [
        ['free_count', [FREE]],
        ['buy_num_cost', [TICKET]],
        ['next_lev_need', NEXT.level],
        ['next_lev_openday', NEXT.day],
        ['next_rank_need', NEXT.rank],
        // Always, so that it can be looked at.
        ['open_weekdays', [1, 2, 3, 4, 5, 6, 7]],
        ['last_hour', [24]],
      ],
    ),
    pvp_qualifying_vipbuy: TICKETS.map((num, vip) => ({ vip, num })),
    pvp_qualifying_challenge: goals,
    ...BANDS,
  },

  codes: {
    [NOT_NOW]: ['现在无法挑战', 'Not possible now'],
    [NOT_REACHED]: ['条件未达成', 'You have not got that far yet'],
  },

  texts: {
    '5_pvpQualifying2': ['新锐组', 'Rookies'],
    '5_pvpQualifying3': ['精英组', 'Elite'],
    '5_pvpQualifying4': ['王牌组', 'Aces'],
    '5_pvpQualifying5': ['今日可购买次数 {0}/{1}', 'For sale today {0}/{1}'],
    '5_pvpQualifying6': ['剩余挑战次数 {0}/{1}', 'Challenges left {0}/{1}'],
    '5_pvpQualifying8': ['战力 {0}', 'Power {0}'],
    '5_pvpQualifying9': ['我', 'You'],
    '5_pvpQualifying10': ['我的排名', 'Your rank'],
    '5_pvpQualifying11': ['新锐组第{0}名', 'Rookies, place {0}'],
    '5_pvpQualifying12': ['精英组第{0}名', 'Elite, place {0}'],
    '5_pvpQualifying17': ['防守阵容', 'Defence'],
    '5_pvpQualifying19': ['排位奖励', 'Rewards'],
    '5_pvpQualifying20': ['竞技商店', 'Shop'],
    '5_pvpQualifying21': ['战斗记录', 'Battles'],
    '5_pvpQualifying22': ['晋级', 'Rise'],
    '5_pvpQualifying23': ['达到{0}级后可晋级', 'Reach level {0} to rise'],
    '5_pvpQualifying24': ['进入前{0}名后可晋级', 'Get among the first {0} to rise'],
    '5_pvpQualifying25': ['已满足晋级条件', 'You may rise into the next group'],
    '5_pvpQualifying27': ['购买{0}次挑战', 'Challenges to buy: {0}'],
    '5_pvpQualifying28': ['VIP{0} 今日还可购买{1}/{2}次', 'VIP {0}: {1}/{2} for sale today'],
    '5_pvpQualifying30': ['购买成功', 'Bought'],
    '5_pvpQualifying31': ['开服天数 {0}', 'Day of the server: {0}'],
    '5_pvpQualifying35': ['挑战{0}次', 'Battles: {0}'],
    '5_pvpQualifying36': ['{0}结算', 'Settlement: {0}'],
    '5_pvpQualifying44': ['挑战时间为周五5:00至周日23:00', 'Open from Friday, 5:00, to Sunday, 23:00'],
    '3_pvpPointsRace9': ['挑战', 'Fight'],
    '3_pvpPointsRace12': ['换一批', 'Other opponents'],
  },
});
