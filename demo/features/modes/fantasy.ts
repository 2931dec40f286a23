import type { BattleInfo } from '@/battle/BattleInfo';
import type { FantasyHelpEntry, FantasyPublicData } from '@/modes/pve/fantasy/pveFantasyHelper';
import { int, takes, text } from '../../args';
import { closeBattle, foughtBattle, runBattle, runningBattles } from '../../battle/battles';
import type { Fighter, Team } from '../../battle/fight';
import { monsters, npcGroup, npcs } from '../../battle/monsters';
import { npcTeam, otherTeam, playerTeams } from '../../battle/teams';
import { feature, type Row, refuse } from '../../feature';
import { DELETED, merge } from '../../merge';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { refreshDay } from '../../refreshDay';
import { advance, countOn, tasks } from '../economy/tasks';
import { briefOf, onJoin, stateOf } from '../guild/guild';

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
const HOUR = 3_600_000;
const STAY = 8;
const TOP = 20;
const HELPS = 3;
/** The guild helps once a boss has no more hit points than this, in percent. */
const SHARE = 50;
/** From the call for help until somebody comes. */
const LEAD = 15_000;
/** Where the leader stands in the groups that have one. */
const LEADER = 2;

// ---- The bosses

const BOSSES = [
  // race, names
  [1, '熔核暴君', 'Core Tyrant'],
  [1, '断章骑士', 'Broken Knight'],
  [1, '焚天哨塔', 'Burning Watchtower'],
  [2, '极夜吞噬者', 'Night Devourer'],
  [2, '霜棘女皇', 'Frostthorn Empress'],
  [2, '冰原孤狼', 'Lone Wolf of the Ice'],
  [3, '深潮利维坦', 'Deeptide Leviathan'],
  [3, '珊瑚幻影', 'Coral Phantom'],
  [3, '逆流歌者', 'Upstream Singer'],
  [4, '虚空编织者', 'Void Weaver'],
  [4, '残星守墓人', 'Keeper of Dead Stars'],
  [4, '静默信标', 'Silent Beacon'],
  [5, '裁决天平', 'Scales of Judgement'],
  [5, '永恒齿轮', 'Eternal Gear'],
  [5, '白银律令', 'Silver Decree'],
  [6, '千面噩梦', 'Thousandfold Nightmare'],
  [6, '混沌之卵', 'Egg of Chaos'],
  [6, '无序之王', 'King of Disorder'],
] as const;

type Gains = Partial<Pick<Fighter, 'atk' | 'def' | 'crit' | 'critDamage'>>;

/** What a boss can; the first three each have a stronger form for the later stars. */
const ABILITIES: readonly [id: number, cn: string, en: string, gains: Gains][] = [
  [36_001, '首领攻击提高15%', 'The boss’s attack is 15% higher', { atk: 0.15 }],
  [36_002, '首领防御提高20%', 'The boss’s defence is 20% higher', { def: 0.2 }],
  [36_003, '首领攻击与防御提高10%', 'Its attack and defence are 10% higher', { atk: 0.1, def: 0.1 }],
  [36_004, '首领攻击提高30%', 'The boss’s attack is 30% higher', { atk: 0.3 }],
  [36_005, '首领防御提高40%', 'The boss’s defence is 40% higher', { def: 0.4 }],
  [36_006, '首领攻击与防御提高20%', 'Its attack and defence are 20% higher', { atk: 0.2, def: 0.2 }],
  [36_011, '首领暴击率提高20%', 'It hits critically 20% more often', { crit: 0.2 }],
  [36_012, '首领暴击伤害提高50%', 'Its critical hits do 50% more damage', { critDamage: 0.5 }],
  [36_013, '首领护甲强化，防御提高25%', 'Thicker armour: its defence is 25% higher', { def: 0.25 }],
  [36_014, '首领狂暴，攻击提高20%', 'In a rage: its attack is 20% higher', { atk: 0.2 }],
];
const CHANCE = [36_011, 36_012, 36_013, 36_014];

/** The id at the first star; a boss of more stars is a monster of its own. */
const bossId = (place: number): number => 36_101 + 100 * place;
const asLevel = (star: number): number => 10 * star;

const LEVELS = BOSSES.flatMap((_, place) =>
  Array.from({ length: TOP }, (_, i) => {
    const star = i + 1;
    return {
      ...{ bossid: bossId(place), star, npc_group: bossId(place) + i, stay: STAY },
      ability: 36_001 + (place % 3) + (star > TOP / 2 ? 3 : 0),
      random_ability: CHANCE.filter((_, nth) => (nth + place) % 4 < (star > 5 ? 3 : 2)),
      reward: [
        { id: DIAMOND, num: 20 + 5 * star },
        { id: GOLD, num: 5_000 * star },
        { id: 1102, num: 1 + Math.floor(star / 2) },
      ],
      help_reward: [
        { id: GOLD, num: 2_000 * star },
        { id: 1101, num: 1 + Math.floor(star / 4) },
      ],
    };
  }),
);
const levelOf = ({ bossId: id, bossStar }: FantasyHelpEntry) =>
  LEVELS.find(({ bossid, star }) => bossid === id && star === bossStar)!;

/** The rows of the groups: strong monsters whose leader is the boss. */
const groups = LEVELS.map(({ npc_group: group, star }): Row => {
  const line = npcs.find((npc) => npc.group === npcGroup(asLevel(star), 2))!;
  return { ...line, group, [`pos${LEADER}`]: group, monster1: group };
});
const leaders = LEVELS.map(({ npc_group: bid, bossid, star }, i): Row => {
  const line = npcs.find((npc) => npc.group === npcGroup(asLevel(star), 2))!;
  const [race] = BOSSES[Math.floor(i / TOP)]!;
  const look = { name: `fantasy_boss${bossid}`, head: String(bossid), spine: String(bossid) };
  return { ...monsters.find((monster) => monster.bid === line[`pos${LEADER}`])!, bid, race, ...look };
});

function strengthen(boss: Fighter, abilities: readonly number[]): Fighter {
  const stronger = { ...boss };
  for (const [id, , , { atk = 0, def = 0, crit = 0, critDamage = 0 }] of ABILITIES) {
    if (!abilities.includes(id)) continue;
    stronger.atk *= 1 + atk;
    stronger.def *= 1 + def;
    stronger.crit += crit;
    stronger.critDamage += critDamage;
  }
  return stronger;
}

/** The boss with the wounds that it has, and those who follow it. */
function teamOf(boss: FantasyHelpEntry): Team {
  const { npc_group: heroId, ability } = levelOf(boss);
  const team = npcTeam(npcGroup(asLevel(boss.bossStar), 2));
  const heroes = team.heroes.map((unit) => {
    if (unit.data.pos !== LEADER) return unit;
    const hp = Math.ceil((unit.data.hpMax * boss.hpPercent) / 100);
    return strengthen({ ...unit, data: { ...unit.data, heroId, hp } }, [ability, boss.randomAbility[0]!]);
  });
  return { ...team, heroes };
}

/** In percent; a boss without any is beaten, whoever else still stands. */
function hpAfter({ winTeamId, result }: BattleInfo): number {
  const boss = result.at(-1)!.heroDataArr2?.find((unit) => unit?.pos === LEADER);
  return winTeamId === 1 || !boss?._hp ? 0 : Math.ceil((1000 * boss._hp) / boss.hpMax) / 10;
}

// ---- What the server keeps

interface Own {
  dayHelpNum: number;
  starRewardMap: Record<string, 1>;
  killBossStarMap: Record<string, number>;
  fightUserId: number;
  day: number;
}

const ownOf = (player: Player) => player.data.userData.fantasyBattleData as Own;
const changeOwn = (player: Player, fantasyBattleData: Partial<Own>) => player.changeUser({ fantasyBattleData });

const bossesOf = (player: Player) => player.data.fantasyBattleData.bossMap!;

function change(player: Player, bossMap: object): void {
  merge(player.data.fantasyBattleData, { bossMap });
  player.push('on_fantasy_battle_change', { bossMap });
}

const isThere = ({ bossFlushTime }: FantasyHelpEntry): boolean => bossFlushTime + STAY * HOUR > Date.now();

type Owner = Pick<FantasyHelpEntry, 'userId' | 'nickname'>;

function comeTo({ userId, nickname }: Owner, place: number, bossStar: number, since = 0): FantasyHelpEntry {
  const row = LEVELS.find(({ bossid, star }) => bossid === bossId(place) && star === bossStar)!;
  const randomAbility = [row.random_ability[(userId + bossStar) % row.random_ability.length]!];
  const boss = { bossId: row.bossid, bossStar, bossFlushTime: Date.now() - since, randomAbility };
  return { userId, nickname, ...boss, hpPercent: 100, bHelp: false };
}

const selfOf = ({ userId, data }: Player): Owner => ({ userId, nickname: data.userData.nickname });

/** Another one than the last, with a star more than the player has won of it. */
function nextBoss(player: Player): FantasyHelpEntry {
  const last = bossesOf(player)[player.userId]?.bossId;
  const others = BOSSES.map((_, place) => place).filter((place) => bossId(place) !== last);
  const place = others[Math.floor(Math.random() * others.length)]!;
  const won = ownOf(player).killBossStarMap[bossId(place)] ?? 0;
  return comeTo(selfOf(player), place, Math.min(TOP, won + 1));
}

/** Those of the guild who need help: the first three besides the player. */
function callsIn(player: Player): Record<string, FantasyHelpEntry | typeof DELETED> {
  const { userMap } = stateOf(player).guild;
  const isMember = Boolean(player.data.userData.guildId);
  const members = isMember ? Object.values(userMap).filter(({ userId }) => userId !== player.userId) : [];
  const callers = members.slice(0, 3).map(({ userId, userData }, i) => {
    const known = bossesOf(player)[userId];
    if (known && isThere(known)) return known;
    const boss = comeTo(
      { userId, nickname: userData?.nickname ?? '' },
      (userId + refreshDay()) % BOSSES.length,
      3 + 2 * i,
      i * 2 * HOUR,
    );
    return { ...boss, hpPercent: SHARE - 8 * i, bHelp: true };
  });
  const gone = Object.keys(bossesOf(player)).filter((userId) => Number(userId) !== player.userId);
  return {
    ...Object.fromEntries(gone.map((userId) => [userId, DELETED])),
    ...Object.fromEntries(callers.map((boss) => [boss.userId, boss])),
  };
}

/** Brings what the time has brought; nobody leaves during a battle. */
function goOn(player: Player): void {
  if (ownOf(player).day !== refreshDay()) changeOwn(player, { day: refreshDay(), dayHelpNum: 0 });
  if (runningBattles(player).has(SCENE)) return;
  const boss = bossesOf(player)[player.userId];
  change(player, { ...callsIn(player), ...((!boss || !isThere(boss)) && { [player.userId]: nextBoss(player) }) });
}

/** A boss that can be fought now. */
function presentBoss(player: Player, userId: number): FantasyHelpEntry {
  const boss = bossesOf(player)[userId];
  return boss && isThere(boss) && boss.hpPercent > 0 ? boss : refuse(GONE);
}

// ---- Battles

const [BEAT, BEAT_MORE, BEAT_MOST, HELP, HELP_MORE, STARS] = [23_101, 23_102, 23_103, 23_104, 23_105, 23_106];

/** The player's own boss has fallen, by whomever. */
function win(player: Player, boss: FantasyHelpEntry): readonly ItemAmount[] {
  const { killBossStarMap } = ownOf(player);
  const star = Math.max(boss.bossStar, killBossStarMap[boss.bossId] ?? 0);
  changeOwn(player, { killBossStarMap: { [boss.bossId]: star } });
  for (const task of [BEAT, BEAT_MORE, BEAT_MOST]) countOn(player, task);
  advance(player, STARS, starsOf(player));
  return player.gain(levelOf(boss).reward);
}

const starsOf = (player: Player): number =>
  Object.values(ownOf(player).killBossStarMap).reduce((sum, star) => sum + star, 0);

function settle(player: Player, report: BattleInfo): object {
  const userId = ownOf(player).fightUserId;
  const boss = bossesOf(player)[userId] ?? refuse(GONE);
  const hpPercent = hpAfter(report);
  change(player, { [userId]: { hpPercent } });
  const isOwn = userId === player.userId;
  if (!isOwn) for (const task of [HELP, HELP_MORE]) countOn(player, task);
  if (hpPercent > 0) return { bWin: false, rewards: [] };
  return { bWin: true, rewards: isOwn ? win(player, boss) : player.gain(levelOf(boss).help_reward) };
}

/** Somebody of the guild comes to help, unless the player fights just now. */
function sendHelp(player: Player, called: FantasyHelpEntry): void {
  const timer = setTimeout(() => {
    const boss = bossesOf(player)[player.userId]!;
    if (boss.bossFlushTime !== called.bossFlushTime || boss.hpPercent <= 0 || !isThere(boss)) return;
    if (runningBattles(player).has(SCENE)) {
      sendHelp(player, called);
      return;
    }
    const [member] = Object.values(stateOf(player).guild.userMap).filter(({ userId }) => userId !== player.userId);
    if (!member) return;
    const { userId, userData: { nickname, level, combatArr = [] } = briefOf(0) } = member;
    const team = otherTeam({ userId, nickname, level, combat: combatArr[0] });
    const hpPercent = hpAfter(foughtBattle(`${SCENE}_help`, [[team, teamOf(boss)]], `${player.userId}/${Date.now()}`));
    change(player, { [player.userId]: { hpPercent } });
    if (hpPercent > 0) sendHelp(player, called);
    else player.push('on_back_items', { dropArr: win(player, boss) });
  }, LEAD);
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

const duties = tasks([
  [BEAT, 23, 1, '击败1个幻境首领', 'Beat a fantasy boss', 1, [{ id: DIAMOND, num: 30 }]],
  [BEAT_MORE, 23, 10, '累计击败10个幻境首领', 'Beat 10 fantasy bosses', 7, [{ id: DIAMOND, num: 80 }]],
  [BEAT_MOST, 23, 50, '累计击败50个幻境首领', 'Beat 50 fantasy bosses', 7, [{ id: DIAMOND, num: 300 }]],
  [HELP, 23, 3, '协助公会成员3次', 'Help members of the guild 3 times', 2, [{ id: GOLD, num: 20_000 }]],
  [HELP_MORE, 23, 20, '累计协助公会成员20次', 'Help members of the guild 20 times', 2, [{ id: GOLD, num: 100_000 }]],
  [STARS, 23, 50, '幻境总星数达到50', 'Win 50 stars of fantasy bosses', 27, [{ id: 1102, num: 10 }]],
]);

onJoin.push(goOn);

export default feature({
  sample(player) {
    const boss = comeTo({ userId: player.userId, nickname: '星港指挥官' }, 0, 7, 2 * HOUR);
    return {
      fantasyBattleData: { bossMap: { [player.userId]: { ...boss, hpPercent: 42.5 } } },
      userData: {
        fantasyBattleData: {
          ...{ dayHelpNum: 1, day: refreshDay(), starRewardMap: { 5: 1, 10: 1 }, fightUserId: player.userId },
          killBossStarMap: { [bossId(0)]: 6, [bossId(2)]: 13, [bossId(5)]: 4, [bossId(9)]: 3, [bossId(11)]: 1 },
        },
      },
    };
  },
  begin: (player) => ({
    fantasyBattleData: { bossMap: {} },
    userData: {
      fantasyBattleData: {
        ...{ dayHelpNum: 0, day: refreshDay(), starRewardMap: {}, killBossStarMap: {}, fightUserId: player.userId },
      },
    },
  }),
  entered: goOn,

  routes: {
    'game.fantasyBattleHandler.enter': goOn,

    'game.fantasyBattleHandler.challenge': takes({ helpUserId: int }, (player, { helpUserId }) => {
      goOn(player);
      const boss = presentBoss(player, helpUserId);
      const { dayHelpNum } = ownOf(player);
      const isHelp = helpUserId !== player.userId;
      if (isHelp && dayHelpNum >= HELPS) refuse(NO_HELPS);
      changeOwn(player, { fightUserId: helpUserId, ...(isHelp && { dayHelpNum: dayHelpNum + 1 }) });
      const mapId = `${SCENE}_${boss.bossId}_${boss.bossStar}_${boss.randomAbility[0]}`;
      const pair = [playerTeams(player, SCENE)[0]!, teamOf(boss)] as const;
      runBattle(player, foughtBattle(mapId, [pair], `${player.userId}/${mapId}/${Date.now()}`));
    }),

    'game.fantasyBattleHandler.endChallenge': takes({ uuid: text, mapId: text }, (player, { mapId }) =>
      settle(player, closeBattle(player, mapId) ?? refuse(GONE)),
    ),

    'game.fantasyBattleHandler.askHelp'(player) {
      const boss = presentBoss(player, player.userId);
      if (!player.data.userData.guildId) refuse(NO_GUILD);
      if (boss.bHelp || boss.hpPercent > SHARE) refuse(TOO_STRONG);
      change(player, { [player.userId]: { bHelp: true } });
      sendHelp(player, boss);
    },

    'game.fantasyBattleHandler.receiveStarReward': takes({ star: int }, (player, { star }) => {
      const step = STAR_REWARDS.find(({ star_num }) => star_num === star);
      if (!step || ownOf(player).starRewardMap[star] || starsOf(player) < star) refuse(NOT_REACHED);
      changeOwn(player, { starRewardMap: { [star]: 1 } });
      return { rewardArr: player.gain(step!.reward) };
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
    ...Object.fromEntries(ABILITIES.map(([id, cn, en]) => [`fantasy_buff${id}`, [cn, en] as const])),
    chat_share4: ['求助：{0}星 {1}', 'Help against {1}, {0} stars'],
    fantasy_rules: [
      '首领会定时来袭并停留数小时，受到的伤害会一直保留。\n当首领生命低于标记时，可以向公会求助。\n每次击败首领可获得一颗星，再次遇到时它会更强。\n每天可以协助公会成员数次，获得协助奖励。',
      'A boss comes, stays for some hours and keeps its wounds.\nOnce its hit points are below the mark, you can ask the guild for help.\nEvery victory wins a star, and the boss comes back stronger.\nHelp others a few times a day for rewards of your own.',
    ],
    fantasy_next: ['下一个首领 {0} 后来袭', 'The next boss comes in {0}'],
    fantasy_beaten: ['已击败', 'Beaten'],
    fantasy_buffs: ['首领能力', 'Abilities'],
    fantasy_reward: ['击败奖励', 'For a victory'],
    fantasy_ask: ['公会求助', 'Ask for help'],
    fantasy_asked: ['已求助', 'You have asked'],
    fantasy_asks: ['请求协助击败首领', 'Help me to beat this boss'],
    fantasy_fight: ['挑战', 'Fight'],
    fantasy_stars: ['首领总星数', 'Stars of all bosses'],
    fantasy_map: ['首领图鉴', 'Bosses'],
    fantasy_tasks: ['幻境任务', 'Tasks'],
    fantasy_help: ['协助列表', 'Help others'],
    fantasy_starReward: ['星级奖励', 'Star rewards'],
    fantasy_about: ['首领情报', 'About the boss'],
    fantasy_fixed: ['固有能力', 'Always'],
    fantasy_random: ['随机能力', 'One of these'],
    fantasy_most: ['最高星级', 'Most stars'],
    fantasy_doHelp: ['协助', 'Help'],
    fantasy_noHelp: ['公会里暂时没有人需要协助', 'Nobody in the guild needs help now'],
    fantasy_left: ['首领剩余生命', 'What is left of the boss'],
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
