import { answer } from '@demo/args';
import { TOP_LEVEL } from '@demo/experience';
import { type Body, Refusal } from '@demo/feature';
import { reachStar } from '@demo/features/units/cloudSync';
import { levelCap, stepsTo } from '@demo/features/units/unitGrowth';
import { topStar, UNITS } from '@demo/features/units/units';
import { merge } from '@demo/merge';
import type { Player } from '@demo/player';
import { winStage } from '@demo/testing';
import { routes, settle } from '@demo/world';
import { groupBy, mapValues, pickBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { TableName } from '@/core/tables';

/*
 * A player who has reached everything that there is. It follows from the tables and from what the stand-in server still
 * grants, so that it stays true when they grow.
 */

/** What the player pays on the way, and has left of each item. */
const [RICHES, LEFT] = [1e9, 1e4];
/** Nothing has so many steps. */
const ENDLESS = 1_000;

/** The values of an argument: the keys of what the player has, or so many numbers. */
type Values = number | ((player: Player) => object);
const bag =
  (name: string) =>
  ({ data }: Player) =>
    data.bagData[name] as object;
const user =
  (name: string, inner?: string) =>
  ({ data }: Player) =>
    (inner ? (data.userData[name] as Record<string, object>)[inner]! : data.userData[name]) as object;

const column =
  (table: TableName, name: string): Values =>
  () =>
    groupBy(rowsOf(table), (row) => row[name]!);
/** Units for which there is exclusive equipment. */
const owners = ({ data }: Player): object =>
  pickBy(data.bagData.heroMap, ({ id }) => rowsOf('exclusive').some(({ hero_id }) => Number(hero_id) === id));

/** What raises something, with the arguments that it takes; what waits for others comes behind them. */
const RAISES: readonly (readonly [routes: string, args?: Record<string, Values>])[] = [
  ['workShopHandler.upGrade'],
  ['meritoriousHandler.upLevel'],
  ['currencyHandler.upStep shipHandler.upUserSkillLevel'],
  ['shipHandler.upgradeShip', { upLevel: 1 }],
  ['tacticsHandler.open', { tacticsId: 12 }],
  ['tacticsHandler.upgrade', { tacticsId: 12, upLevel: 1 }],
  ['commandKnowledgeHandler.upgradeKnowledge', { type: user('commandKnowledgeData', 'knowledgeTypeMap') }],
  ['commandKnowledgeHandler.upgradeCommand', { type: column('command_upgrade', 'type') }],
  ['artifactHandler.upgradeStar artifactHandler.upgradeLevel', { artifactIdAlias: bag('artifactMap') }],
  ['pibroHandler.starUp pibroHandler.stepUp pibroHandler.levelUp', { pibroIdAlias: bag('pibroMap') }],
  ['pibroHandler.strong', { pibroIdAlias: bag('pibroMap') }],
  ['driverHandler.levelUp', { driverIdAlias: bag('driverMap') }],
  ['pilotHandler.jobLevUpgrade', { job: user('pilotJobMap') }],
  ['pilotHandler.jobLevUpgrade', { job: () => [0] }],
  ['reinforceHandler.baseLevelUp'],
  ['reinforceHandler.teamLevelUp', { team: user('reinforceCultivateData', 'teamDataMap') }],
  ['huntHandler.campLevelUp', { race: 6 }],
  ['chipHandler.starUpgrade', { idAlias: bag('chipMap') }],
  ['equipHandler.starUp equipHandler.forgeSoul', { idAlias: bag('equipMap') }],
  ['cloudSyncHandler.levelUp'],
  ['cloudSyncHandler.stepUp', { type: user('cloudSyncData', 'syncStepMap') }],
  ['bagHandler.breach bagHandler.openSyncHeroLimit bagHandler.upgrade bagHandler.upBonusMaxLevel'],
  ['reformHandler.upGroupLevel', { groupId: user('reformData') }],
  ['heroHandler.exSkillUp', { exId: user('exSkillData', 'exMap'), race: 1 }],
  ['heroHandler.heroAwoke', { idAlias: owners }],
  ['heroHandler.heroExclusiveStrong', { idAlias: owners, type: 3 }],
];

function sentBy(player: Player, args: Record<string, Values>): Body[] {
  let bodies: Body[] = [{}];
  for (const [name, values] of Object.entries(args)) {
    const all =
      typeof values === 'number'
        ? Array.from({ length: values }, (_, i) => i + 1)
        : Object.keys(values(player)).map((key) => (/^\d+$/.test(key) ? Number(key) : key));
    bodies = bodies.flatMap((body) => all.map((value) => ({ ...body, [name]: value })));
  }
  return bodies;
}

function untilRefused(act: () => void): void {
  for (let times = 0; times < ENDLESS; times++) {
    try {
      act();
    } catch (error) {
      if (error instanceof Refusal) return;
      throw error;
    }
  }
  throw new Error(`This never ends: ${act}`);
}

const exhaust = (player: Player, route: string, body: Body): void =>
  untilRefused(() => void answer(routes.get(`game.${route}`)!, player, body));

/** The highest number in a column, for each value of another one. */
function tops(table: TableName, by: string, column: string, beyond = 0): Record<string, number> {
  const groups = groupBy(rowsOf(table), (row) => row[by]);
  return mapValues(groups, (rows) => Math.max(...rows.map((row) => Number(row[column]))) + beyond);
}
const top = (table: TableName, column: string): number => Math.max(...Object.values(tops(table, '', column)));
const rowsOf = (table: TableName) => Invoke.Config.getRowInfos(table) as unknown as Record<string, string>[];

/** Where all fights lead in the end, whatever they take each day. */
function cleared() {
  const [arena, rift] = [rowsOf('rank_arena').at(-1)!, rowsOf('fb_cracks_lev')];
  const hall = rowsOf('fb_ownboss_lev').filter(({ boss_type }) => Number(boss_type) === 1);
  const champion = { danLevel: Number(arena.id), exp: 2 * Number(arena.all_exp) };
  const wave = (table: TableName) => ({ lastFinishFbId: top(table, 'fb_id'), finishFbId: top(table, 'fb_id') });
  return {
    userData: {
      userArenaData: champion,
      userArena3TeamData: champion,
      virtualDrillData: { progressMap: tops('Virtual_drill_floor', 'type', 'floor', 1) },
      wizardTrialBattleData: { floorMap: tops('fb_battle_lev', 'type', 'floor') },
      thunderSpaceData: {
        floorDataMap: mapValues(tops('thunderSpaceFloor', 'cycle_id', 'floor', 1), (curFloor) => ({
          curFloor,
          minRound: 1,
        })),
      },
      annihilationData: {
        battleInfo: mapValues(tops('fb_madestroy_lev', 'type', 'floor'), (floors) => Array(floors).fill(1)),
      },
      pveFortData: { progressMap: { 1: wave('fb_fort_floor') } },
      pveFortSoloData: { ...wave('fb_fort_floor_solo'), offers: [] },
      treasureData: {
        visionBattleData: {
          floor: hall.length,
          curFloor: hall.length,
          battleStarMap: Object.fromEntries(hall.map(({ floor }) => [floor, 3])),
          battleMap: Object.fromEntries(hall.map(({ dun_id, cond_info }) => [dun_id, cond_info])),
        },
      },
      pvpMineData: { layer: top('fb_mine_lev', 'lev') },
      pveRiftData: {
        chapterId: top('fb_cracks_lev', 'chapter_id'),
        lev: top('fb_cracks_lev', 'lev'),
        dunStarMap: Object.fromEntries(rift.map(({ dun_id }) => [dun_id, 3])),
        dunMap: Object.fromEntries(rift.map(({ dun_id, cond_info }) => [dun_id, cond_info])),
        chapterStarMap: mapValues(
          groupBy(rift, ({ chapter_id }) => chapter_id),
          (levels) => 3 * levels.length,
        ),
      },
    },
    snowSecretSeasonData: { passMap: tops('fb_secret_lev', 'type', 'floor') },
    tacticExerciseData: { floor: top('tactic_lev', 'lev') },
  };
}

/** All kinds of units, at the end of their way. */
function gainUnits(player: Player): void {
  player.gain(UNITS.map(([id]) => ({ id, num: 1 })));
  const rarities = new Map<number, number>(UNITS.map(([id, , , rarity]) => [id, rarity]));
  for (const [key, { id }] of Object.entries(player.data.bagData.heroMap)) {
    const star = topStar(rarities.get(id)!);
    const level = levelCap(star);
    player.changeBag({ heroMap: { [key]: { star, level, steps: stepsTo(level) } } });
    reachStar(player, id, star);
  }
  // The last levels also take a high shared one.
  exhaust(player, 'bagHandler.breachUpgrade', { heroIdAliasArr: [] });
}

function own(player: Player, num: number): void {
  const ids = [...rowsOf('item'), ...rowsOf('resources')].map(({ id }) => Number(id));
  player.changeBag({ propMap: Object.fromEntries(ids.map((id) => [id, { id, idAlias: String(id), num }])) });
}

function winCampaign(player: Player): void {
  const win = (branch: number) => untilRefused(() => winStage(player, branch));
  win(0);
  for (const branch of Object.keys(player.data.userData.threadData.branchMap!)) win(Number(branch));
}

/** The player finds all that with the next login. */
export function reachEverything(player: Player): void {
  own(player, RICHES);
  gainUnits(player);
  merge(player.data, cleared());
  player.changeUser({ level: TOP_LEVEL, levelExp: 0 });
  winCampaign(player);
  for (const [names, args = {}] of RAISES) {
    for (const route of names.split(' ')) for (const body of sentBy(player, args)) exhaust(player, route, body);
  }
  own(player, LEFT);
  settle(player);
}
