import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ConfigManager } from '@/core/ConfigManager';
import { ActivityType } from '@/timed/activityTypes';
import { answer } from './args';
import { random } from './art/draw/random';
import { fight } from './battle/fight';
import { trialUnit } from './battle/lentUnits';
import { npcTeam, playerTeams } from './battle/teams';
import { HOUR } from './durations';
import { ownLevel } from './experience';
import { type Body, Refusal, type Row } from './feature';
import { idOf } from './features/mainline/mainline';
import { starRows } from './features/units/unitGrowth';
import { servedBy, type UnitRecord } from './features/units/units';
import { GOLD, type Player } from './player';
import { config, routes, settle, turnDay, World } from './world';

/*
 * A newcomer who never pays gets on each day. He does the least that anybody does: he draws when it is free, raises his
 * best units, collects what the station makes, recycles what nobody needs, claims his tasks, and plays the campaign until
 * he loses. For two days he has a unit on trial.
 */

const MORNING = Date.UTC(2026, 5, 1, 8);
const DAY = 24 * HOUR;
const DAYS = 10;

beforeAll(() => ConfigManager.getInstance().useArchive(config().archive));
beforeEach(() => {
  vi.useFakeTimers({ now: MORNING, toFake: ['Date'] });
  // Fair luck, and always the same.
  vi.spyOn(Math, 'random').mockImplementation(random('luck'));
});

/** Whether the request was granted. */
function does(player: Player, route: string, body: Body = {}): boolean {
  try {
    answer(routes.get(`game.${route}`)!, player, body);
  } catch (error) {
    if (error instanceof Refusal) return false;
    throw error;
  }
  settle(player);
  return true;
}

const stageOf = ({ data }: Player): number => data.userData.threadData.threadId!;

/** The best unit of each kind. */
function squadOf({ data }: Player): UnitRecord[] {
  const units = Object.values(data.bagData.heroMap).sort((a, b) => b.star - a.star || b.level - a.level);
  return units.filter(({ id }, i) => units.findIndex((unit) => unit.id === id) === i).slice(0, 5);
}

/** Spends spare units on the first star that they suffice for. */
function gainsStar(player: Player): boolean {
  const squad = squadOf(player);
  const spare = Object.values(player.data.bagData.heroMap).filter((unit) => !squad.includes(unit));
  const pick = (need: Row[string] | undefined, fits: (unit: UnitRecord) => boolean): string[] => {
    const [{ star, num } = { star: 0, num: 0 }] = need as unknown as { star: number; num: number }[];
    return spare
      .filter((unit) => unit.star === star && fits(unit))
      .slice(0, num)
      .map(({ idAlias }) => idAlias);
  };
  return squad.some(({ id, idAlias: heroId, star, race }) => {
    const row = starRows.find((one) => one.bid === id && one.star === star)!;
    const cost1 = pick(row.need1, (unit) => unit.id === id);
    const cost2 = pick(row.need2, (unit) => [0, unit.race].includes(servedBy(race)) && !cost1.includes(unit.idAlias));
    return does(player, 'heroHandler.heroUpStar', { costs: [{ heroId, cost1, cost2 }] });
  });
}

/** A level or a breakthrough, for which he buys cores once the common ones don't do any more. */
const isRaised = (player: Player, { idAlias: heroId, level, steps }: UnitRecord): boolean =>
  does(player, 'heroHandler.heroUpLevel', { heroId, addLevel: 1 }) ||
  does(player, 'heroHandler.heroSteps', { heroId }) ||
  (steps > 2 && level === 20 * (steps + 1) && does(player, 'shopHandler.buy', HIGH_ENERGY_CORES));
const HIGH_ENERGY_CORES = { shopId: 110, goodsId: 1, num: 1 };

const trialUnits = (player: Player): string[] =>
  Object.keys(player.data.userData.rentHeroData ?? {}).filter((key) => trialUnit(player, key));

function grow(player: Player): void {
  while (gainsStar(player));
  while (
    squadOf(player)
      .sort((a, b) => a.level - b.level)
      .some((unit) => isRaised(player, unit))
  );
  for (const id of [1, 2]) while (does(player, 'luckyDrawHandler.operation', { id, num: 1 }));
  while (does(player, 'workShopHandler.upGrade'));
  const own = squadOf(player).map(({ idAlias }) => idAlias);
  const heroIdAliasList = [...trialUnits(player), ...own].slice(0, 5);
  does(player, 'currencyHandler.setBattleData', { mode: 1, scene: 1, list: [{ heroIdAliasList }] });
}

/** Fights on until a battle is lost for the second time, with whatever the first ones have brought. */
function playCampaign(player: Player): void {
  for (let lost = 0; lost < 2; ) {
    grow(player);
    const stage = stageOf(player);
    const { event_type } = ConfigManager.getInstance().getRowInfo('prcipal_event', 'event_id', stage * 10 + 1)!;
    const mapId = event_type === 1 ? `1_${stage}_1_0` : undefined;
    if (mapId) does(player, 'threadHandler.joinEngagement', { id: 1, mapId });
    does(player, 'threadHandler.finishEvent', { id: 1, branch: 0, mapId });
    if (stageOf(player) === stage) lost++;
  }
}

/** Says how much gold it has brought. */
function recycle(player: Player): number {
  const before = player.count(GOLD);
  const itemArr = COMBAT_RECORDS.map((id) => ({ id, num: player.count(id) })).filter(({ num }) => num > 0);
  does(player, 'newWorldHandler.recovery', { itemArr, heroIdAliasArr: [], reinforceIdAliasArr: [] });
  return player.count(GOLD) - before;
}
const COMBAT_RECORDS = [1001, 1002];

function visit(player: Player): void {
  turnDay(player);
  does(player, 'workShopHandler.receive');
  playCampaign(player);
  for (const type of [1, 2]) does(player, 'threadHandler.receiveChapterReward', { type });
  for (const { id } of ConfigManager.getInstance().getRowInfos('task', 'sys_type', DAILY)) {
    does(player, 'taskHandler.receive', { taskIds: [id] });
  }
}
const DAILY = 3;

/** The tables of modes, whose first rows are their first steps, and the features that open them. */
const MODES: Record<string, number> = {
  Virtual_drill_floor: 163,
  fb_cracks_lev: 73,
  fb_battle_lev: 101,
  fb_fort_floor: 103,
  fb_worldboss_lev: 1033,
  fb_ownboss_lev: 1034,
  memory_event: 252,
  fb_madestroy_lev: 108,
  thunderSpaceFloor: 213,
  fb_secret_lev: 107,
};

function winsFirstStep(player: Player, mode: string): boolean {
  const [first] = ConfigManager.getInstance().getRowInfos(mode);
  const { unit_id, npc_group = unit_id } = first;
  return fight(playerTeams(player, 1)[0], npcTeam(Number(npc_group)), '', random(mode)).winTeamId === 1;
}

const levelFor = (feature: number): number => {
  const { condition } = ConfigManager.getInstance().getRowInfo('system_open', 'id', feature)!;
  return Number(/level=(\d+)/.exec(String(condition))![1]);
};

const TRIAL = 5180;

test('a newcomer comes through some chapters at once, gets on later, and can begin each mode that opens', () => {
  const player = new World().player('newcomer');
  const reached: number[] = [];
  const walls: string[] = [];
  const closed = new Set(Object.keys(MODES));
  let recycled = 0;
  does(player, 'activityHandler.handle', { type: ActivityType.rentHero, args: { activityId: TRIAL } });
  expect(trialUnits(player)).toHaveLength(1);
  for (let day = 0; day < DAYS; day++) {
    for (const hour of [0, 12]) {
      vi.setSystemTime(MORNING + day * DAY + hour * HOUR);
      visit(player);
      recycled += recycle(player);
    }
    for (const mode of closed) {
      if (ownLevel(player) < levelFor(MODES[mode])) continue;
      closed.delete(mode);
      if (!winsFirstStep(player, mode)) walls.push(mode);
    }
    reached.push(stageOf(player));
  }
  expect(walls).toEqual([]);
  expect(reached[0]).toBeGreaterThan(idOf(3, 5));
  expect(reached[0]).toBeLessThan(idOf(6, 1));
  // Two days at one stage are hard enough.
  expect(reached.filter((stage, day) => stage === reached[day - 2])).toEqual([]);
  // What he wins is still worth something beside.
  expect(recycled).toBeLessThan(player.count(GOLD) / 2);
});
