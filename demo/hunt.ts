import { sampleSize, sumBy } from 'es-toolkit';
import {
  HuntEventType as Event,
  type HuntEventRecord,
  type HuntMapRecord,
  type HuntRecord,
} from '@/modes/challenge/hunt/huntRecords';
import { HuntTreasureType as Effect } from '@/modes/challenge/hunt/huntTreasureHelper';
import { chief, npcGroup } from './battle/monsters';
import { type DeepPartial, refuse } from './feature';
import { UNITS } from './features/units/units';
import { EMPTIED } from './merge';
import type { ItemAmount, Player } from './player';
import { dayStart, refreshDay } from './refreshDay';

/*
 * What all parts of the hunt share: its maps, what treasures change, and the record with its weekly period.
 */

declare module './player' {
  interface UserData {
    pveHuntData: HuntRecord;
  }
}

/** Nothing of the hunt can be done so now: it is over, done already, or not there. */
export const NOT_NOW = 28_101;

export const COIN = 8960;

// ---- The maps

/** Those that units have, too. */
export const ENEMY_RACES = [1, 2, 3, 4];

/** What lies on each map beside its leader. */
const KINDS = [
  ...[Event.Fight, Event.Fight, Event.Shop, Event.Treasure, Event.Fight, Event.Miner, Event.Elite, Event.Fight],
  ...[Event.Treasure, Event.Fight, Event.Elite, Event.Shop, Event.Fight, Event.Miner, Event.Elite],
];

const levelOf = (map: number, step: number): number => 42 + 16 * map + step;

export const EVENTS = [1, 2, 3, 4].flatMap((map) =>
  KINDS.map((type, i) => ({
    map,
    type,
    id: 100 * map + i + 1,
    race: ENEMY_RACES[(map + i) % ENEMY_RACES.length],
    group: npcGroup(levelOf(map, i), type === Event.Elite ? 2 : ((i % 2) as 0 | 1)),
  })),
);

export const LEADERS = ([1, 2, 3, 4] as const).map((map) => ({
  map: map as number,
  id: 1000 + map,
  group: chief(`hunt_leader${map}`),
}));

const freshMap = (map: number): HuntMapRecord => {
  const finalEventId = LEADERS[map - 1].id;
  const events = [...EVENTS.filter((event) => event.map === map).map(({ id }) => id), finalEventId];
  const eventMap = Object.fromEntries(
    events.map((eventId, i) => [i + 1, { eventId, bFinished: false, finishTime: 0 }] as const),
  );
  return { bFinished: false, finalEventId, bGroup2: map > 2, eventMap, charMap: EMPTIED, selectTreasureMap: EMPTIED };
};

// ---- The record

/** Who can be recruited, and how many of them are offered at first. */
export const RECRUITS: readonly number[] = UNITS.map(([id]) => id);
const FIRST_OFFERS = 8;

/** Days since Monday's reset. */
const sinceMonday = (): number => (refreshDay() + 3) % 7;

/** When the current week began, with Monday's reset. */
export const periodStart = (): number => dayStart(refreshDay() - sinceMonday());

/** A new period leaves what was built in the camps, and the treasures that last. */
export const freshHunt = (old?: HuntRecord): HuntRecord => ({
  gradeLev: old?.gradeLev ?? 0,
  gradeMinLev: old?.gradeMinLev ?? 0,
  gradeTime: 0,
  mapData: Object.fromEntries([1, 2, 3, 4].map((map) => [map, freshMap(map)])),
  heroMap: EMPTIED,
  campLevMap: old?.campLevMap ?? EMPTIED,
  taskData: EMPTIED,
  treasureArr: (old?.treasureArr ?? []).filter((item) => TREASURES.find(({ id }) => id === item)?.lasts),
  buyBuffArr: [],
  hookTime: periodStart(),
  firstCallHeroArr: sampleSize(RECRUITS, FIRST_OFFERS),
  isFirstCalled: false,
  generalCallHeroCount: 0,
  generalCallHeroMap: EMPTIED,
  callRefreshNum: 0,
  callRefreshTime: 0,
  fetterLev: old?.fetterLev ?? 0,
  todayFetterLev: 0,
  fetterUserMap: old?.fetterUserMap ?? EMPTIED,
});

export const changeHunt = (player: Player, pveHuntData: DeepPartial<HuntRecord>): void =>
  player.changeUser({ pveHuntData });

export const huntOf = (player: Player): HuntRecord => player.data.userData.pveHuntData;

/** An event that the player can still do, of one of these kinds. */
export function openEvent(player: Player, map: number, incId: number, ...kinds: readonly Event[]): HuntEventRecord {
  const record = openMap(player, map);
  const event = record.eventMap[incId];
  const type =
    event?.eventId === record.finalEventId ? Event.Boss : EVENTS.find(({ id }) => id === event?.eventId)?.type;
  if (!event || event.bFinished || !type || !kinds.includes(type)) refuse(NOT_NOW);
  return event;
}

/** The weekday from which a map can be entered; Monday is the first. */
export const openDayOf = (map: number): number => map;

/** A map that has its leader still, behind those that are cleared. */
export function openMap(player: Player, map: number): HuntMapRecord {
  const { mapData, gradeTime } = huntOf(player);
  const record = mapData[map];
  const isOpen = gradeTime >= periodStart() && openDayOf(map) <= sinceMonday() + 1;
  if (!record || record.bFinished || !isOpen || mapData[map - 1]?.bFinished === false) refuse(NOT_NOW);
  return record;
}

const followers: ((player: Player) => void)[] = [];
/** For what counts the events that the player has done. */
export const onEventDone = (follow: (player: Player) => void): void => void followers.push(follow);

export function finishEvent(player: Player, map: number, incId: number): void {
  const isLeader = huntOf(player).mapData[map]?.eventMap[incId]?.eventId === LEADERS[map - 1].id;
  const eventMap = { [incId]: { bFinished: true, finishTime: Date.now() } };
  changeHunt(player, { mapData: { [map]: { eventMap, ...(isLeader && { bFinished: true }) } } });
  for (const follow of followers) follow(player);
}

// ---- Traits

interface Trait {
  id: number;
  /** What it adds to attack and hit points, in ten-thousandths. */
  atk?: number;
  hp?: number;
  text: readonly [cn: string, en: string];
}

/** What units bring along and shops sell; the last ones do harm. */
export const TRAITS: readonly Trait[] = [
  { id: 9001, atk: 800, text: ['攻击提升8%', 'Attack +8%'] },
  { id: 9002, atk: 1_500, text: ['攻击提升15%', 'Attack +15%'] },
  { id: 9003, hp: 1_000, text: ['生命提升10%', 'Hull +10%'] },
  { id: 9004, hp: 2_000, text: ['生命提升20%', 'Hull +20%'] },
  { id: 9005, atk: 500, hp: 500, text: ['攻击与生命提升5%', 'Attack and hull +5%'] },
  { id: 9006, atk: 2_500, hp: -500, text: ['攻击提升25%，生命降低5%', 'Attack +25%, hull −5%'] },
  { id: 9011, atk: -500, text: ['攻击降低5%', 'Attack −5%'] },
  { id: 9012, atk: -1_000, text: ['攻击降低10%', 'Attack −10%'] },
  { id: 9013, hp: -800, text: ['生命降低8%', 'Hull −8%'] },
];

/** What a unit's own traits and those that were bought add to it, in ten-thousandths. */
export function traitsOf(player: Player, heroId: number): { atk: number; hp: number } {
  const { heroMap, buyBuffArr } = huntOf(player);
  const bought = buyBuffArr.filter((trait) => !trait.heroId || trait.heroId === heroId).map(({ charId }) => charId);
  const traits = [...(heroMap[heroId]?.buffArr ?? []), ...bought].flatMap((id) =>
    TRAITS.filter((one) => one.id === id),
  );
  return { atk: sumBy(traits, ({ atk = 0 }) => atk), hp: sumBy(traits, ({ hp = 0 }) => hp) };
}

export const isGoodTrait = ({ atk = 0, hp = 0 }: Trait): boolean => atk + hp > 0;

// ---- Treasures

interface Treasure {
  id: number;
  /** The kind of the effect with its two numbers. */
  does: readonly [Effect, number, number?];
  name: readonly [cn: string, en: string];
  text: readonly [cn: string, en: string];
  /** Beyond the period. */
  lasts?: boolean;
}

export const TREASURES: readonly Treasure[] = [
  {
    id: 8961,
    does: [Effect.CallCost, -1_000],
    name: ['征召令', 'Draft order'],
    text: ['招募费用降低10%', 'Recruiting costs 10% less'],
  },
  {
    id: 8962,
    does: [Effect.CallCost2, 5, -1_000],
    name: ['军团旗', 'Legion flag'],
    text: ['机体超过5台后，招募费用降低10%', 'With more than 5 units, recruiting costs 10% less'],
  },
  {
    id: 8963,
    does: [Effect.ShopCost, -2_000],
    name: ['商人印章', 'Trader’s seal'],
    text: ['特性费用降低20%', 'Traits cost 20% less'],
  },
  {
    id: 8964,
    does: [Effect.LvUpCost, -1_000],
    name: ['训练手册', 'Drill book'],
    text: ['阵营升级费用降低10%', 'Race levels cost 10% less'],
    lasts: true,
  },
  {
    id: 8965,
    does: [Effect.LvUpAttr, 0, 20],
    name: ['猎人徽记', 'Hunter’s mark'],
    text: ['阵营每级额外提升0.2%', 'Each level of a race adds 0.2% more'],
  },
  {
    id: 8966,
    does: [Effect.Miner, -100],
    name: ['矿工灯', 'Miner’s lamp'],
    text: ['采矿目标降低100分', 'The mine asks for 100 points fewer'],
  },
  {
    id: 8967,
    does: [Effect.LvUpAttr, 1, 40],
    name: ['联邦战旗', 'Federation banner'],
    text: ['联邦阵营每级额外提升0.4%', 'Each level of the Federation adds 0.4% more'],
    lasts: true,
  },
];

/** What the player's treasures do. */
export const effectsOf = (player: Player): Treasure['does'][] =>
  huntOf(player).treasureArr.flatMap((item) => TREASURES.filter(({ id }) => id === item).map(({ does }) => does));

/** What something costs with the player's treasures. */
export function priceFor(player: Player, { id, num }: ItemAmount, kind: Effect): ItemAmount {
  const units = Object.keys(huntOf(player).heroMap).length;
  const rate = sumBy(effectsOf(player), ([does, first, second = 0]) => {
    if (does === kind) return first;
    return kind === Effect.CallCost && does === Effect.CallCost2 && units > first ? second : 0;
  });
  return { id, num: Math.ceil((num * (10_000 + rate)) / 10_000) };
}
