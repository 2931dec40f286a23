/*
 * Keeps a fantasy boss for the player and up to three for guild members, and settles the battles
 * against them. Entering, joining a guild, starting a challenge and sharing in chat all run goOn,
 * which renews entries whose time is over. A battle takes two requests: challenge stores whose
 * boss it is in fightUserId, and endChallenge reads that back to take off hit points and pay. Help
 * from the guild comes on a timer and ends in the same win as the player's own victory. Bosses
 * live in bossMap; stars, claimed rewards and the day's helps lie in userData.
 */
import { sample } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import type { FantasyHelpEntry, FantasyPublicData } from '@/modes/pve/fantasy/pveFantasyHelper';
import { ChatMessageType } from '@/social/chat/chatData';
import { int, takes, text } from '../../args';
import { closeBattle, foughtBattle, runBattle, runningBattles } from '../../battle/battles';
import { filled } from '../../battle/effects';
import {
  ABILITIES,
  BOSSES,
  bossId,
  groups,
  hpAfter,
  LEVELS,
  leaders,
  levelOf,
  STAY,
  TOP,
  teamOf,
} from '../../battle/fantasyBosses';
import { otherTeam, playerTeams } from '../../battle/teams';
import { Deed, tell } from '../../deeds';
import { HOUR } from '../../durations';
import { feature, refuse } from '../../feature';
import { DELETED, merge } from '../../merge';
import { personBy } from '../../people';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { refreshDay } from '../../refreshDay';
import { tasks } from '../economy/tasks';
import { guildOf, onJoin, othersIn } from '../guild/guild';
import { shared, sharedBefore } from '../social/chat';
import { mentionedIn } from '../social/mentions';

/*
 * The fantasy bosses: one comes to each player, stays for some hours and keeps its wounds. Guild members help against
 * those that are weak enough. Whoever beats a boss meets it again with a star more.
 */

declare module '../../player' {
  interface PlayerData {
    fantasyBattleData: FantasyPublicData;
  }
}

const GONE = 27_201;
const NO_HELPS = 27_202;
const TOO_STRONG = 27_203;
const NO_GUILD = 27_204;
const NOT_REACHED = 27_205;

const SCENE = 35;
const HELPS = 3;
/** The guild helps once a boss has no more hit points than this, in percent. */
const SHARE = 50;
/** From the call for help until somebody comes. */
const LEAD = 15_000;

// ---- What the server keeps

interface Own {
  dayHelpNum: number;
  /**
   * Keyed by the star_num of a claimed step; the reward route refuses a step that has an entry.
   */
  starRewardMap: Record<string, 1>;
  /**
   * The highest star beaten, by boss id. nextBoss builds on it and starsOf adds it up, so an entry
   * must not fall.
   */
  killBossStarMap: Record<string, number>;
  /**
   * Whose boss the current or last battle is against; it starts as the player's own id.
   */
  fightUserId: number;
}

/**
 * Two records share a name: this one under userData is written with changeOwn, while the bosses in
 * player.data.fantasyBattleData are written with change.
 */
const ownOf = (player: Player) => player.data.userData.fantasyBattleData as Own;
const changeOwn = (player: Player, fantasyBattleData: Partial<Own>) => player.changeUser({ fantasyBattleData });

const bossesOf = (player: Player) => player.data.fantasyBattleData.bossMap!;

/**
 * Takes only what differs: a single field such as { hpPercent } for a known boss, a whole entry
 * for a new one, or DELETED for one that goes.
 */
function change(player: Player, bossMap: object): void {
  player.push('on_fantasy_battle_change', merge(player.data.fantasyBattleData, { bossMap }));
}
mentionedIn(({ data }) => data.fantasyBattleData.bossMap, change);

/**
 * Looks at the time alone. A beaten boss therefore stays in the map with no hit points until its
 * hours are over, and until then no new one takes its place.
 */
const isThere = ({ bossFlushTime }: FantasyHelpEntry): boolean => bossFlushTime + STAY * HOUR > Date.now();

type Owner = Pick<FantasyHelpEntry, 'userId' | 'nickname'>;

/**
 * Builds a whole entry, so that hpPercent and bHelp of a replaced boss are overwritten too. LEVELS
 * must have a row for this place and star. The ability follows from owner and star: for user 1001
 * at star 4, a row of 3 abilities gives 1005 % 3 = 0, the first. A positive since sets the arrival
 * back and shortens the stay by as much.
 */
function comeTo({ userId, nickname }: Owner, place: number, bossStar: number, since = 0): FantasyHelpEntry {
  const row = LEVELS.find(({ bossid, star }) => bossid === bossId(place) && star === bossStar)!;
  const randomAbility = [row.random_ability[(userId + bossStar) % row.random_ability.length]];
  const boss = { bossId: row.bossid, bossStar, bossFlushTime: Date.now() - since, randomAbility };
  return { userId, nickname, ...boss, hpPercent: 100, bHelp: false };
}

const selfOf = ({ userId, data }: Player): Owner => ({ userId, nickname: data.userData.nickname });

/** Another one than the last, with a star more than the player has won of it. */
function nextBoss(player: Player): FantasyHelpEntry {
  // Undefined before the first boss, and then the filter below leaves all places in.
  const last = bossesOf(player)[player.userId]?.bossId;
  const others = BOSSES.map((_, place) => place).filter((place) => bossId(place) !== last);
  const place = sample(others);
  const won = ownOf(player).killBossStarMap[bossId(place)] ?? 0;
  return comeTo(selfOf(player), place, Math.min(TOP, won + 1));
}

/** What has changed among the three of the guild who need help; whoever was helped has peace for some hours. */
function callsIn(player: Player): Record<string, FantasyHelpEntry | typeof DELETED> {
  const { userMap } = guildOf(player);
  // Without a guild this is empty, so the calls still known all count as gone and are deleted.
  const others = Object.values(player.data.userData.guildId ? userMap : {}).filter(
    ({ userId }) => userId !== player.userId,
  );
  const callers = others.slice(0, 3);
  const known = Object.values(bossesOf(player)).filter(({ userId }) => userId !== player.userId);
  const gone = known.filter(({ userId }) => !callers.some((caller) => caller.userId === userId));
  const calls = callers.flatMap(({ userId, userData }, i) => {
    // Left alone even when beaten; otherwise each visit would heal the boss and the same member
    // could be helped again at once.
    if (known.some((boss) => boss.userId === userId && isThere(boss))) return [];
    const place = (userId + refreshDay()) % BOSSES.length;
    // For i = 0, 1 and 2 the stars are 3, 5 and 7, the arrival was 0, 2 and 4 hours ago, and 50,
    // 42 and 34 percent of the hit points are left, none above SHARE.
    const boss = comeTo({ userId, nickname: userData?.nickname ?? '' }, place, 3 + 2 * i, 2 * i * HOUR);
    return { ...boss, hpPercent: SHARE - 8 * i, bHelp: true };
  });
  return Object.fromEntries([
    ...gone.map(({ userId }) => [userId, DELETED] as const),
    ...calls.map((boss) => [boss.userId, boss] as const),
  ]);
}

/** Brings what the time has brought; nobody leaves during a battle. */
function goOn(player: Player): void {
  // settle finds the boss again by fightUserId. If the entry were deleted or replaced meanwhile,
  // the battle would be refused or its damage would fall on another boss.
  if (runningBattles(player).has(SCENE)) return;
  const boss = bossesOf(player)[player.userId];
  const news = { ...callsIn(player), ...((!boss || !isThere(boss)) && { [player.userId]: nextBoss(player) }) };
  if (Object.keys(news).length > 0) change(player, news);
}

/** A boss that can be fought now. */
function presentBoss(player: Player, userId: number): FantasyHelpEntry {
  const boss = bossesOf(player)[userId];
  return boss && isThere(boss) && boss.hpPercent > 0 ? boss : refuse(GONE);
}

// ---- Battles

/** The player's own boss has fallen, by whomever. */
function win(player: Player, boss: FantasyHelpEntry): readonly ItemAmount[] {
  const { killBossStarMap } = ownOf(player);
  // At TOP the same star is met again, and the higher value is kept, so the total behind the star
  // rewards can't shrink.
  const star = Math.max(boss.bossStar, killBossStarMap[boss.bossId] ?? 0);
  changeOwn(player, { killBossStarMap: { [boss.bossId]: star } });
  tell(player, Deed.beatFantasyBoss);
  return player.gain(levelOf(boss).reward);
}

const starsOf = (player: Player): number =>
  Object.values(ownOf(player).killBossStarMap).reduce((sum, star) => sum + star, 0);

function settle(player: Player, report: BattleInfo): object {
  tell(player, Deed.bossFight);
  const userId = ownOf(player).fightUserId;
  const boss = bossesOf(player)[userId] ?? refuse(GONE);
  const hpPercent = hpAfter(boss, report);
  change(player, { [userId]: { hpPercent } });
  const isOwn = userId === player.userId;
  // Counts for each finished help, even if the boss still stands; the help reward below needs it
  // to fall.
  if (!isOwn) tell(player, Deed.helpInFantasy);
  if (hpPercent > 0) return { bWin: false, rewards: [] };
  return { bWin: true, rewards: isOwn ? win(player, boss) : player.gain(levelOf(boss).help_reward) };
}

/** Somebody of the guild comes to help, unless the player fights just now. */
function sendHelp(player: Player, flushTime: number): void {
  // One member fights per LEAD, and the function calls itself again as long as the boss stands.
  // The chain ends when the boss is beaten, has left or was replaced, or when the guild has nobody
  // else.
  const timer = setTimeout(() => {
    const boss = bossesOf(player)[player.userId];
    // The arrival time tells bosses apart: if another has come since the call, its flush time
    // differs and this timer leaves it alone.
    if (boss.bossFlushTime !== flushTime || boss.hpPercent <= 0 || !isThere(boss)) return;
    // The running battle began with the present hit points, so the helper waits another round and
    // doesn't wound the boss in between.
    if (runningBattles(player).has(SCENE)) {
      sendHelp(player, flushTime);
      return;
    }
    const [member] = othersIn(player);
    if (!member) return;
    const team = otherTeam(personBy(player, member.userId)!);
    const report = foughtBattle(`${SCENE}_help`, [[team, teamOf(boss)]], `${player.userId}/${Date.now()}`);
    const hpPercent = hpAfter(boss, report);
    change(player, { [player.userId]: { hpPercent } });
    if (hpPercent > 0) sendHelp(player, flushTime);
    else player.push('on_back_items', { dropArr: win(player, boss) });
  }, LEAD);
  // In Node a pending timer keeps the process alive; unref lifts that. Where timers are plain
  // numbers, the optional call does nothing.
  timer.unref?.();
}

// ---- The feature

const STAR_REWARDS = [5, 10, 20, 35, 50, 75, 100, 130, 160, 200, 240, 300, 360].map((star_num, i) => ({
  star_num,
  reward: [
    { id: DIAMOND, num: 50 + 25 * i },
    { id: 1103, num: 1 + i },
  ],
}));

/**
 * The last row passes starsOf where the others name a deed: it goes by the stars held, not by what
 * tell reports.
 */
const duties = tasks([
  [23_101, 23, Deed.beatFantasyBoss, 1, '击败1个幻境首领', 'Beat a fantasy boss', [{ id: DIAMOND, num: 30 }], 0, 1],
  [
    23_102,
    23,
    Deed.beatFantasyBoss,
    10,
    '累计击败10个幻境首领',
    'Beat 10 fantasy bosses',
    [{ id: DIAMOND, num: 80 }],
    0,
    7,
  ],
  [
    23_103,
    23,
    Deed.beatFantasyBoss,
    50,
    '累计击败50个幻境首领',
    'Beat 50 fantasy bosses',
    [{ id: DIAMOND, num: 300 }],
    0,
    7,
  ],
  [
    23_104,
    23,
    Deed.helpInFantasy,
    3,
    '协助公会成员3次',
    'Help members of the guild 3 times',
    [{ id: GOLD, num: 20_000 }],
    0,
    2,
  ],
  [
    23_105,
    23,
    Deed.helpInFantasy,
    20,
    '累计协助公会成员20次',
    'Help members of the guild 20 times',
    [{ id: GOLD, num: 100_000 }],
    0,
    2,
  ],
  [23_106, 23, starsOf, 50, '幻境总星数达到50', 'Win 50 stars of fantasy bosses', [{ id: 1102, num: 10 }]],
]);

onJoin.push(goOn);

/** How links say what they share. */
const HELP_LINK = 4;

/** The first of the guild who needs help says so. */
sharedBefore((player) => {
  goOn(player);
  // Object.values lists integer keys in ascending order, so this is the caller with the lowest
  // userId.
  const caller = Object.values(bossesOf(player)).find(({ userId }) => userId !== player.userId);
  const from = caller && guildOf(player).userMap[caller.userId]?.userData;
  if (!from) return [];
  const { bossId: id, bossStar } = caller;
  return [[ChatMessageType.guild, from, shared(caller, HELP_LINK, { bossStar, bossName: `fantasy_boss${id}` })]];
});

export default feature({
  begin: ({ userId }) => ({ userData: { fantasyBattleData: { fightUserId: userId } } }),
  sample(player) {
    // One star above the 13 won at place 2, and at 42.5 percent weak enough to ask for help. The
    // stars below add up to 27, so the step of 20 can be claimed after those of 5 and 10.
    const boss = comeTo({ userId: player.userId, nickname: '星港指挥官' }, 2, 14, 2 * HOUR);
    return {
      fantasyBattleData: { bossMap: { [player.userId]: { ...boss, hpPercent: 42.5 } } },
      userData: {
        fantasyBattleData: {
          dayHelpNum: 1,
          starRewardMap: { 5: 1, 10: 1 },
          killBossStarMap: { [bossId(0)]: 6, [bossId(2)]: 13, [bossId(5)]: 4, [bossId(9)]: 3, [bossId(11)]: 1 },
        },
      },
    };
  },

  newDay: (player) => changeOwn(player, { dayHelpNum: 0 }),
  entered: goOn,

  routes: {
    'game.fantasyBattleHandler.enter': goOn,

    'game.fantasyBattleHandler.challenge': takes({ helpUserId: int }, (player, { helpUserId }) => {
      goOn(player);
      const boss = presentBoss(player, helpUserId);
      const { dayHelpNum } = ownOf(player);
      const isHelp = helpUserId !== player.userId;
      // Checked before anything is changed: with 0 to 2 helps the battle starts, with 3 it is
      // refused.
      if (isHelp && dayHelpNum >= HELPS) refuse(NO_HELPS);
      // The help is spent at the start, whatever the outcome.
      changeOwn(player, { fightUserId: helpUserId, ...(isHelp && { dayHelpNum: dayHelpNum + 1 }) });
      const mapId = `${SCENE}_${boss.bossId}_${boss.bossStar}_${boss.randomAbility[0]}`;
      const pair = [playerTeams(player, SCENE)[0], teamOf(boss)] as const;
      runBattle(player, foughtBattle(mapId, [pair], `${player.userId}/${mapId}/${Date.now()}`));
    }),

    'game.fantasyBattleHandler.endChallenge': takes({ uuid: text, mapId: text }, (player, { mapId }) =>
      settle(player, closeBattle(player, SCENE, mapId) ?? refuse(GONE)),
    ),

    'game.fantasyBattleHandler.askHelp'(player) {
      const boss = presentBoss(player, player.userId);
      if (!player.data.userData.guildId) refuse(NO_GUILD);
      // Exactly 50 percent is weak enough. bHelp allows one call per boss, so that two chains of
      // timers can't run for it; comeTo clears it for the next.
      if (boss.bHelp || boss.hpPercent > SHARE) refuse(TOO_STRONG);
      change(player, { [player.userId]: { bHelp: true } });
      sendHelp(player, boss.bossFlushTime);
    },

    'game.fantasyBattleHandler.receiveStarReward': takes({ star: int }, (player, { star }) => {
      const step = STAR_REWARDS.find(({ star_num }) => star_num === star);
      // The star must be the exact number of a step. Stars are compared, not spent: a total of 20
      // opens the steps of 5, 10 and 20.
      if (!step || ownOf(player).starRewardMap[star] || starsOf(player) < star) refuse(NOT_REACHED);
      changeOwn(player, { starRewardMap: { [star]: 1 } });
      return { rewardArr: player.gain(step.reward) };
    }),
  },

  tables: {
    ...duties.tables,
    fantasyBattleBoss: LEVELS,
    fantasyBattleStar: STAR_REWARDS,
    fantasyBattleConfig: [
      { id: 'help_num', value: [HELPS] },
      { id: 'share_hp', value: [SHARE] },
    ],
    monster: leaders,
    npc: groups,
    skillBuff: ABILITIES.map(([id]) => ({ id, desc: `fantasy_buff${id}`, turn: 99 })),
  },

  codes: {
    [GONE]: ['首领已经离开或被击败', 'This boss has left or was beaten'],
    [NO_HELPS]: ['今日协助次数已用完', 'You can’t help again today'],
    [TOO_STRONG]: ['现在还不能求助', 'You can’t ask for help now'],
    [NO_GUILD]: ['加入公会后才能求助', 'Join a guild to ask for help'],
    [NOT_REACHED]: ['这份星级奖励无法领取', 'These stars bring nothing now'],
  },

  texts: {
    ...duties.texts,
    ...Object.fromEntries(BOSSES.map(([, cn, en], place) => [`fantasy_boss${bossId(place)}`, [cn, en] as const])),
    ...Object.fromEntries(ABILITIES.map(([id, text, does]) => [`fantasy_buff${id}`, filled(text, does)])),
    '12_pveFantasy9': ['总星数达到{0}', 'Win {0} stars'],
    '12_pveFantasy10': ['幻境首领', 'Fantasy bosses'],
    '12_pveFantasy13': ['{0}星 {1}', '{0}★ {1}'],
    '12_pveFantasy15': ['求助者 {0}', 'For {0}'],
    '12_pveFantasy17': ['{0} 后离开', 'Leaves in {0}'],
    '12_pveFantasy19': ['今日协助 {0}', 'Helps today {0}'],
    '12_pveFantasy20': ['{0}星', '{0}★'],
    '12_pveFantasy21': ['今日协助次数已用完', 'You can’t help again today'],
    '12_pveFantasy23': ['总星数达到{0}可领取奖励', 'The next reward is for {0} stars'],
    '12_pveFantasy25': ['生命低于{0}时可向公会求助', 'The guild can help below {0}'],
    '12_pveFantasy26': ['请先结束未完成的幻境战斗', 'End your battle with a fantasy boss first'],
    '12_pveFantasy27': ['首领已离开', 'The boss has left'],
    '12_pveFantasy32': ['尚未击败', 'Not beaten yet'],
    '12_pveFantasy33': ['已击败', 'Beaten'],
  },
});
