import { GarrisonAction } from '@/guild/war/GuildWarMap';
import { RankType } from '@/rankings/rankTypes';
import { int, listOf, oneOf, optional, takes, text } from '../../args';
import { npcGroup } from '../../battle/monsters';
import { Deed, tell } from '../../deeds';
import { feature, type Row, refuse, table } from '../../feature';
import { cells } from '../../guildWar/map';
import { CENSUS, ENTRUST_CD, MODES, PEACE, PEACE_ROUNDS, SIGN_UP, TICK, WAR } from '../../guildWar/season';
import { baseDataOf, battleDataOf, ownTeams } from '../../guildWar/teams';
import {
  ACTIONS,
  catchUp,
  countAction,
  GAIN,
  goOn,
  isBusy,
  isInReach,
  isProtected,
  meritsOf,
  pointsOf,
  send,
  signUp,
  tellWar,
  topKind,
  warOf,
  whenSeasonEnds,
} from '../../guildWar/war';
import { later } from '../../later';
import { forMembers, mailLeaving } from '../../members';
import { DELETED } from '../../merge';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace, payPart, payPlace, rewardFor } from '../../prizes';
import { placeIn, ranking } from '../../rankings';
import { beginAnew, receiveTasks, tasks } from '../economy/tasks';
import { change, guildOf, guildsWith, isOfficer, known, membersWith, onJoin } from './guild';

/*
 * The season's war of the guilds over a map; WAR_SPEED makes it a matter of minutes.
 */

const NOT_NOW = 24_001;
const NOT_ALLOWED = 24_002;
const OUT_OF_REACH = 24_003;
const BUSY = 24_004;
const NO_ACTIONS = 24_005;
const NO_TEAM = 24_006;
const NO_WIPE_OUTS = 24_007;
const ENOUGH_COMMANDERS = 24_008;
const DEFENDED = 24_009;
const TOO_SMALL = 24_010;

const COMMANDERS = 3;
const WIPE_OUTS = [2, 4, 6, 8, 10];
const TEAMS = [
  [5, 1],
  [5, 3],
  [5, 5],
  [5, 8],
  [5, 12],
] as const;
/** What a guild needs to take part: the smallest of all do. */
const GUILD_LEVEL = 1;
const MEMBERS = 3;

const KINDS = [
  // picture, names
  ['', '公会驻地', 'Guild base'],
  ['build2', '前哨', 'Outpost'],
  ['build3', '矿场', 'Mine'],
  ['build4', '雷达站', 'Radar station'],
  ['build5', '能源塔', 'Power tower'],
  ['build6', '要塞', 'Fortress'],
  ['buildBig', '星际枢纽', 'Star hub'],
  ['build1', '陨石带', 'Debris field'],
] as const;
const GUARD_LEVELS = [0, 20, 28, 36, 44, 52, 70, 0];

const TIERS = [
  // points, names
  [0, '新星', 'Nova'],
  [100, '流星', 'Meteor'],
  [250, '彗星', 'Comet'],
  [450, '恒星', 'Star'],
  [700, '银河', 'Galaxy'],
] as const;

const quests = tasks([
  [24_101, 24, Deed.sendAttack, 1, '派出进攻驻军1次', 'Send a team to attack', [{ id: DIAMOND, num: 30 }]],
  [24_102, 24, Deed.sendAttack, 5, '派出进攻驻军5次', 'Send 5 teams to attack', [{ id: DIAMOND, num: 60 }]],
  [24_111, 24, Deed.wipeOut, 2, '完成扫荡2次', 'Wipe out 2 enemies', [{ id: GOLD, num: 20_000 }], 0, 2],
  [
    24_121,
    24,
    Deed.sendAttackInWar,
    // Each team goes once.
    3,
    '战争阶段派出进攻驻军3次',
    'Send 3 teams during the war',
    [{ id: DIAMOND, num: 100 }],
  ],
  [24_131, 24, Deed.wipeOut, 10, '累计扫荡10次', 'Wipe out 10 enemies', [{ id: DIAMOND, num: 80 }], 0, 2],
]);

const bands = (tier: number, item: number, best: number) =>
  byPlace([1, 2, 3, 4, 11], 0, (i) => ({
    rank_type: tier,
    reward: [{ id: item, num: Math.round((best * tier) / (i + 1)) }],
  }));

ranking(RankType.guildWar, { contestants: (player) => membersWith(player, meritsOf(player)) });
ranking(RankType.guildWarGuilds, {
  contestants: (player) => guildsWith(player, ({ guildId }) => pointsOf(player, guildId)),
});

const ownWar = (player: Player) => guildOf(player).guildGVGData!;
const BANDS = {
  gvgGuildReward: TIERS.flatMap((_, i) => bands(i + 1, DIAMOND, 300)),
  gvgPersonalReward: TIERS.flatMap((_, i) => bands(i + 1, GOLD, 48_000)),
};
const tierReward = (tier: number) => [{ id: DIAMOND, num: 100 * tier }];
const COMMANDERS_REWARD = [
  { id: DIAMOND, num: 50 },
  { id: GOLD, num: 30_000 },
];

whenSeasonEnds.push((player) => beginAnew(player, quests.ids));
for (const id of quests.ids) mailLeaving((player) => receiveTasks(player, [id]));

/** A season pays for the guild's tier, for places within it, and commanders besides. */
whenSeasonEnds.push((player) => {
  const { bSignUp, point = 0, commanderMap = {} } = ownWar(player);
  if (!bSignUp) return;
  const tier = TIERS.findLastIndex(([need]) => need <= point) + 1;
  const [guilds, members] = [placeIn(RankType.guildWarGuilds, player), placeIn(RankType.guildWar, player)];
  const ofTier = (rows: Row[]) => rows.filter(({ rank_type }) => rank_type === tier);
  payPart(player, `gvg_rank_${tier}`, tierReward(tier));
  payPlace(player, 'guildWar_guilds', guilds, rewardFor(guilds, ofTier(BANDS.gvgGuildReward)));
  payPlace(player, 'guildWar_members', members, rewardFor(members, ofTier(BANDS.gvgPersonalReward)));
  if (player.userId in commanderMap) payPart(player, 'guildWar_commander', COMMANDERS_REWARD);
});

const statusNow = (player: Player): number => warOf(player).record.status ?? 0;

function requireRight(player: Player): void {
  if (!isOfficer(player)) refuse(NOT_ALLOWED);
}

/** How long the master thinks about it, in seconds. */
const ANSWER = 5;

function makeCommander(player: Player, userId: number): void {
  if (Object.keys(ownWar(player).commanderMap ?? {}).length >= COMMANDERS) refuse(ENOUGH_COMMANDERS);
  change(player, {
    guildGVGData: { applyCommanderMap: { [userId]: DELETED }, commanderMap: { [userId]: 1 } },
  });
}

const unlockedTeams = (player: Player): number => {
  const stars = Object.values(player.data.userData.heroStarMap);
  return TEAMS.filter(([star, num]) => stars.filter((own) => own >= star).length >= num).length;
};

interface Order {
  id: number;
  x: number;
  y: number;
  userId: number;
  index: number;
}

/** The player commands the own teams, and as a commander those that others have entrusted. */
function mayCommand(player: Player, { id, userId, index }: Order): void {
  const { commanderMap = {}, entrustMap = {} } = ownWar(player);
  if (id !== guildOf(player).guildId) refuse(NOT_ALLOWED);
  if (userId === player.userId) {
    if (index >= unlockedTeams(player) || !ownTeams(player)[index]) refuse(NO_TEAM);
    return;
  }
  const until = entrustMap[userId]?.[index] ?? -1;
  if (!(player.userId in commanderMap) || !(until === 0 || until > Date.now())) refuse(NOT_ALLOWED);
}

function place(player: Player, order: Order, side: 'atkGarrisonMap' | 'defGarrisonMap'): void {
  const { x, y, userId, index, id: guildId } = order;
  const status = statusNow(player);
  if (!ownWar(player).bUnlock || (status !== 21 && status !== 31)) refuse(NOT_NOW);
  mayCommand(player, order);
  const key = `${x}-${y}`;
  const { map = {}, garrisonCountMap = {} } = warOf(player).record.mapDataMap ?? {};
  const team = { guildId, userId, index };
  if (isBusy(player, team)) refuse(BUSY);
  if (side === 'defGarrisonMap') {
    if (map[key]?.guildId !== guildId) refuse(OUT_OF_REACH);
    send(player, key, side, { ...team, action: GarrisonAction.committed });
    return;
  }
  const used = garrisonCountMap[userId]?.[index] ?? 0;
  if (used >= ACTIONS) refuse(NO_ACTIONS);
  if (isProtected(player, key)) refuse(DEFENDED);
  if (!isInReach(player, guildId, key)) refuse(OUT_OF_REACH);
  send(player, key, side, team);
  countAction(player, team);
  tell(player, Deed.sendAttack);
  if (status > 30) tell(player, Deed.sendAttackInWar);
}

onJoin.push(tellWar);

const ORDER = { id: int, x: int, y: int, userId: int, index: int };

export default feature({
  /** Whoever logs in reads the war as it then stands. */
  begin(player) {
    const record = () => (player.data.userData.guildId ? warOf(player).record : {});
    Object.defineProperty(player.data, 'gvgData', { enumerable: true, get: record });
    return {};
  },
  sample: () => ({ userData: { userGVGData: { wipeOutCount: 1 } } }),

  /** Also before a login, which reads it. */
  settled: (player) => player.data.userData.guildId && catchUp(player),
  entered: (player) => player.whileOnline(TICK, () => player.data.userData.guildId && goOn(player)),

  routes: {
    ...forMembers({
      'game.gvgHandler.signUp': takes({ id: int }, (player) => {
        requireRight(player);
        if (statusNow(player) !== 11) refuse(NOT_NOW);
        if (Object.keys(guildOf(player).userMap).length < MEMBERS) refuse(TOO_SMALL);
        signUp(player);
      }),

      /** Where others decide, they agree as long as there is room. */
      'game.gvgHandler.applyCommander'(player) {
        change(player, { guildGVGData: { applyCommanderMap: { [player.userId]: 1 } } });
        if (isOfficer(player)) return;
        later(ANSWER, () => ownWar(player).applyCommanderMap?.[player.userId] && makeCommander(player, player.userId));
      },

      'game.gvgHandler.agreeCommander': takes({ userId: int }, (player, { userId }) => {
        requireRight(player);
        if (!ownWar(player).applyCommanderMap?.[userId]) refuse(NOT_NOW);
        makeCommander(player, userId);
      }),

      'game.gvgHandler.refuseCommander': takes({ userId: int }, (player, { userId }) => {
        requireRight(player);
        change(player, { guildGVGData: { applyCommanderMap: { [userId]: DELETED } } });
      }),

      'game.gvgHandler.atkGarrison': takes(ORDER, (player, order) => place(player, order, 'atkGarrisonMap')),
      'game.gvgHandler.defGarrison': takes(ORDER, (player, order) => place(player, order, 'defGarrisonMap')),

      'game.gvgHandler.entrust': takes({ index: int }, (player, { index }) => setEntrust(player, index, 0)),
      'game.gvgHandler.cancelEntrust': takes({ index: int }, (player, { index }) =>
        setEntrust(player, index, Date.now() + ENTRUST_CD * 1000),
      ),

      'game.gvgHandler.pveWipeOut': takes({ mapId: oneOf('18'), index: int, gvgMapId: int }, (player, { index }) => {
        if (!ownWar(player).bUnlock || ![21, 22, 31, 32].includes(statusNow(player))) refuse(NOT_NOW);
        if (!ownTeams(player)[index]) refuse(NO_TEAM);
        const { wipeOutCount } = player.data.userData.userGVGData as { wipeOutCount: number };
        if (wipeOutCount >= (WIPE_OUTS[unlockedTeams(player) - 1] ?? 0)) refuse(NO_WIPE_OUTS);
        player.changeUser({ userGVGData: { wipeOutCount: wipeOutCount + 1 } });
        tell(player, Deed.wipeOut);
        return { rewards: player.gain(wipeOutReward(topKind(player))) };
      }),
    }),

    'game.currencyHandler.getBattleDataList': takes(
      { userIdArr: listOf(text), scene: oneOf(18) },
      (player, { userIdArr }) => ({ battleDataArr: userIdArr.map((id) => battleDataOf(player, Number(id))) }),
    ),
    'game.currencyHandler.getUserBaseDataList': takes(
      { userIdArr: listOf(int), scene: optional(int), defaultScene: optional(int), pickKeyArr: optional(listOf(text)) },
      (player, { userIdArr, scene }) => ({ userBaseDataArr: userIdArr.map((id) => baseDataOf(player, id, scene)) }),
    ),
    'game.currencyHandler.getGuildBaseDataList': takes({ guildIdArr: listOf(int) }, (player, { guildIdArr }) => ({
      guildBaseDataArr: known(player)
        .filter(({ guildId }) => guildIdArr.includes(guildId))
        .map(({ guildId, name, flag }) => ({ guildId, name, flag: flag || '1-1' })),
    })),
  },

  tables: {
    gvgConfig: Object.entries({
      // Newcomers are offered servers that have just opened.
      gvg_unlock_serverDay: [1],
      gvg_unlock_guild_lv: [GUILD_LEVEL],
      gvg_unlock_guild_sum: [MEMBERS],
      gvg_season_day: [10],
      gvg_enroll_time: [SIGN_UP],
      gvg_enroll_census: [CENSUS],
      gvg_peace_round: [PEACE_ROUNDS],
      gvg_peace_mode: [...MODES],
      gvg_peace_time: PEACE,
      gvg_war_round: [1],
      gvg_war_mode: [...MODES],
      gvg_war_time: WAR,
      gvg_peace_task_group: [1, 2],
      gvg_war_task_group: [3, 4],
      gvg_peace_reward: [{ id: DIAMOND, num: 100 }],
      gvg_war_reward: [{ id: DIAMOND, num: 200 }],
      gvg_team_unlock: TEAMS.map((pair) => [...pair]),
      gvg_team_actionNum: [ACTIONS],
      gvg_wipe_out: WIPE_OUTS,
      gvg_entrust_cd: [ENTRUST_CD],
      gvg_commander_num: [COMMANDERS],
      gvg_commander_reward: COMMANDERS_REWARD,
      gvg_tips_reward: [{ id: DIAMOND }, { id: 1011 }, { id: GOLD }],
    }).map(([id, value]) => ({ id, value })),
    gvgRank: TIERS.map(([point], i) => ({
      id: i + 1,
      point,
      reward: tierReward(i + 1),
      guild_num: 8,
      guild_coordinate: [],
      gvg_rank_ico: `tier${i + 1}`,
      gvg_map_size: [49, 45],
      gvg_map_id: 1,
    })),
    gvgStrategic: KINDS.map(([modle], i) => ({
      id: i + 1,
      lv: i > 0 && i < 7 ? i : 0,
      point: GAIN[i + 1] ?? 0,
      modle,
      name: `gvg_kind${i + 1}`,
      npc: GUARD_LEVELS[i] ? npcGroup(GUARD_LEVELS[i], i === 6 ? 2 : 0) : 0,
      wipe_out: 1,
      wipe_out_reward: wipeOutReward(i + 1),
      occupy_reward: [],
    })),
    gvgMap: cells.map(({ x, y, type }) => ({ id_x: x, id_y: y, strategic_type: type, map_id: 1 })),
    gvgTask: table(
      ['group', 'task_id'],
      [1, 1, 2, 3, 4].map((group, i) => [[group], quests.tables.task[i].id]),
    ),
    ...BANDS,
    ...quests.tables,
  },

  texts: {
    ...quests.texts,
    guildWar_guilds: ['星域争夺·公会', 'Sector war, guilds'],
    guildWar_members: ['星域争夺·个人', 'Sector war, players'],
    guildWar_commander: ['星域争夺指挥官', 'Commander in the sector war'],
    ...Object.fromEntries(KINDS.map(([, cn, en], i) => [`gvg_kind${i + 1}`, [cn, en]])),
    ...Object.fromEntries(TIERS.map(([, cn, en], i) => [`gvg_rank_${i + 1}`, [cn, en]])),
    '7_guild59': ['报名阶段', 'Sign-up'],
    '7_guild165': ['统计阶段', 'Census'],
    '7_guild166': ['和平期·部署', 'Peace: orders'],
    '7_guild167': ['和平期·交战', 'Peace: battles'],
    '7_guild168': ['和平期·休整', 'Peace: rest'],
    '7_guild169': ['战争期·部署', 'War: orders'],
    '7_guild170': ['战争期·交战', 'War: battles'],
    '7_guild171': ['战争期·休整', 'War: rest'],
    '7_guild194': ['距报名结束', 'Sign-up ends in'],
    '7_guild195': ['距和平期开始', 'Peace begins in'],
    '7_guild139': ['距下轮部署', 'Next orders in'],
    '7_guild140': ['距交战开始', 'Battles begin in'],
    '7_guild141': ['距休整开始', 'Rest begins in'],
    '7_guild142': ['距战争期部署', 'War orders in'],
    '7_guild143': ['距战争交战', 'War battles in'],
    '7_guild144': ['距战争休整', 'War rest in'],
    '7_guild184': ['距赛季结束', 'Season ends in'],
    // The main screen.
    '7_guild99': ['报名参战', 'Sign up'],
    '7_guild145': ['已报名', 'Signed up'],
    '4_guild109': ['进入战场', 'To the map'],
    '7_guild123': ['公会未参加本赛季', 'Your guild is not in this season'],
    '7_guild175': ['战事已结束', 'Battles are over'],
    '7_guild104': ['报名成功', 'Your guild has signed up'],
    '7_guild164': ['只有会长和副会长可以报名', 'Only the master and vice masters can sign up'],
    '7_guild96': ['赛季积分 {0}', 'Season points {0}'],
    '7_guild63': ['第 {0} 赛季', 'Season {0}'],
    '7_guild162': ['{0}  {1}/{2} {3} － {4}/{5} {6}', '{0}  {1}/{2} {3} – {4}/{5} {6}'],
    // Points.
    gvg_strategic_1: ['无法前往该区域', 'Nobody can go there'],
    '7_guild156': ['{0} [{1}]', '{0} [{1}]'],
    '7_guild91': ['据点积分 {0}', 'Worth {0} points'],
    '7_guild92': ['占领公会 {0}', 'Held by {0}'],
    '7_guild105': ['无', 'nobody'],
    '7_guild108': ['防守驻军 {0}', 'Defenders {0}'],
    '7_guild109': ['进攻驻军 {0}', 'Attackers {0}'],
    '7_guild110': ['守卫 {0}', 'Guards {0}'],
    '7_guild160': ['空闲队伍 {0}', 'Idle teams {0}'],
    '7_guild6': ['公会战', 'Guild war'],
    gvg_explain3: [
      '部署阶段：派遣队伍进攻相邻据点，或驻守己方据点。\n交战阶段：双方驻军自动战斗，胜者占领据点。\n和平期只能进攻没有玩家驻守的据点。',
      'Orders: send teams against points beside your own, or to defend those that you hold.\nBattles: the teams fight by themselves, and the winners hold the point.\nIn peace only points without defending players can be attacked.',
    ],
    // Teams.
    '7_guild95': ['可用队伍 {0}', 'Available teams {0}'],
    '7_guild126': ['拥有{0}种{1}星以上机体后解锁 {2}', 'Kinds of units with {1} stars or more: {0} {2}'],
    '7_guild128': ['委托指挥官', 'Entrust'],
    '7_guild178': ['委托中', 'Entrusted'],
    '7_guild188': ['收回中 {0}', 'Back in {0}'],
    '7_guild158': [
      '确定收回该队伍吗？{0}小时内指挥官仍可调遣。',
      'Call the team back? Commanders keep it for another {0}h.',
    ],
    '7_guild89': ['据点 [{0}]', 'Point [{0}]'],
    '7_guild86': ['扫荡', 'Wipe out'],
    '7_guild129': ['设置编队', 'Set it up'],
    '7_guild114': ['驻守中', 'Stationed'],
    '7_guild112': ['部署阶段才能派遣队伍', 'Teams can be sent only in a stage of orders'],
    gvg_code_13: ['该队伍的行动次数已用完', 'This team can do no more in this stage'],
    '7_guild132': ['扫荡次数已用完', 'No wipe-outs are left'],
    gvg_tips_01: ['当前阶段无法扫荡', 'There are no wipe-outs in this stage'],
    // Tiers, rankings and tasks.
    '7_guild172': ['积分 {0}', 'Score {0}'],
    '7_guild173': ['个人排名', 'Players'],
    '7_guild174': ['公会排名', 'Guilds'],
    '7_guild73': ['公会数量', 'Guilds'],
    '7_guild74': ['{0}段位奖励', 'Rewards: {0}'],
    // Commanders.
    '7_guild100': ['你已提交申请', 'You have applied already'],
    '7_guild101': ['你已经是指挥官', 'You are a commander already'],
    '7_guild125': ['指挥官人数已满', 'There are enough commanders'],
    gvg_explain_1: [
      '指挥官可以调遣成员委托的队伍。\n由会长或副会长批准申请，赛季结束时可获得额外奖励。',
      'Commanders may send the teams that members entrust to them.\nThe master and vice masters decide on applications. Commanders get a reward at the end of the season.',
    ],
    // Reports.
    '7_guild115': ['攻占成功', 'and won'],
    '7_guild116': ['进攻失败', 'and was beaten'],
    '7_guild117': ['防守成功', 'and was held off'],
    '7_guild118': ['据点失守', 'and won'],
    gvg_war_report_1: ['【{0}】{1} 进攻了 {2}，{3}', '[{0}] {1} attacked {2} {3}'],
    gvg_war_report_2: ['【{0}】进攻了 {1} 驻守的 {2}，{3}', '[{0}] attacked {1} of {2} {3}'],
  },

  codes: {
    [NOT_NOW]: ['当前阶段无法进行此操作', 'This can’t be done in the present stage'],
    [NOT_ALLOWED]: ['你没有权限进行此操作', 'You are not allowed to do this'],
    [OUT_OF_REACH]: ['该据点不在可到达范围内', 'Your guild can’t reach this point'],
    [BUSY]: ['该队伍已在驻守中', 'This team is stationed already'],
    [NO_ACTIONS]: ['该队伍的行动次数已用完', 'This team can do no more in this stage'],
    [NO_TEAM]: ['该队伍尚未编成', 'There is no such team yet'],
    [NO_WIPE_OUTS]: ['扫荡次数已用完', 'No wipe-outs are left'],
    [ENOUGH_COMMANDERS]: ['指挥官人数已满', 'There are enough commanders'],
    [TOO_SMALL]: [`公会有${MEMBERS}名成员后才能报名`, `A guild needs ${MEMBERS} members to sign up`],
    [DEFENDED]: ['和平期不能进攻有玩家驻守的据点', 'In peace you can’t attack points that players defend'],
  },
});

function setEntrust(player: Player, index: number, value: number): void {
  if (!ownTeams(player)[index]) refuse(NO_TEAM);
  const own = [...(ownWar(player).entrustMap?.[player.userId] ?? [])];
  for (let i = 0; i <= index; i++) own[i] ??= -1;
  own[index] = value;
  change(player, { guildGVGData: { entrustMap: { [player.userId]: own } } });
}

function wipeOutReward(kind: number) {
  return [
    { id: GOLD, num: 2_000 * kind },
    { id: 1011, num: 2 * kind },
  ];
}
