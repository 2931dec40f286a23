import { pick, sortBy, sum } from 'es-toolkit';
import type { AdventureBattleRecord, AdventureGuildState, AdventureServerSlot } from '@/guild/adventure/adventureState';
import type { AdventureFight } from '@/guild/adventure/guildAdventureHelper';
import { RankType } from '@/rankings/rankTypes';
import { flag, int, listOf, oneOf, takes, text } from '../../args';
import { closeBattle, damageOf, fightBattle } from '../../battle/battles';
import { type Ability, filled } from '../../battle/effects';
import { groupCombat, npcGroup } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { ruledBy } from '../../battle/rules';
import { Deed, tell } from '../../deeds';
import { HOUR } from '../../durations';
import { feature, refuse } from '../../feature';
import { forMembers, mailLeaving } from '../../members';
import { DELETED, EMPTIED, into } from '../../merge';
import { forever, hasTurned, keptFor, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { byPlace, prizes } from '../../prizes';
import { placeIn, ranking } from '../../rankings';
import { dayStart, refreshDay, refreshWeek, weekday } from '../../refreshDay';
import { claimFor } from '../../unclaimed';
import { change, guildOf, isOfficer, levelOf, membersWith, oneInGuilds, othersIn, sharedOut } from './guild';

/*
 * The guild's weekly adventure, with the sample player's guild in the middle of its first stage.
 */

const NOT_NOW = 23_021;
const NO_FIGHTS = 23_022;
const NO_BOXES = 23_023;

const SCENE = 20;
const FIGHTS = 5;
/** On Monday with the daily reset, and on Sunday. */
const [OPENS_AT, SETTLED_AT] = [5, 22];
const CONTRIBUTION = 6;

/** S the start, o a small slot, E an elite, G a guard, X the boss: these three take the cells below and beside them. */
const MAP = `
. . . . . . . . . . . . .
. . . . . . . . . . . . .
. . . . . X x . . . . . .
. . . . . x x . . . . . .
. . . o o o o o o . . . .
. . o G g o . o G g o . .
. . o g g o . o g g o . .
. . o o o o o o o o o . .
. E e o . G g . o E e . .
. e e o o g g o o e e . .
. o o . o o o o . o o . .
. . o o o . . o o o . . .
. . . . o o o o . . . . .
. . . . . o S o . . . . .`;
/** It comes where no slot was. */
const ENDLESS = '7-7';

const ENEMIES = [
  // id, kind, unit, strength, names
  [11, 1, 20401, 30, '巡逻哨兵', 'Patrol'],
  [12, 1, 21404, 34, '游荡猎手', 'Stray hunter'],
  [13, 1, 22402, 38, '废土工蜂', 'Waste drone'],
  [21, 2, 21403, 48, '精英突击者', 'Elite raider'],
  [31, 3, 23403, 60, '熔炉守卫', 'Forge guard'],
  [41, 4, 23401, 80, '夜幕统领', 'Lord of dusk'],
  [51, 4, 22406, 120, '无尽断罪者', 'Endless condemner'],
] as const;
const DIFFICULTIES = [1, 2, 3] as const;
const GUARD = 31;
const BOSS = 41;
const ENDLESS_ENEMY = 51;

const STAGES = [
  // guild level, clears of the stage before, morale, how strong its enemies are against the first ones, names
  [3, 0, 200, 1, '外环废墟', 'Outer ruins'],
  [5, 1, 300, 1.35, '熔岩裂谷', 'Lava rift'],
  [6, 2, 400, 1.7, '寂静冰原', 'Silent ice'],
  [8, 3, 500, 2.1, '深空核心', 'Deep core'],
] as const;
const GOAL = 100;

/** The ids of a stage's enemies are those of the first one's, and so many more for each stage. */
const APART = 100;
const idIn = (stage: number, kind: number): number => APART * (stage - 1) + kind;
const kindOf = (enemyId = 0): number => enemyId % APART;
const enemies = STAGES.flatMap(([, , , stronger], i) =>
  ENEMIES.map(([kind, enemy_type, monster, strength]) => {
    const npc = DIFFICULTIES.map((difficulty) => npcGroup(strength * stronger * (0.6 + 0.2 * difficulty)));
    const name = `adventure_enemy${kind}`;
    return { enemy_id: idIn(i + 1, kind), enemy_type, monster, name, npc, power: npc.map(groupCombat) };
  }),
);
const enemyBy = (enemyId: number) => enemies.find(({ enemy_id }) => enemy_id === enemyId) ?? refuse(NOT_NOW);

/** What the members' activity brings the guild: enough for the first two stages each week. */
const MORALE_A_DAY = 60;

/** What is in the boxes, one after another. */
const TREASURES: readonly ItemAmount[] = [
  { id: DIAMOND, num: 50 },
  { id: GOLD, num: 30_000 },
  { id: 1011, num: 20 },
  { id: 1002, num: 15 },
];
const GUARD_BOXES = 3;
/** Boxes for a boss that falls within so many hours: members have five days of fights at the least before they reach it. */
const BOSS_BOXES = [
  [120, 2],
  // Whenever it falls in the week.
  [168, 1],
] as const;

const BUFFS: readonly (Ability & { id: number; attribute: string })[] = [
  {
    id: 1,
    attribute: 'attr_atk',
    text: ['全体机体攻击 +{0}%', 'Attack of all units +{0}%'],
    does: { what: 'atk', by: 3 },
  },
  {
    id: 2,
    attribute: 'attr_hp_max',
    text: ['全体机体生命 +{0}%', 'Hull of all units +{0}%'],
    does: { what: 'hull', by: 5 },
  },
  {
    id: 3,
    attribute: 'attr_def',
    text: ['全体机体防御 +{0}%', 'Armour of all units +{0}%'],
    does: { what: 'def', by: 4 },
  },
];

const cells = MAP.trim()
  .split('\n')
  .flatMap((line, row) => line.split(' ').map((mark, column) => ({ mark, row: row + 1, column: column + 1 })))
  .filter(({ mark }) => 'SoEGX'.includes(mark));
const keyOf = ({ row, column }: { row: number; column: number }): string => `${row}-${column}`;
const FIRST = ['14-6', '14-8', '13-7'];

const enemyAt = (mark: string, i: number): number => ({ S: 0, o: 11 + (i % 3), E: 21, G: GUARD, X: BOSS })[mark] ?? 0;

const slotsOf = (stage: number): Record<string, AdventureServerSlot> => ({
  ...Object.fromEntries(
    cells.map((cell, i) => {
      const buffId = 'EG'.includes(cell.mark) ? 1 + (i % BUFFS.length) : 0;
      const kind = enemyAt(cell.mark, i);
      return [keyOf(cell), { clear: 0, enemyId: kind && idIn(stage, kind), buffId, addBuff: [], userMap: {} }];
    }),
  ),
  [ENDLESS]: { clear: 0, enemyId: idIn(stage, ENDLESS_ENEMY), buffId: 0, addBuff: [], userMap: {} },
});

const named = (i: number) => pick(oneInGuilds(i), ['userId', 'nickname']);

/** A few hours after the start, which is no earlier than the week's. */
export function runningAdventure({ userId, data }: Player): AdventureGuildState {
  const now = Date.now();
  const beginTime = Math.max(now - 4 * HOUR, dayStart(refreshDay() + 1 - weekday()));
  const ago = (part: number): number => now - part * (now - beginTime);
  const mapData = slotsOf(1);
  // From the start upwards.
  const cleared = ['14-6', '14-8', '13-7', '13-6', '13-5', '13-8', '12-5', '12-8', '11-7', '11-6', '9-6'];
  const fought: Omit<AdventureBattleRecord, 'timeStamp'>[] = cleared.map((xy, i) => {
    return { ...named(i % 4), xy, difficulty: DIFFICULTIES[i % 3] };
  });
  for (const { xy, userId: member } of fought) {
    const slot = mapData[xy];
    Object.assign(slot, { clear: 1, addBuff: slot.buffId ? [slot.buffId] : [], userMap: { [member]: GOAL } });
  }
  const helper = named(1);
  mapData['12-4'].userMap = { [helper.userId]: 20, [userId]: 35 };
  fought.push(
    { ...helper, xy: '12-4', difficulty: 1 },
    { userId, nickname: String(data.userData.nickname), xy: '12-4', difficulty: 2 },
  );
  const records = fought.map((fight, i) => ({
    ...fight,
    timeStamp: ago(1 - (i + 1) / (fought.length + 1)),
  }));
  const box = { ...named(1), timeStamp: ago(0.02), rewards: [TREASURES[0]] };
  return {
    advMapId: 1,
    status: 0,
    beginTime,
    moralePoint: 260,
    clearCountMap: { 1: 1 },
    mapData,
    signMap: { '12-4': 1 },
    battleRecordMap: Object.fromEntries(records.map((record, i) => [`r${i}`, record])),
    boxRecordMap: { b0: box },
    killMemberList: [],
    killBossTime: 0,
  };
}

const adventureOf = (player: Player): AdventureGuildState => guildOf(player).adventureData!;

/** Each cleared slot brings its buff, also one that there is already. */
ruledBy(SCENE, (player) => {
  const gained = Object.values(adventureOf(player).mapData ?? {}).flatMap(({ clear, addBuff }) =>
    clear ? (addBuff ?? []) : [],
  );
  return { own: gained.map((buff) => BUFFS.find(({ id }) => id === buff)!.does) };
});

interface Opened {
  openBoxCount: number;
  guardRewardBoxCount: number;
}
const ownOf = (player: Player) => player.data.userData.guildAdventureData as Opened & { battleCount: number };

const fights = new WeakMap<Player, AdventureFight>();

ranking(RankType.adventure, {
  contestants(player) {
    const done: Record<string, number> = {};
    for (const { userMap = {} } of Object.values(adventureOf(player).mapData ?? {})) {
      for (const [userId, scored] of Object.entries(userMap)) done[userId] = (done[userId] ?? 0) + scored;
    }
    return membersWith(player, done);
  },
});

/** The damage to the endless boss of each guild, since its stage has begun. */
const endless = keptFor(forever, () => new Map<number, number>());
battlesCountFor(weekly, SCENE, 'game.adventureHandler.battleEnd');
/** What the others do to the endless boss in an hour. */
const OTHERS_DAMAGE = 90_000;
ranking(RankType.adventureBoss, {
  contestants(player) {
    const { killBossTime } = adventureOf(player);
    const hours = killBossTime ? (Math.min(Date.now(), settledAfter(killBossTime)) - killBossTime) / HOUR : 0;
    const own = endless(player).get(guildOf(player).guildId) ?? 0;
    return membersWith(player, sharedOut(player, own, hours * OTHERS_DAMAGE));
  },
});

const BANDS = STAGES.flatMap((_, stage) =>
  [1, 2].flatMap((id) =>
    byPlace([1, 2, 3, 4, 11], 0, (band) => ({
      stage_id: stage + 1,
      id: String(id),
      // In one list, so that the mail brings all that is shown.
      reward: [
        { id: DIAMOND, num: (6 - band) * 30 * (stage + 1) },
        ...(id === 2 ? [{ id: CONTRIBUTION, num: (6 - band) * 20 }] : []),
      ],
      contribution: 0,
    })),
  ),
);
for (const [i] of STAGES.entries()) {
  /** The stage has to be of the week that ends. */
  const placeIf = (ranking: RankType) => (player: Player) => {
    const isOfWeek = adventureOf(player).advMapId === i + 1 && isBegun(player, player.day);
    return player.data.userData.guildId && isOfWeek ? placeIn(ranking, player) : 0;
  };
  const ofStage = (id: string) => BANDS.filter((band) => band.stage_id === i + 1 && band.id === id);
  prizes(placeIf(RankType.adventure), 'adventure_ranks', weekly, ofStage('1'));
  prizes(placeIf(RankType.adventureBoss), 'adventure_bossRanks', weekly, ofStage('2'));
}

/** The boxes that wait for a member: those of beaten guards, and those of a boss that fell soon. */
function boxesOf(player: Player): { ofGuards: number; ofBoss: number } {
  const { mapData = {}, beginTime = 0, killBossTime = 0, killMemberList = [] } = adventureOf(player);
  const { openBoxCount, guardRewardBoxCount } = ownOf(player);
  const guards = Object.values(mapData).filter(({ clear, enemyId }) => clear && kindOf(enemyId) === GUARD).length;
  const hours = Math.ceil((killBossTime - beginTime) / HOUR);
  const hasPart = killMemberList.includes(player.userId) && guardRewardBoxCount === 0;
  return {
    ofGuards: Math.max(0, Math.min(GUARD_BOXES, guards) - openBoxCount),
    ofBoss: hasPart ? (BOSS_BOXES.find(([limit]) => hours <= limit)?.[1] ?? 0) : 0,
  };
}

const NONE: Opened = { openBoxCount: 0, guardRewardBoxCount: 0 };
/** In each guild. */
const openedIn = keptFor(forever, () => new Map<number, Opened>());

function countBoxes(player: Player, opened: Opened): void {
  openedIn(player).set(guildOf(player).guildId, opened);
  player.changeUser({ guildAdventureData: opened });
}

/** Opens all that there are. */
function openBoxes(player: Player): { rewards: readonly ItemAmount[] } {
  const { openBoxCount, guardRewardBoxCount } = ownOf(player);
  const { ofGuards, ofBoss } = boxesOf(player);
  if (ofGuards + ofBoss === 0) refuse(NO_BOXES);
  const opened = { openBoxCount: openBoxCount + ofGuards, guardRewardBoxCount: guardRewardBoxCount + ofBoss };
  countBoxes(player, opened);
  const found = Array.from({ length: ofGuards + ofBoss }, (_, i) => TREASURES[(openBoxCount + i) % 4]);
  const rewards = player.gain(found);
  const { userId, data } = player;
  const record = { userId, nickname: data.userData.nickname, timeStamp: Date.now(), rewards };
  change(player, { adventureData: { boxRecordMap: { [`b${Date.now()}`]: record } } });
  return { rewards };
}
mailLeaving(openBoxes);

/** Wears an enemy down; what guards it opens once it has fallen. */
function score(player: Player, { xy, enemyId, difficulty }: AdventureFight): void {
  const { mapData = {}, advMapId = 0, clearCountMap = {} } = adventureOf(player);
  const slot = mapData[xy];
  const own = (slot.userMap?.[player.userId] ?? 0) + [20, 35, 50][difficulty - 1];
  const userMap: Record<string, number> = { ...slot.userMap, [player.userId]: own };
  const isCleared =
    Object.values(userMap).reduce((sum, one) => sum + one, 0) >= GOAL && kindOf(enemyId) !== ENDLESS_ENEMY;
  const gained = isCleared ? { clear: 1, addBuff: slot.buffId ? [slot.buffId] : [] } : {};
  const isBoss = isCleared && kindOf(enemyId) === BOSS;
  const cleared = { [advMapId]: (clearCountMap[advMapId] ?? 0) + 1 };
  const won = { status: 1, killBossTime: Date.now(), killMemberList: [player.userId], clearCountMap: cleared };
  change(player, { adventureData: { mapData: { [xy]: { userMap, ...gained } }, ...(isBoss && won) } });
}

/** What the others clear in a day, from the start upwards; the boss waits for the player. */
const SLOTS_A_DAY = 6;

function othersFight(player: Player, days: number): void {
  const { mapData = {}, status, beginTime = 0 } = adventureOf(player);
  const members = othersIn(player);
  if (status || members.length === 0) return;
  const slots = cells.filter((cell) => 'oEG'.includes(cell.mark) && !mapData[keyOf(cell)]?.clear);
  const next = sortBy(slots, [({ row }) => -row]).slice(0, SLOTS_A_DAY * days);
  const since = Math.max(player.lastThere, beginTime);
  const step = (Math.min(Date.now(), settledAfter(since)) - since) / (next.length + 1);
  const cleared = next.map((cell, i) => {
    const { buffId, userMap = {} } = mapData[keyOf(cell)];
    const { userId, userData } = members[i % members.length];
    const share = Math.max(0, GOAL - sum(Object.values(userMap)));
    const slot = { clear: 1, addBuff: buffId ? [buffId] : [], userMap: { [userId]: (userMap[userId] ?? 0) + share } };
    const timeStamp = Math.round(since + (i + 1) * step);
    const record = { userId, nickname: userData?.nickname ?? '', timeStamp, difficulty: 1 };
    return { xy: keyOf(cell), slot, record };
  });
  change(player, {
    adventureData: {
      mapData: Object.fromEntries(cleared.map(({ xy, slot }) => [xy, slot])),
      battleRecordMap: Object.fromEntries(cleared.map(({ xy, record }) => [`r${player.day}_${xy}`, { ...record, xy }])),
    },
  });
}

const costOf = (stage: number): number => STAGES[stage - 1]?.[2] ?? refuse(NOT_NOW);

/** From Sunday evening to Monday morning nothing can be done. */
function settledAfter(time: number): number {
  const day = refreshDay(time);
  return dayStart(day + 7 - weekday(day)) + (SETTLED_AT - OPENS_AT) * HOUR;
}
const isSettled = (): boolean => Date.now() >= settledAfter(Date.now());

/** Whether a stage was started in the week of that day. */
const isBegun = (player: Player, day = refreshDay()): boolean => {
  const { beginTime = 0 } = adventureOf(player);
  return refreshWeek(refreshDay(beginTime)) === refreshWeek(day);
};

/** The others go on until the week ends: what guards hold that fall then is also for those who left before. */
function endWeek(player: Player): void {
  if (isBegun(player, player.day)) othersFight(player, 7 - weekday(player.day));
  claimFor(player, () => openBoxes(player));
}

/** There is one stage a week, and the guild has to pay for it. */
const canBegin = (player: Player, stage: number): boolean =>
  !isSettled() && !isBegun(player) && (adventureOf(player).moralePoint ?? 0) >= costOf(stage);

function mayBegin(player: Player, stage: number): boolean {
  const { clearCountMap = {} } = adventureOf(player);
  const isOpen = (clearCountMap[stage - 1] ?? 0) >= (STAGES[stage - 1]?.[1] ?? Number.POSITIVE_INFINITY);
  return isOfficer(player) && isOpen && canBegin(player, stage);
}

function begin(player: Player, stage: number): void {
  const { moralePoint = 0, mapData = {} } = adventureOf(player);
  countBoxes(player, NONE);
  endless(player).delete(guildOf(player).guildId);
  change(player, {
    adventureData: {
      advMapId: stage,
      status: 0,
      beginTime: Date.now(),
      moralePoint: moralePoint - costOf(stage),
      mapData: into(mapData, slotsOf(stage)),
      signMap: EMPTIED,
      battleRecordMap: EMPTIED,
      boxRecordMap: EMPTIED,
      killBossTime: 0,
      killMemberList: [],
    },
  });
}

/** Whoever comes back to a guild finds only the boxes that he hasn't opened there. */
export function joinAdventure(player: Player): void {
  countBoxes(player, openedIn(player).get(guildOf(player).guildId) ?? NONE);
  beginOthers(player);
}

/** Where the player may not start a stage, another member does. */
function beginOthers(player: Player): void {
  const isOpen = levelOf(guildOf(player).exp) >= STAGES[0][0];
  if (isOpen && !isOfficer(player) && canBegin(player, 1)) begin(player, 1);
}

export default feature({
  sample: () => ({
    userData: { guildAdventureData: { battleCount: 1, openBoxCount: 0, guardRewardBoxCount: 0, specialMap: {} } },
  }),

  newDay(player) {
    player.changeUser({ guildAdventureData: { battleCount: 0 } });
    if (!player.data.userData.guildId) return;
    if (hasTurned(player, weekly)) endWeek(player);
    const { moralePoint = 0 } = adventureOf(player);
    change(player, { adventureData: { moralePoint: moralePoint + MORALE_A_DAY * (refreshDay() - player.day) } });
    if (isBegun(player)) othersFight(player, refreshDay() - player.day);
    else beginOthers(player);
  },

  routes: forMembers({
    'game.adventureHandler.open': takes({ id: int }, (player, { id }) => {
      if (!mayBegin(player, id)) refuse(NOT_NOW);
      begin(player, id);
    }),

    'game.adventureHandler.battle': takes({ xy: text, enemyId: int, difficulty: oneOf(1, 2, 3) }, (player, fight) => {
      const { battleCount } = ownOf(player);
      const { npc } = enemyBy(fight.enemyId);
      if (battleCount >= FIGHTS) refuse(NO_FIGHTS);
      const slot = adventureOf(player).mapData?.[fight.xy];
      if (isSettled() || !isBegun(player) || slot?.enemyId !== fight.enemyId || slot.clear) refuse(NOT_NOW);
      player.changeUser({ guildAdventureData: { battleCount: battleCount + 1 } });
      fights.set(player, fight);
      fightBattle(player, `${SCENE}_${fight.enemyId}`, npc[fight.difficulty - 1]);
    }),

    'game.adventureHandler.battleEnd'(player) {
      const fight = fights.get(player) ?? refuse(NOT_NOW);
      fights.delete(player);
      const report = closeBattle(player, SCENE, `${SCENE}_${fight.enemyId}`) ?? refuse(NOT_NOW);
      const bWin = report.winTeamId === 1;
      if (kindOf(fight.enemyId) >= BOSS) tell(player, Deed.bossFight);
      if (kindOf(fight.enemyId) === ENDLESS_ENEMY) {
        const { guildId } = guildOf(player);
        endless(player).set(guildId, (endless(player).get(guildId) ?? 0) + damageOf(report));
      }
      const { userId, data } = player;
      const { xy, difficulty } = fight;
      const record = { userId, nickname: data.userData.nickname, timeStamp: Date.now(), xy, difficulty };
      change(player, { adventureData: { battleRecordMap: { [`r${Date.now()}`]: record } } });
      if (bWin) score(player, fight);
      return { bWin, rewards: bWin ? player.gain([{ id: CONTRIBUTION, num: 20 * fight.difficulty }]) : [] };
    },

    'game.adventureHandler.openTreasureBox': openBoxes,

    'game.adventureHandler.sign': takes({ xy: listOf(int), del: flag }, (player, { xy, del }) => {
      const key = xy.join('-');
      change(player, { adventureData: { signMap: { [key]: del ? DELETED : 1 } } });
    }),
  }),

  tables: {
    guild_adv_config: Object.entries({
      allow_open_time: [1, OPENS_AT, 0],
      calculate_time: [0, SETTLED_AT, 0],
      daily_challenge: [FIGHTS],
      guard_chest_limit: [GUARD_BOXES],
      clear_time: BOSS_BOXES.map(([hours]) => hours),
      clear_time_reward: BOSS_BOXES.map(([, boxes]) => boxes),
      contribution_item: [CONTRIBUTION],
    }).map(([id, value]) => ({ id, value })),
    guild_adv_stage: STAGES.map(([guild_level_limit, clear_limit, needed_active], i) => ({
      id: i + 1,
      name: `adventure_stage${i + 1}`,
      guild_level_limit,
      clear_limit,
      needed_active,
      power_show: enemyBy(idIn(i + 1, BOSS)).power[1],
      reward_show: [{ id: DIAMOND }, { id: 1011 }, { id: CONTRIBUTION }],
      map_id: 1 + (i % 2),
      map_resource_id: i + 1,
      elite_num: 2,
      enemy_max_score: GOAL,
      treasure_type: 1,
    })),
    guild_adv_map: [1, 2].flatMap((id) => [
      ...cells.map(({ mark, row, column }) => ({
        id,
        slot_id: [row, column],
        slot_type: { S: 1, o: 2 }[mark] ?? 3,
        default: FIRST.includes(`${row}-${column}`) ? 1 : 0,
        name: '',
      })),
      { id, slot_id: ENDLESS.split('-').map(Number), slot_type: 4, default: 0, name: '' },
    ]),
    guild_adv_enemy: enemies.map((enemy) => ({ ...enemy, score: [20, 35, 50] })),
    guild_adv_treasure: TREASURES.map((reward, i) => ({ id: i + 1, type: 1, value: [reward] })),
    guild_adv_buff: BUFFS.map(({ id, attribute, does }) => ({
      id,
      value: [{ [attribute]: 100 * Number(does.by) }],
      desc: `adventure_buff${id}`,
    })),
    guild_adv_rank: BANDS,
  },

  texts: {
    ...Object.fromEntries(STAGES.map(([, , , , cn, en], i) => [`adventure_stage${i + 1}`, [cn, en]])),
    ...Object.fromEntries(ENEMIES.map(([id, , , , cn, en]) => [`adventure_enemy${id}`, [cn, en]])),
    ...Object.fromEntries(BUFFS.map(({ id, text, does }) => [`adventure_buff${id}`, filled(text, [does])])),
    guild_adventure_help: [
      '会长或副会长消耗士气开启关卡，士气随成员的活跃每日增加。\n成员挑战开放的格子，击败敌人后会开启相邻的格子。\n击败三名守卫后才能挑战首领。\n击败守卫与首领可获得宝箱，每周日结算。未开启的宝箱，奖励通过邮件发放。',
      'The master or vice master spends morale, which members raise every day, to start a stage.\nMembers fight on open slots; a cleared slot opens those beside it.\nThe boss can be fought once three guards are beaten.\nGuards and the boss bring treasure boxes. The week is settled on Sunday; what unopened boxes hold comes by mail.',
    ],
    '6_guildAdventure_10011': ['{0}提升', '{0} up'],
    '6_guildAdventure_10012': ['公会还没有获得增益', 'The guild has no buffs yet'],
    '7_adventure4': ['挑战 {0}', 'Fights {0}'],
    '7_adventure5': ['贡献排行', 'Contribution'],
    '7_adventure6': ['无尽关卡排行', 'Endless boss'],
    '7_adventure9': ['职位 {0}', '{0}'],
    '7_adventure10': ['{0}  挑战 {1}', '{0}  {1}'],
    '7_adventure11': ['{0}  {1} 挑战了 {2}', '{0}  {1} has fought at {2}'],
    '7_adventure13': ['贡献 {0}', 'Contribution {0}'],
    '7_adventure14': ['伤害 {0}', 'Damage {0}'],
    '7_guild204': ['该成员还没有挑战', 'This member has not fought yet'],
    '9_guild_7': ['{0} 获得了 {1}×{2}', '{0} found {1}×{2}'],
    '9_guild_14': ['今日剩余挑战 {0} 次', 'Fights left today: {0}'],
    '9_guild_15': ['本周探险{0}', 'This week: {0}'],
    '9_guild_19': ['其他关卡进行中', 'Another stage is under way'],
    '9_guild_29': ['普通', 'Normal'],
    '9_guild_30': ['困难', 'Hard'],
    '9_guild_31': ['噩梦', 'Nightmare'],
    '9_guild_35': ['通关上一关卡后开放', 'Clear the previous stage first'],
    '9_guild_36': ['通关上一关卡 {0} 次后开放', 'Clear the previous stage {0} times'],
    '9_guild_42': ['该区域的敌人已被击败', 'The enemy here is beaten'],
    '9_guild_47': ['确定开启该关卡吗？每周只能进行一个关卡。', 'Start this stage? There can be one a week.'],
    '9_guild_48': ['结算中，请等待下次开启', 'The week is settled. Wait for the next one.'],
    '9_guild_49': ['取消', 'Cancel'],
    '9_guild_50': ['开启', 'Start'],
    '9_guild_51': ['只有会长和副会长可以开启', 'Only the master and vice masters can start a stage'],
    '9_guild_55': ['公会士气不足', 'The guild lacks morale'],
    '9_guild_56': ['{0} 挑战了 {1}', '{0} has fought at {1}'],
    '9_guild_60': ['距离结算不足一天，确定现在开启吗？', 'Less than a day is left for this stage. Start it?'],
    adventure_ranks: ['探险排行', 'Adventure ranking'],
    adventure_bossRanks: ['无尽首领排行', 'Endless boss ranking'],
    attr_atk: ['攻击', 'Attack'],
    attr_hp_max: ['生命', 'Hull'],
    attr_def: ['防御', 'Armour'],
  },

  codes: {
    [NOT_NOW]: ['现在无法进行', 'This can’t be done now'],
    [NO_FIGHTS]: ['今日挑战次数已用完', 'No fights are left for today'],
    [NO_BOXES]: ['没有可开启的宝箱', 'There is no box to open'],
  },
});
