import { sumBy } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import type {
  AbyssBattleData,
  AbyssCandidate,
  AbyssFlipCard,
  AbyssTeam,
  AbyssTeamLogEntry,
  AbyssTeamMember,
} from '@/modes/pve/abyss/pveAbyssHelper';
import { ChatMessageType } from '@/social/chat/chatData';
import { ChatShareType } from '@/social/chat/chatHelper';
import type { FriendRecord } from '@/social/friends/friendData';
import { RACE_NAMES } from '@/units/data/raceNames';
import { count, either, flag, int, oneOf, takes, text } from '../../args';
import { closeBattle, foughtBattle, runBattle } from '../../battle/battles';
import { added, type Effect } from '../../battle/effects';
import type { Team } from '../../battle/fight';
import { climb, groupCombat, membersOf, npcGroup } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { teamPower } from '../../battle/power';
import { weakTo, withEffects } from '../../battle/rules';
import { npcTeam, otherTeam, playerTeams } from '../../battle/teams';
import { keepVideo } from '../../battle/videos';
import { weighted } from '../../chance';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { later } from '../../later';
import { DELETED, EMPTIED, merge } from '../../merge';
import { OTHERS } from '../../others';
import { personBy } from '../../people';
import { daily, forever, keptFor } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { refreshDay } from '../../refreshDay';
import { guildOf } from '../guild/guild';
import { shared, sharedBefore } from '../social/chat';
import { mentionedIn } from '../social/mentions';
import { UNITS } from '../units/units';

/*
 * The abyss: teams of three, each of whom fights one of a floor's three groups. Others found teams, apply and get ready
 * by themselves; the rewards of a battle lie on cards, for those who spend one of the day's three on it.
 */

declare module '../../player' {
  interface PlayerData {
    abyssBattleData: AbyssBattleData;
  }
}

const NO_TEAM = 27_011;
const HAS_TEAM = 27_012;
const FULL = 27_013;
const CLOSED = 27_014;
const NOT_READY = 27_015;
const STARTING = 27_016;
const NO_REWARDS = 27_017;

const SCENE = 33;
const SEATS = 3;
const REWARDS = 3;
/** From the leader's word to the battle. */
const LEAD = 10_000;
const ROUNDS = [15, 12, 8, 5, 3];

/** The columns of units. */
const [RACE, JOB] = [1, 2] as const;

/** Who waits at the end, by the floor’s text: a place in one of the line-ups, which comes last then. */
const BOSSES = [
  { lineUp: 0, place: 0 },
  { lineUp: 0, place: 1 },
  { lineUp: 2, place: 0 },
] as const;

const FLOORS = [1, 2, 3, 4, 5].map((difficulty) => {
  const kind = difficulty % BOSSES.length;
  const { lineUp, place } = BOSSES[kind];
  const level = climb(difficulty, 5, [40, 200]);
  const groups = [1, 2, 3].map((nth) => npcGroup(level, (lineUp + nth) % 3));
  const bosses = groups.map((group, i) => membersOf(group).at(i === 2 ? place : -1)!);
  const { race } = bosses.at(-1)!;
  const weakness = 1 + (race % 4);
  return {
    difficulty,
    name: '7_abyss1',
    mon_group: groups,
    boss_icon: bosses.map(({ bid }) => bid),
    fighting: Math.max(...groups.map(groupCombat)) * SEATS,
    teamNum: SEATS,
    recom_hero: UNITS.flatMap((unit) => (unit[RACE] === weakness ? [unit[0]] : [])).slice(0, 4),
    recom_formation: [1, 2, 3],
    des: `abyss_floor${1 + kind}`,
    skill: [],
    camp_icon: race,
    weakness_icon: weakness,
    challenge_reward: [1, 2, 3, 4, 5].map((grade) => [grade, 10 * difficulty + grade] as const),
  };
});

/** What a grade offers, with the chances in hundredths of a percent. */
const offers = (difficulty: number, grade: number) =>
  [
    [{ id: GOLD, num: 4_000 * difficulty * grade }, 5_000],
    [{ id: 1102, num: difficulty + grade }, 3_500],
    [{ id: DIAMOND, num: 10 * difficulty * grade }, 1_500],
  ] as const;

const THEME_EFFECT = { what: 'atk', by: 5 } as const;
const THEMES = [1, 2, 3].map((id) => ({
  id,
  condition1: 2,
  reward1: [{ id: GOLD, num: 2_000 }],
  condition2: [1 + id, 4],
  reward2: [added([THEME_EFFECT])],
  condition3: [id, 4],
  reward3: [{ id: 1102, num: 2 }],
}));

// ---- Who fights

const queueOf = ({ heroes }: Team, combat: number) => [
  { combat, heroDataArr: heroes.map(({ data: { heroId } }) => ({ heroId })) },
];

const memberOf = (user: FriendRecord, bRobot = false): AbyssTeamMember => ({
  userId: user.userId,
  nickname: user.nickname,
  flag: user.flag,
  gender: user.gender,
  level: user.level,
  bRobot,
  bReady: 1,
  bUseRewardCount: false,
  battleDataArr: queueOf(otherTeam(user), user.combat),
});

function selfIn(player: Player): AbyssTeamMember {
  const { userId, nickname, level, flag: head, gender } = player.data.userData as unknown as FriendRecord;
  const team = playerTeams(player, SCENE)[0];
  return {
    userId,
    nickname,
    level,
    flag: head,
    gender,
    bReady: 0,
    bUseRewardCount: rewardsLeft(player) > 0,
    battleDataArr: queueOf(team, teamPower(player, team)),
  };
}

const candidate = ({ userId, nickname, flag: head, level, combat, gameId }: FriendRecord, bRobot = false) =>
  ({ userId, nickname, flag: head, level, combat, gameId, bRobot }) as AbyssCandidate;

/** Two who only wait to be taken along. */
const ROBOTS = OTHERS.slice(14, 16);
const isRobot = (userId: number): boolean => ROBOTS.some((robot) => robot.userId === userId);

// ---- What the server keeps

interface Own {
  difficulty: number;
  nextDifficulty: number;
  cardNum: number;
}

const ownOf = (player: Player) => player.data.userData.abyssBattleData as Own;
const seasonOf = (player: Player) => player.data.abyssBattleData as Required<AbyssBattleData>;
battlesCountFor(daily, SCENE, 'game.abyssHandler.battleEnd');
const cards = new WeakMap<Player, Record<string, AbyssFlipCard>>();
/** By team. */
const logs = keptFor(forever, (): Record<number, AbyssTeamLogEntry[]> => ({}));

function change(player: Player, delta: object): void {
  player.push('on_abyss_battle_change', merge(player.data.abyssBattleData, delta));
}

const rewardsLeft = (player: Player): number => REWARDS - (seasonOf(player).userRewardCountMap[player.userId] ?? 0);

const teamOf = (player: Player): AbyssTeam | undefined =>
  Object.values(seasonOf(player).teamMap).find(({ userMap }) => player.userId in userMap);

const ownTeam = (player: Player): AbyssTeam => teamOf(player) ?? refuse(NO_TEAM);

function ledTeam(player: Player): AbyssTeam {
  const team = ownTeam(player);
  return team.leaderUserId === player.userId ? team : refuse(NO_TEAM);
}

const changeTeam = (player: Player, { teamIncId }: AbyssTeam, delta: object): void =>
  change(player, { teamMap: { [teamIncId]: delta } });

mentionedIn(({ data }) => data.abyssBattleData, change);

function note(player: Player, { teamIncId }: AbyssTeam, entry: Omit<AbyssTeamLogEntry, 'timeStamp'>): void {
  const kept = logs(player);
  kept[teamIncId] = [...(kept[teamIncId] ?? []), { ...entry, timeStamp: Date.now() }];
}

function enterTeam(player: Player, team: AbyssTeam, member: AbyssTeamMember): void {
  if (team.battleUserIdArr.length >= SEATS) refuse(FULL);
  if (team.autoBattleTime) refuse(STARTING);
  changeTeam(player, team, {
    battleUserIdArr: [...team.battleUserIdArr, member.userId],
    userMap: { [member.userId]: member },
  });
  note(player, team, { type: 1, nickname: member.nickname });
}

/** Nobody can be let in twice. */
const answerApplicant = (player: Player, userId: number): void =>
  change(player, { applyUserMap: { [player.userId]: { [userId]: DELETED } } });

function newTeam(id: number, difficulty: number, members: AbyssTeamMember[], joinType = 0, remark = ''): AbyssTeam {
  const battleUserIdArr = members.map(({ userId }) => userId);
  return {
    teamIncId: id,
    difficulty,
    leaderUserId: battleUserIdArr[0],
    battleUserIdArr,
    remark,
    joinType,
    userMap: Object.fromEntries(members.map((member) => [member.userId, member])),
    autoBattleTime: 0,
  };
}

let lastTeam = 100;

/** In seconds, until the next one comes. */
const JOINS_AFTER = 6;
/** A team that is open to all fills by itself, with those who are in none. */
function waitForOthers(player: Player, teamIncId: number): void {
  later(JOINS_AFTER, () => {
    const { teamMap } = seasonOf(player);
    const taken = Object.values(teamMap).flatMap(({ userMap }) => Object.keys(userMap));
    const free = OTHERS.find(({ userId }) => !isRobot(userId) && !taken.includes(`${userId}`));
    enterTeam(player, teamMap[teamIncId] ?? refuse(NO_TEAM), memberOf(free ?? refuse(NO_TEAM)));
    waitForOthers(player, teamIncId);
  });
}

// ---- The battle

/** How many units of the whole team are of a kind. */
function countUnits(team: AbyssTeam, column: 1 | 2, kind: number): number {
  const units = Object.values(team.userMap).flatMap(({ battleDataArr }) =>
    battleDataArr.flatMap(({ heroDataArr }) => heroDataArr.map((unit) => unit?.heroId)),
  );
  return units.filter((heroId) => UNITS.find(([id]) => id === heroId)?.[column] === kind).length;
}

/** The day's theme gives items for guild members and for a race, and attributes for a class. */
const themeOf = (player: Player) => THEMES.find(({ id }) => id === seasonOf(player).themeId)!;
const themeEffects = (player: Player, team: AbyssTeam): Effect[] => {
  const [job, needed] = themeOf(player).condition2;
  return countUnits(team, JOB, job) >= needed ? [THEME_EFFECT] : [];
};
function themeRewards(player: Player, team: AbyssTeam): ItemAmount[] {
  const { condition1, reward1, condition3, reward3 } = themeOf(player);
  const { userMap: guild } = guildOf(player);
  const members = Object.keys(team.userMap).filter((userId) => userId in guild);
  return [
    ...(members.length >= condition1 ? reward1 : []),
    ...(countUnits(team, RACE, condition3[0]) >= condition3[1] ? reward3 : []),
  ];
}

/** The team's fights, one after the other: each member against one of the groups. */
export function startBattle(player: Player): void {
  const team = ownTeam(player);
  const { mon_group, boss_icon, weakness_icon } = FLOORS[team.difficulty - 1];
  const pairs = team.battleUserIdArr.map((userId, i) => {
    const fighters = userId === player.userId ? playerTeams(player, SCENE)[0] : otherTeam(personBy(player, userId)!);
    const enemies = withEffects(npcTeam(mon_group[i]), [weakTo({ race: weakness_icon })]);
    return [
      withEffects(fighters, themeEffects(player, team)),
      { ...enemies, user: { ...enemies.user, npcId: boss_icon[i] } },
    ] as const;
  });
  const seed = `${player.userId}/${team.teamIncId}/${Date.now()}`;
  runBattle(player, foughtBattle(`${SCENE}_1_${team.difficulty}`, pairs, seed));
}

function settle(player: Player, report: BattleInfo): object {
  tell(player, Deed.bossFight);
  const team = ownTeam(player);
  const { difficulty } = team;
  const bWin = report.winTeamId === 1;
  const { round } = report.result.at(-1)!;
  const grade = ROUNDS.findLastIndex((most) => most >= round) + 1 || 1;
  const battleUuid = keepVideo(report);
  note(player, team, { type: 4, difficulty, bWin, battleUuid });
  const others = Object.keys(team.userMap).filter((userId) => Number(userId) !== player.userId);
  const paid = team.userMap[player.userId]?.bUseRewardCount;
  if (bWin && paid) {
    leaveCard(player, difficulty, grade, battleUuid);
    change(player, { userRewardCountMap: { [player.userId]: REWARDS - rewardsLeft(player) + 1 } });
  }
  const userMap = {
    ...Object.fromEntries(others.map((userId) => [userId, { bReady: 1 }])),
    // Who has kept his rewards goes on keeping them.
    [player.userId]: { bReady: 0, bUseRewardCount: Boolean(paid) && rewardsLeft(player) > 0 },
  };
  changeTeam(player, team, { autoBattleTime: 0, userMap });
  const own = ownOf(player);
  if (bWin && grade === ROUNDS.length && difficulty === own.difficulty && difficulty < FLOORS.length) {
    player.changeUser({ abyssBattleData: { nextDifficulty: difficulty + 1 } });
  }
  return { bWin, round, rewards: bWin && paid ? player.gain(themeRewards(player, team)) : [] };
}

const prizeOf = (difficulty: number, grade: number): ItemAmount =>
  weighted(offers(difficulty, grade), ([, weight]) => weight)[0];

function leaveCard(player: Player, difficulty: number, scoreLevel: number, battleIncId: string): void {
  const reward = prizeOf(difficulty, scoreLevel);
  cards.set(player, {
    ...cards.get(player),
    [battleIncId]: { battleIncId, scoreLevel, userReardArr: [reward], bReceive: false },
  });
  player.changeUser({ abyssBattleData: { cardNum: ownOf(player).cardNum + 1 } });
}

function beginAt(player: Player, team: AbyssTeam): void {
  const autoBattleTime = Date.now() + LEAD;
  changeTeam(player, team, { autoBattleTime });
  const timer = setTimeout(() => {
    if (teamOf(player)?.autoBattleTime === autoBattleTime) startBattle(player);
  }, LEAD);
  timer.unref?.();
}

/** A harder floor opens with the next day, and the rewards begin anew. */
function newDay(player: Player): void {
  const { difficulty, nextDifficulty } = ownOf(player);
  player.changeUser({ abyssBattleData: { difficulty: Math.max(difficulty, nextDifficulty) } });
  change(player, { userRewardCountMap: EMPTIED, themeId: 1 + (refreshDay() % THEMES.length) });
  const team = teamOf(player);
  if (team) changeTeam(player, team, { userMap: { [player.userId]: { bUseRewardCount: true } } });
}

function sampleTeams(): Record<number, AbyssTeam> {
  const seats = (...places: number[]) => places.map((place) => memberOf(OTHERS[place]));
  const teams = [
    newTeam(1, 1, seats(0, 1), 0, '来两位输出'),
    newTeam(2, 1, seats(2, 3), 1),
    newTeam(3, 1, seats(4, 5, 6)),
    newTeam(4, 2, seats(7, 8), 0, 'Fast runs only'),
    newTeam(5, 2, seats(9), 1, '冲 SSS！'),
  ];
  return Object.fromEntries(teams.map((team) => [team.teamIncId, team]));
}

const season = ({ userId }: Player): AbyssBattleData => ({
  teamMap: sampleTeams(),
  applyUserMap: {},
  beInvitedMap: { [userId]: { 1: 2, 2: 1 } },
  userRewardCountMap: {},
  themeId: 1 + (refreshDay() % THEMES.length),
});

/** In the words of the client, who says the same of the player's own team. */
sharedBefore((player) => {
  const team = seasonOf(player).teamMap[1];
  const leader = team?.userMap[team.leaderUserId];
  if (!team || !leader || player.userId in team.userMap) return [];
  const { condition2, condition3 } = themeOf(player);
  const part = (column: 1 | 2, [kind, needed]: readonly number[]) => `${countUnits(team, column, kind)}/${needed}`;
  const members = Object.values(team.userMap);
  const invitation = {
    sharerNick: leader.nickname,
    difficulty: team.difficulty,
    power: sumBy(members, ({ battleDataArr }) => sumBy(battleDataArr, ({ combat }) => combat)),
    people: members.length,
    teamIncId: team.teamIncId,
    joinType: team.joinType,
    title1: `3_syncTargetSelect${condition2[0]}`,
    title2: part(JOB, condition2),
    title3: RACE_NAMES[condition3[0]],
    title4: part(RACE, condition3),
  };
  return [[ChatMessageType.guild, personBy(player, leader.userId), shared(leader, ChatShareType.ABYSS, invitation)]];
});

export default feature({
  begin: (player) => ({
    abyssBattleData: season(player),
    userData: { abyssBattleData: { difficulty: 1, nextDifficulty: 1, cardNum: 0 } },
  }),
  sample: () => ({ userData: { abyssBattleData: { difficulty: 2, nextDifficulty: 2 } } }),

  newDay,

  routes: {
    'game.abyssHandler.enterChannel': () => {},

    /** Also after the player's line-up has changed. */
    'game.abyssHandler.enter': (player) => {
      const team = teamOf(player);
      if (!team) return;
      const { battleDataArr, level } = selfIn(player);
      changeTeam(player, team, { userMap: { [player.userId]: { battleDataArr, level } } });
    },

    'game.abyssHandler.createTeam': takes(
      { difficulty: count, joinType: oneOf(0, 1), remark: text },
      (player, { difficulty, joinType, remark }) => {
        if (teamOf(player)) refuse(HAS_TEAM);
        if (difficulty > ownOf(player).difficulty) refuse(CLOSED);
        const team = newTeam(++lastTeam, difficulty, [selfIn(player)], joinType, remark);
        const applicants = OTHERS.slice(10, 12).map((user) => [user.userId, candidate(user)]);
        change(player, {
          teamMap: { [team.teamIncId]: team },
          applyUserMap: { [player.userId]: joinType ? Object.fromEntries(applicants) : EMPTIED },
        });
        if (joinType === 0) waitForOthers(player, team.teamIncId);
      },
    ),

    /** Who has invited the player lets him in; of the others some look first, and then do so, too. */
    'game.abyssHandler.joinTeam': takes({ teamIncId: count }, (player, { teamIncId }) => {
      const { teamMap, beInvitedMap } = seasonOf(player);
      const team = teamMap[teamIncId] ?? refuse(NO_TEAM);
      if (teamOf(player)) refuse(HAS_TEAM);
      if (team.difficulty > ownOf(player).difficulty) refuse(CLOSED);
      if (team.battleUserIdArr.length >= SEATS) refuse(FULL);
      const isInvited = Object.values(beInvitedMap[player.userId] ?? {}).includes(teamIncId);
      const join = (): void => {
        if (teamOf(player)) return;
        enterTeam(player, team, selfIn(player));
        // Others follow until the team is complete.
        const free = OTHERS.filter(({ userId }) => !(userId in team.userMap)).slice(-SEATS);
        for (const user of free.slice(0, SEATS - team.battleUserIdArr.length)) enterTeam(player, team, memberOf(user));
        changeTeam(player, team, { userMap: { [team.leaderUserId]: { bUseRewardCount: true } } });
      };
      if (team.joinType === 0 || isInvited) join();
      else {
        const timer = setTimeout(() => {
          join();
          player.changeUser({ abyssBattleData: { agreeApplyTeamId: teamIncId } });
        }, 2_000);
        timer.unref?.();
      }
    }),

    /** The leader's word starts the battle; other leaders give it when everybody is ready. */
    'game.abyssHandler.changeReady': takes({ bReady: oneOf(0, 1) }, (player, { bReady }) => {
      const team = ownTeam(player);
      if (team.autoBattleTime) refuse(STARTING);
      const others = Object.values(team.userMap).filter(({ userId }) => userId !== player.userId);
      const isComplete = others.length === SEATS - 1 && others.every((member) => member.bReady);
      if (team.leaderUserId === player.userId) {
        const pays = Object.values(team.userMap).some(({ bUseRewardCount }) => bUseRewardCount);
        if (!isComplete || !pays) refuse(NOT_READY);
        beginAt(player, team);
        return;
      }
      changeTeam(player, team, { userMap: { [player.userId]: { bReady } } });
      if (bReady && isComplete) beginAt(player, team);
    }),

    'game.abyssHandler.changeUseReward': takes({ bUseRewardCount: flag }, (player, { bUseRewardCount }) => {
      const team = ownTeam(player);
      if (team.autoBattleTime) refuse(STARTING);
      if (bUseRewardCount && rewardsLeft(player) <= 0) refuse(NO_REWARDS);
      changeTeam(player, team, { userMap: { [player.userId]: { bUseRewardCount } } });
    }),

    'game.abyssHandler.cancelAutoBattle': (player) => changeTeam(player, ledTeam(player), { autoBattleTime: 0 }),

    'game.abyssHandler.exitTeam': (player) => {
      const team = ownTeam(player);
      if (team.autoBattleTime) refuse(STARTING);
      const battleUserIdArr = team.battleUserIdArr.filter((userId) => userId !== player.userId);
      const leaderUserId = battleUserIdArr[0] ?? refuse(NO_TEAM);
      changeTeam(player, team, { battleUserIdArr, leaderUserId, userMap: { [player.userId]: DELETED } });
      change(player, { applyUserMap: { [player.userId]: EMPTIED } });
      note(player, team, { type: 2, nickname: player.data.userData.nickname });
    },

    'game.abyssHandler.dissolveTeam': (player) => {
      const { teamIncId, autoBattleTime } = ledTeam(player);
      if (autoBattleTime) refuse(STARTING);
      change(player, { teamMap: { [teamIncId]: DELETED }, applyUserMap: { [player.userId]: EMPTIED } });
    },

    'game.abyssHandler.getRecruitUserList': (player) => {
      const { userMap } = ledTeam(player);
      const free = OTHERS.slice(10).filter(({ userId }) => !(userId in userMap));
      return {
        recruitUserMap: Object.fromEntries(free.map((user) => [user.userId, candidate(user, isRobot(user.userId))])),
      };
    },

    'game.abyssHandler.recruitUser': takes({ recruitUserId: int }, (player, { recruitUserId }) => {
      const team = ledTeam(player);
      const user = personBy(player, recruitUserId);
      if (!user || recruitUserId in team.userMap) refuse(NO_TEAM);
      enterTeam(player, team, memberOf(user, isRobot(recruitUserId)));
      answerApplicant(player, recruitUserId);
    }),

    'game.abyssHandler.agreeUserApply': takes(
      { applyUserId: int, bAgree: oneOf(0, 1) },
      (player, { applyUserId, bAgree }) => {
        const team = ledTeam(player);
        if (!seasonOf(player).applyUserMap[player.userId]?.[applyUserId]) refuse(NO_TEAM);
        if (bAgree) enterTeam(player, team, memberOf(personBy(player, applyUserId)!));
        answerApplicant(player, applyUserId);
      },
    ),

    'game.abyssHandler.getTeamLog': (player) => ({ logMap: { ...logs(player)[ownTeam(player).teamIncId] } }),
    'game.abyssHandler.getCardList': (player) => ({ cardDataMap: cards.get(player) ?? {} }),

    'game.abyssHandler.openCard': takes({ battleIncId: either<string | number>(text, oneOf(0)) }, (player, sent) => {
      const waiting = Object.values(cards.get(player) ?? {}).filter(
        ({ bReceive, battleIncId }) => !bReceive && (sent.battleIncId === 0 || sent.battleIncId === battleIncId),
      );
      for (const card of waiting) card.bReceive = true;
      player.changeUser({ abyssBattleData: { cardNum: ownOf(player).cardNum - waiting.length } });
      const rewardArr: ItemAmount[] = waiting.flatMap(({ userReardArr }) => [...userReardArr]);
      return { rewardArr: player.gain(rewardArr) };
    }),

    'game.abyssHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId);
      return report ? settle(player, report) : refuse(NO_TEAM);
    }),
  },

  tables: {
    system_open: [{ id: 246, condition: 'level=40', icon: '', text: 'unlock_tip_level' }],
    abyssBattleFloor: FLOORS,
    abyssBattleTheme: THEMES,
    abyssBattleConfig: [{ id: 'abyssBattle_reward_num', value: [REWARDS] }],
    abyssBattleReward: FLOORS.flatMap(({ difficulty, challenge_reward }) =>
      challenge_reward.flatMap(([grade, rewardid]) =>
        offers(difficulty, grade).map(([reward, weight]) => ({ rewardid, reward: [reward], weight })),
      ),
    ),
  },

  codes: {
    [NO_TEAM]: ['队伍已不存在', 'There is no such team any more'],
    [HAS_TEAM]: ['你已有队伍', 'You have a team already'],
    [FULL]: ['队伍已满', 'The team is full'],
    [CLOSED]: ['条件未达成', 'Not open to you yet'],
    [NOT_READY]: ['队员尚未准备', 'The team isn’t ready'],
    [STARTING]: ['战斗即将开始', 'The battle is about to begin'],
    [NO_REWARDS]: ['今日奖励次数已用完', 'You have no rewards left today'],
  },

  texts: {
    '7_abyss2': ['弱点阵营', 'Weak against'],
    '7_abyss3': ['首领技能', 'Skills of the boss'],
    '7_abyss4': ['推荐机体', 'Recommended units'],
    '7_abyss5': ['推荐阵型', 'Formations'],
    '7_abyss6': ['奖励预览', 'Rewards'],
    '7_abyss7': ['组队挑战', 'Find a team'],
    '7_abyss8': ['翻牌', 'Cards'],
    '7_abyss13': ['今日主题', 'Today’s theme'],
    '7_abyss14': ['加入', 'Join'],
    '7_abyss19': ['难度{0}', 'Depth {0}'],
    '7_abyss23': ['准备', 'Ready'],
    '7_abyss24': ['剩余奖励次数 {0}', 'Rewards left today {0}'],
    '7_abyss28': ['入队申请', 'Applications'],
    '7_abyss30': ['战力 {0}', 'Power {0}'],
    '7_abyss31': ['人数 {0}', 'Members {0}'],
    '7_abyss41': ['深渊难度{0}', 'Abyss, depth {0}'],
    '7_abyss42': ['已满员', 'Full'],
    '7_abyss43': ['推荐战力 {0}', 'Recommended power {0}'],
    '7_abyss44': ['剩余奖励次数 {0}', 'Rewards left {0}'],
    '7_abyss46': ['{0}的队伍', '{0}’s team'],
    '7_abyss47': ['{0} {1}', '{0} {1}'],
    '7_abyss48': ['一起来挑战深渊吧', 'Come with us into the abyss'],
    '7_abyss49': ['已加入队伍', 'You have joined the team'],
    '7_abyss50': ['你已在队伍中', 'You are in a team already'],
    '7_abyss52': ['公会成员 {0}', 'Guild members {0}'],
    '7_abyss53': ['属性加成', 'Attributes'],
    '7_abyss54': ['额外奖励', 'Extra reward'],
    '7_abyss55': ['取消准备', 'Not ready'],
    '7_abyss56': ['已离开队伍', 'You have left the team'],
    '7_abyss66': ['邀请已发送', 'Invitation sent'],
    '7_abyss71': ['申请已发送，请等待队长同意', 'The leader has your application'],
    '7_abyss72': ['已同意申请', 'Application accepted'],
    '7_abyss73': ['开始战斗', 'Start'],
    '7_abyss81': ['没有可翻的牌', 'All cards are turned'],
    '7_abyss90': ['{0}秒后开始战斗', 'The battle begins in {0}s'],
    '7_abyss91': ['取消开始', 'Wait'],
    '7_abyss92': ['战斗中', 'In battle'],
    '3_syncTargetSelect1': ['守护', 'Guardian'],
    '3_syncTargetSelect2': ['突击', 'Striker'],
    '3_syncTargetSelect3': ['支援', 'Support'],
    '3_syncTargetSelect4': ['炮击', 'Artillery'],
    '3_syncTargetSelect5': ['工程', 'Engineer'],
    abyssBattle_tips1: ['以SSS评分通关上一难度后开启', 'Opens once the depth before is graded SSS'],
    abyssBattle_tips2: ['次日开启', 'Opens tomorrow'],
    abyssBattle_tips11: ['需要三名队员，且全部准备', 'It takes three members, all of them ready'],
    abyssBattle_tips12: ['至少一名队员需使用奖励次数', 'Somebody has to spend a reward on it'],
    abyssBattle_tips13: ['这是电脑队员', 'This member is an AI'],
    abyssBattle_log1: ['{0} 加入了队伍', '{0} has joined'],
    abyssBattle_log2: ['{0} 离开了队伍', '{0} has left'],
    abyssBattle_log3: ['{0} 被移出队伍', '{0} was removed'],
    abyssBattle_log4: ['难度{0}挑战失败', 'Depth {0}: defeated'],
    abyssBattle_log5: ['难度{0}挑战成功', 'Depth {0}: victorious'],
    abyss_floor1: ['重甲守军轮番上阵，需要持续输出。', 'Armoured guards take turns. Keep the damage coming.'],
    abyss_floor2: ['裂刃猎手速度极快，注意保护后排。', 'Rift hunters are fast. Guard your back row.'],
    abyss_floor3: ['黑曜巨像坐镇深处，护甲厚重。', 'The Obsidian Colossus waits below, thickly armoured.'],
  },
});
