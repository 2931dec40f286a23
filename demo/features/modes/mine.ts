import { inRange, sample } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import type { MineActionRecord, MineHolder, MinePointInfo } from '@/modes/pve/mine/pveMineHelper';
import { RankType } from '@/rankings/rankTypes';
import { count, int, oneOf, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { climb, groupCombat, npcGroup } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { raid, raidsBy } from '../../battle/raids';
import { otherTeam } from '../../battle/teams';
import { keepVideo } from '../../battle/videos';
import { MINUTE } from '../../durations';
import { feature, refuse } from '../../feature';
import { withoutOldest } from '../../logs';
import { equalsOf, OTHERS } from '../../others';
import { personBy } from '../../people';
import { daily, hasTurned, keptFor, season } from '../../periods';
import { GOLD, type ItemAmount, type Player } from '../../player';
import { bandsOf, prizes } from '../../prizes';
import { during, entrantOf, players, ranking } from '../../rankings';
import { givenAt } from '../../sources';
import { guildOf } from '../guild/guild';

/*
 * The mine: floors behind guards, each with areas full of points. Whoever holds a point earns more than the floor
 * brings; others plunder it or take it.
 */

declare module '../../player' {
  interface PlayerData {
    pvpMineData: World;
  }
}

const CLOSED = 27_121;
const TOO_WEAK = 27_122;
const PROTECTED = 27_123;
const NO_PLUNDERS = 27_124;
const NOTHING_THERE = 27_125;

const SCENE = 28;
const [GUARD, POINT] = [1, 2];
const FLOORS = 8;
const ORE = 2018;
const MINE = 134;
givenAt(MINE, [ORE]);

const CONFIG = {
  hang_item: ORE,
  rob_time: 5,
  rob_reward: 2_000,
  protect_time: 30,
  hang_time_daymax: 720,
  hang_max: 1_440,
  hang_interval: 10,
  hang_interval_point: 10,
  be_robbed_times: 2,
};

const LAYOUTS: Record<number, number[]> = {
  4: [-300, 80, -90, -90, 120, 90, 320, -70],
  5: [-340, 70, -180, -110, 0, 90, 180, -110, 340, 70],
  6: [-340, 90, -220, -110, -70, 80, 90, -110, 220, 90, 360, -90],
};

const LEVELS = Array.from({ length: FLOORS }, (_, i) => {
  const lev = i + 1;
  const strength = climb(lev, FLOORS, [25, 180]);
  const defenders = [npcGroup(strength), npcGroup(strength, 1)];
  return {
    lev,
    npc_id: [npcGroup(strength, 1), npcGroup(strength, 2)],
    point_npc_id: defenders,
    point_score: defenders.map(groupCombat),
    point_npc_head: 1401,
    point_num: 4 + (i % 3),
    team_num: 2,
    is_safe_area: lev === 1 ? 1 : 0,
    floor_hook: 2 * lev,
    mine_hook: 5 * lev,
    floor_score: [Math.round(groupCombat(defenders[0]) / 2)],
    floor_reward: [
      { id: ORE, num: 50 * lev },
      { id: GOLD, num: 10_000 * lev },
    ],
  };
});
const levelOf = (lev: number) => LEVELS[lev - 1] ?? refuse(NOTHING_THERE);
const areasOf = (lev: number): number => 3 + Math.floor(lev / 3);
/** In an hour. */
const pointIncome = (lev: number): number => (levelOf(lev).mine_hook * 60) / CONFIG.hang_interval_point;
/** What an area adds to that for those who hold its points: less than a floor does, by which clients compare them. */
const moreIn = (area: number): number => 0.02 * area;
const holdersIncome = (lev: number, area: number): number => pointIncome(lev) * (1 + moreIn(area));

interface Area {
  buffLevel: number;
  buffUp: number;
  points: MinePointInfo[];
}
interface World {
  season: { startTime: number; settleTime: number; endTime: number };
  floors: Record<number, Record<number, Area>>;
}
interface Known {
  layer: number;
  mineLayer: number;
  mineId: number;
  robTime: number;
  hangStart: number;
  dayTime: number;
  holdStart: number;
  protectEnd: number;
  /** What the own point brought before `holdStart`, until it is collected. */
  owed: number;
  actionRecordMap: Record<string, MineActionRecord>;
}

const SEASON = season({ since: 5, lasts: 14, pause: 1 });

function holderOf(player: Player, userId: number): MineHolder {
  const { nickname, level, flag, headFrame, combat, gameId, guild } = personBy(player, userId)!;
  const ofGuild = guild && { guildId: guild.guildId, guildName: guild.name, guildFlag: guild.flag };
  return { userId, nickname, level, flag, headFrame, combat, gameId, ...ofGuild };
}

/** As others see the player now. */
function ownCard(player: Player): MineHolder {
  const { guildId, name, flag } = guildOf(player);
  return { ...entrantOf(player), ...(guildId && { guildId, guildName: name, guildFlag: flag }) };
}

/** The strong hold points far down. */
function newWorld(player: Player): World {
  const floors: World['floors'] = {};
  for (const { lev, point_num } of LEVELS) {
    floors[lev] = {};
    for (let area = 1; area <= areasOf(lev); area++) {
      const points = Array.from({ length: point_num }, (_, i) => ({ mineItemId: i + 1 }));
      floors[lev][area] = { buffLevel: area, buffUp: moreIn(area), points };
    }
  }
  for (const [i, { userId }] of OTHERS.entries()) {
    const lev = FLOORS - Math.floor(i / 2);
    const point = floors[lev][1 + (i % 2)].points[(2 * i) % 4];
    Object.assign(point, { userId, userInfo: holderOf(player, userId), robbedTimes: i % 3, protectEnd: 0 });
    if (i % 5 === 0) point.protectEnd = Date.now() + 20 * MINUTE;
  }
  const { startTime, endTime, nextTime } = SEASON.now(player);
  return { season: { startTime, settleTime: endTime, endTime: nextTime }, floors };
}

const recordOf = (player: Player): Known => player.data.userData.pvpMineData as Known;
const change = (player: Player, pvpMineData: Partial<Known>): void => player.changeUser({ pvpMineData });

function changeArea(player: Player, lev: number, area: number): void {
  const { points } = player.data.pvpMineData.floors[lev][area];
  player.push('on_pvp_mine_change', { floors: { [lev]: { [area]: { points } } } });
}

const dug = keptFor(daily, () => ({ ore: 0 }));
ranking(
  RankType.mine,
  players((player) => dug(player).ore, during(daily, 900)),
);

const BANDS = bandsOf('daily_items');
prizes(RankType.mine, 'rank_mine', daily, BANDS, 'daily_items');
battlesCountFor(daily, SCENE, 'game.pvpMineHandler.battleEnd');

function gainOre(player: Player, num: number): readonly ItemAmount[] {
  if (num === 0) return [];
  dug(player).ore += num;
  return player.gain([{ id: ORE, num }]);
}

const pointAt = (player: Player, lev: number, area: number, id: number): MinePointInfo =>
  player.data.pvpMineData.floors[lev]?.[area]?.points.find(({ mineItemId }) => mineItemId === id) ??
  refuse(NOTHING_THERE);

const MOST_A_DAY = CONFIG.hang_time_daymax * MINUTE;

/** How long the player has mined of late, up to a time of that day. */
function minedUntil(player: Player, until: number): number {
  const { mineLayer, holdStart, dayTime } = recordOf(player);
  return mineLayer ? Math.max(0, Math.min(MOST_A_DAY - dayTime, until - holdStart)) : 0;
}

const broughtBy = (player: Player, time: number): number => {
  const { mineLayer, mineId, owed } = recordOf(player);
  return owed + (mineLayer ? Math.floor((holdersIncome(mineLayer, mineId) * time) / (60 * MINUTE)) : 0);
};

interface Held {
  lev: number;
  area: number;
  point: MinePointInfo;
}
/** Where somebody holds a point. */
const heldBy = (player: Player, userId: number): Held | undefined =>
  Object.entries(player.data.pvpMineData.floors)
    .flatMap(([lev, areas]) =>
      Object.entries(areas).flatMap(([area, { points }]) =>
        points.map((point) => ({ lev: Number(lev), area: Number(area), point })),
      ),
    )
    .find(({ point }) => point.userId === userId);

/** How much a holder has gathered on the point, and not lost to others. */
function gatheredOf(player: Player, userId: number): number {
  if (userId === player.userId) return broughtBy(player, minedUntil(player, Date.now()));
  const { lev, area, point } = heldBy(player, userId) ?? {};
  if (!point) return 0;
  const left = (1 - CONFIG.rob_reward / 10_000) ** (point.robbedTimes ?? 0);
  return Math.round(holdersIncome(lev!, area!) * (2 + (userId % 5)) * left);
}

function leavePoint(player: Player, userId: number): void {
  const { lev, area, point } = heldBy(player, userId) ?? {};
  if (!point) return;
  const { points } = player.data.pvpMineData.floors[lev!][area!];
  points[points.indexOf(point)] = { mineItemId: point.mineItemId };
  changeArea(player, lev!, area!);
}

/** Takes what the own point has brought until then. */
function empty(player: Player, until = Date.now()): number {
  const mined = minedUntil(player, until);
  const num = broughtBy(player, mined);
  const { dayTime, holdStart } = recordOf(player);
  change(player, { owed: 0, dayTime: dayTime + mined, holdStart: holdStart && until });
  return num;
}

function remember(player: Player, record: Omit<MineActionRecord, 'timeStamp'>, timeStamp = Date.now()): void {
  const { actionRecordMap } = recordOf(player);
  const id = Number(Object.keys(actionRecordMap).at(-1) ?? 0) + 1;
  change(player, { actionRecordMap: { ...withoutOldest(actionRecordMap), [id]: { ...record, timeStamp } } });
}

interface Attack {
  type: number;
  lev: number;
  area: number;
  point: number;
  onlyPlunder: 0 | 1;
}
const attacks = new WeakMap<Player, Attack>();

function attackGuard(player: Player, lev: number): void {
  if (lev !== recordOf(player).layer + 1) refuse(NOTHING_THERE);
  if (Number(player.data.userData.combat ?? 0) < levelOf(lev).floor_score[0]) refuse(TOO_WEAK);
  fightBattle(player, `${SCENE}_${GUARD}_${lev}`, levelOf(lev).npc_id);
}

function attackPoint(player: Player, { lev, area, point: id, onlyPlunder }: Attack): void {
  const { layer, robTime, protectEnd } = recordOf(player);
  const { userId, robbedTimes = 0, ...point } = pointAt(player, lev, area, id);
  if (lev > layer || userId === player.userId) refuse(NOTHING_THERE);
  if (userId && (levelOf(lev).is_safe_area || (point.protectEnd ?? 0) > Date.now())) refuse(PROTECTED);
  if (!onlyPlunder && protectEnd > Date.now()) refuse(PROTECTED);
  const isSpared = userId !== undefined && robbedTimes >= CONFIG.be_robbed_times;
  if (onlyPlunder && (robTime >= CONFIG.rob_time || isSpared)) refuse(NO_PLUNDERS);
  const holder = userId && personBy(player, userId);
  const defence = levelOf(lev).point_npc_id.map((group, nth) => (holder ? otherTeam(holder, nth) : group));
  fightBattle(player, `${SCENE}_${POINT}_${lev}`, defence);
}

/** Victories plunder as long as that is allowed. */
function plunder(player: Player, { lev, area, point: id }: Attack, battleUuid: string): number {
  const point = pointAt(player, lev, area, id);
  const { userId, userInfo, robbedTimes = 0 } = point;
  const { robTime } = recordOf(player);
  if (robTime >= CONFIG.rob_time || (userId && robbedTimes >= CONFIG.be_robbed_times)) return 0;
  const points = Math.floor(((userId ? gatheredOf(player, userId) : pointIncome(lev)) * CONFIG.rob_reward) / 10_000);
  if (userId) point.robbedTimes = robbedTimes + 1;
  change(player, { robTime: robTime + 1 });
  remember(player, { type: 1, ...(userId && { userId, nickname: userInfo!.nickname }), points, battleUuid });
  return points;
}

/** Gives what the point before has brought. */
function occupy(player: Player, { lev, area, point: id }: Attack): number {
  const brought = empty(player);
  const { userId } = player;
  leavePoint(player, userId);
  const protectEnd = Date.now() + CONFIG.protect_time * MINUTE;
  Object.assign(pointAt(player, lev, area, id), { userId, userInfo: ownCard(player), protectEnd, robbedTimes: 0 });
  change(player, { mineLayer: lev, mineId: area, protectEnd, holdStart: Date.now() });
  // Those who have taken the point defend it.
  const lineUps = player.data.userData.commonCountData?.atkAndDefMap ?? {};
  const team = lineUps[`${SCENE}-1`] ?? lineUps['1-1'];
  if (team) player.changeUser({ commonCountData: { atkAndDefMap: { [`${SCENE}-2`]: team } } });
  remember(player, { type: 2 });
  return brought;
}

const isOpen = ({ data }: Player, at = Date.now()): boolean =>
  inRange(at, data.pvpMineData.season.startTime, data.pvpMineData.season.settleTime + 1);

/** Somebody about as strong as the player comes for his point; whoever holds a better one only plunders. */
const raids = raidsBy((player, dares, at) => {
  const held = heldBy(player, player.userId);
  if (!held || levelOf(held.lev).is_safe_area || recordOf(player).protectEnd > at || !isOpen(player, at)) {
    return undefined;
  }
  const { lev, area, point } = held;
  const rival = sample(equalsOf(Number(player.data.userData.combat ?? 0)).filter((one) => dares(one.userId)));
  if (!rival) return undefined;
  const { userId, nickname } = rival;
  const isPlunderer = (heldBy(player, userId)?.lev ?? 0) >= lev;
  const canRob = (point.robbedTimes ?? 0) < CONFIG.be_robbed_times;
  if (isPlunderer && !canRob) return undefined;
  const report = raid(player, `${SCENE}_${POINT}_${lev}`, userId, at, levelOf(lev).team_num);
  const other = { userId, nickname, battleUuid: keepVideo(report) };
  if (report.winTeamId !== 1) {
    remember(player, { type: isPlunderer ? 7 : 8, ...other }, at);
    return report;
  }
  if (canRob) {
    const gathered = empty(player, at);
    const points = Math.floor((gathered * CONFIG.rob_reward) / 10_000);
    change(player, { owed: gathered - points });
    point.robbedTimes = (point.robbedTimes ?? 0) + 1;
    remember(player, { type: 3, ...other, points }, at);
  }
  if (!isPlunderer) losePoint(player, held, userId, at);
  changeArea(player, lev, area);
  return report;
});

function losePoint(player: Player, { point }: Held, userId: number, at: number): void {
  const owed = empty(player, at);
  leavePoint(player, userId);
  const protectEnd = at + CONFIG.protect_time * MINUTE;
  Object.assign(point, { userId, userInfo: holderOf(player, userId), protectEnd, robbedTimes: 0 });
  change(player, { owed, mineLayer: 0, mineId: 0, holdStart: 0 });
  remember(player, { type: 4, userId, nickname: point.userInfo!.nickname }, at);
}

function settle(player: Player, attack: Attack, report: BattleInfo): object {
  const { type, lev, area, point, onlyPlunder } = attack;
  const bWin = report.winTeamId === 1;
  if (type === GUARD) {
    if (!bWin) return { bWin, rewards: [] };
    change(player, { layer: lev, hangStart: recordOf(player).hangStart || Date.now() });
    return { bWin, rewards: player.gain(levelOf(lev).floor_reward) };
  }
  const battleUuid = keepVideo(report);
  if (!bWin) {
    const { userId, userInfo } = pointAt(player, lev, area, point);
    const other = userId && { userId, nickname: userInfo!.nickname };
    remember(player, { type: onlyPlunder ? 5 : 6, ...other, battleUuid });
    return { bWin, rewards: [] };
  }
  const ore = plunder(player, attack, battleUuid) + (onlyPlunder ? 0 : occupy(player, attack));
  changeArea(player, lev, area);
  return { bWin, rewards: gainOre(player, ore) };
}

/** What points bring, and how often they can be plundered, is counted by the day. */
function endDay(player: Player, at: number): void {
  const { holdStart } = recordOf(player);
  const owed = broughtBy(player, minedUntil(player, at));
  change(player, { owed, robTime: 0, dayTime: 0, holdStart: holdStart && at });
  for (const areas of Object.values(player.data.pvpMineData.floors)) {
    for (const { points } of Object.values(areas)) for (const point of points) point.robbedTimes = 0;
  }
}

/** The next season finds all points free; whoever was down there stays. */
function beginSeason(player: Player): void {
  player.data.pvpMineData = newWorld(player);
  change(player, { mineLayer: 0, mineId: 0, holdStart: 0, protectEnd: 0 });
}

export default feature({
  begin: (player) => ({ pvpMineData: newWorld(player) }),
  sample(player) {
    const now = Date.now();
    const world = newWorld(player);
    const own = world.floors[3][2].points[3];
    Object.assign(own, { userId: player.userId, userInfo: entrantOf(player), robbedTimes: 1, protectEnd: 0 });
    // Strong enough to come, and near enough for revenge.
    const [first, second] = [OTHERS[8], OTHERS[10]];
    const happened = [
      { type: 2, timeStamp: now - 300 * MINUTE },
      { type: 3, userId: first.userId, nickname: first.nickname, points: 36, timeStamp: now - 200 * MINUTE },
      { type: 7, userId: second.userId, nickname: second.nickname, timeStamp: now - 90 * MINUTE },
      { type: 4, userId: second.userId, nickname: second.nickname, timeStamp: now - 2_000 * MINUTE },
    ];
    return {
      pvpMineData: world,
      userData: {
        pvpMineData: {
          layer: 4,
          mineLayer: 3,
          mineId: 2,
          robTime: 1,
          hangStart: now - 400 * MINUTE,
          dayTime: 0,
          holdStart: now - 180 * MINUTE,
          protectEnd: 0,
          owed: 0,
          actionRecordMap: Object.fromEntries(happened.map((record, i) => [i + 1, record])),
        },
      },
    };
  },

  newDay(player) {
    raids.catchUp(player, (at) => endDay(player, at));
    if (hasTurned(player, SEASON)) beginSeason(player);
    player.push('on_pvp_mine_change', player.data.pvpMineData);
  },

  entered: raids.nowAndThen,

  routes: {
    'game.pvpMineHandler.enter': (player) => {
      const { mineLayer, mineId } = recordOf(player);
      const own = player.data.pvpMineData.floors[mineLayer]?.[mineId]?.points.find(
        ({ userId }) => userId === player.userId,
      );
      if (own) own.userInfo = ownCard(player);
      player.push('on_pvp_mine_change', player.data.pvpMineData);
    },

    'game.pvpMineHandler.getHookReward': (player) => {
      const { layer, hangStart } = recordOf(player);
      const time = hangStart ? Math.min(CONFIG.hang_max * MINUTE, Date.now() - hangStart) : 0;
      const interval = CONFIG.hang_interval * MINUTE;
      const num = layer ? levelOf(layer).floor_hook * Math.floor(time / interval) : 0;
      if (num > 0) change(player, { hangStart: Date.now() - (time % interval) });
      const all = num + empty(player);
      return all > 0 ? { rewardArr: gainOre(player, all) } : refuse(NOTHING_THERE);
    },

    'game.pvpMineHandler.getPointValue': takes({ userId: int }, (player, { userId }) => ({
      pointValue: gatheredOf(player, userId),
    })),

    'game.pvpMineHandler.battleStart': takes(
      { type: oneOf(GUARD, POINT), lev: count, area: int, point: int, onlyPlunder: oneOf(0, 1) },
      (player, attack) => {
        if (!isOpen(player)) refuse(CLOSED);
        if (attack.type === GUARD) attackGuard(player, attack.lev);
        else attackPoint(player, attack);
        attacks.set(player, attack);
      },
    ),

    'game.pvpMineHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const attack = attacks.get(player);
      const report = closeBattle(player, SCENE, mapId);
      return attack && report ? settle(player, attack, report) : refuse(NOTHING_THERE);
    }),
  },

  tables: {
    fb_mine_rank: BANDS,
    system_open: [{ id: 134, condition: 'level=30', icon: '', text: 'unlock_tip_level' }],
    fb_config: [{ type: 9, show_reward: [ORE], show_tips: 'mine_promise' }],
    fb_mine_lev: LEVELS,
    fb_minepoint_pos: Object.entries(LAYOUTS).map(([point_num, pos]) => ({ point_num: Number(point_num), pos })),
    fb_mine_config: Object.entries(CONFIG).map(([name, value]) => ({ name, value: [value] })),
    jump: [
      {
        id: MINE,
        unlock_id: 134,
        prefabPath: 'cmdOpen://pveMine',
        parentType: '',
        icon: 'pve',
        name: '5_pveMine_63',
      },
    ],
  },

  codes: {
    [CLOSED]: ['矿区当前未开放', 'The mine is closed now'],
    [TOO_WEAK]: ['战力不足', 'You need more power'],
    [PROTECTED]: ['该矿点处于保护中', 'This point is protected'],
    [NO_PLUNDERS]: ['无法继续掠夺', 'There is nothing more to plunder'],
    [NOTHING_THERE]: ['无法执行此操作', 'That isn’t possible'],
  },

  texts: {
    mine_promise: ['矿石资源', 'Ore'],
    jump_134: ['矿区', 'Mine'],
    '5_pveMine_1': ['矿区第{0}层', 'Mine floor {0}'],
    '5_pveMine_7': ['挑战第{0}层', 'To floor {0}'],
    '5_pveMine_8': ['需要战力 {0}', 'Takes a power of {0}'],
    '5_pveMine_10': ['收益+{0}%', 'Income +{0}%'],
    '5_pveMine_13': ['矿区守军', 'the mine’s defenders'],
    '5_pveMine_31': ['占领并掠夺', 'Take and plunder'],
    '5_pveMine_34': ['矿点价值', 'Worth'],
    '5_pveMine_44': ['{0}支队伍', 'Teams: {0}'],
    '5_pveMine_54': ['无矿点', 'none'],
    '5_pveMine_60': ['矿区守军', 'Defenders'],
    '5_pveMine_61': ['今日掠夺次数已用完', 'You have no plunders left today'],
    '5_pveMine_62': ['仅占领', 'Only take it'],
    '5_pveMine_63': ['矿区争夺', 'The mine'],
    '5_pveMine_65': [
      '你掠夺了{0}，获得<img src="{1}" width=26 height=26 click="item_info" param="{2}"/>{3}',
      'You plundered {0} for <img src="{1}" width=26 height=26 click="item_info" param="{2}"/>{3}',
    ],
    '5_pveMine_66': [
      '{0}掠夺了你，损失<img src="{1}" width=26 height=26 click="item_info" param="{2}"/>{3}',
      '{0} plundered you of <img src="{1}" width=26 height=26 click="item_info" param="{2}"/>{3}',
    ],
    '5_pveMine_67': ['你的矿点被{0}占领', '{0} has taken your point'],
    '5_pveMine_68': ['你占领了一个矿点', 'You have taken a point'],
    '5_pveMine_065': ['你掠夺{0}失败', 'You failed to plunder {0}'],
    '5_pveMine_068': ['你争夺{0}的矿点失败', 'You failed to take a point from {0}'],
    '5_pveMine_066': ['你击退了{0}的掠夺', 'You fought off {0}, who came to plunder'],
    '5_pveMine_067': ['你守住矿点，击退了{0}', 'You kept your point against {0}'],
    '5_pveMine_69': ['赛季剩余{0}天{1}小时', 'Season: {0}d {1}h left'],
    '5_pveMine_70': ['赛季剩余{0}小时{1}分', 'Season: {0}h {1}m left'],
    '5_pveMine_71': ['赛季剩余{0}分{1}秒', 'Season: {0}m {1}s left'],
    '5_pveMine_72': ['结算中 {0}', 'Being settled: {0}'],
    '5_pveMine_73': ['保护期内无法占领，剩余{0}', 'You are protected and can’t take points for {0}'],
    '5_pveMine_75': ['该矿点处于保护中', 'This point is protected'],
    '5_pveMine_77': ['累计收益', 'Gathered'],
    '5_pveMine_78': ['暂无可领取的收益', 'There is nothing to collect yet'],
    '5_pveMine_79': ['对方没有占领矿点', 'This player holds no point'],
    '5_pveMine_80': ['对方所在层数高于你的当前层数', 'This player is deeper down than you may go'],
    '5_pveMine_84': ['欢迎来到矿区，占领矿点获取更多收益', 'Welcome to the mine. Take a point to earn more'],
    '5_pveMine_87': ['矿区当前未开放', 'The mine is closed now'],
    '5_pveMine_91': ['对方今日已无法再被掠夺', 'This player can’t be plundered any more today'],
  },
});
