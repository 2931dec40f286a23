/*
 * Describes upgrade requests as data and turns them into calls. An entry of RAISES pairs routes,
 * parted by spaces and without their game. prefix, with the values that their arguments may take.
 * For one player, sentBy makes a body of each combination, and exhaust sends a single body again
 * and again until it is refused. Values given as functions are read from the player or the tables
 * only when sentBy runs, so whatever is unlocked afterwards needs another call of it.
 */
import { groupBy, pickBy } from 'es-toolkit';
import { ConfigManager } from '@/core/ConfigManager';
import type { TableName } from '@/core/tables';
import { answer } from './args';
import { type Body, Refusal } from './feature';
import type { Player } from './player';
import { routes } from './world';

/*
 * For tests: what players raise, and how to raise all of it.
 */

export const rowsOf = (table: TableName) =>
  ConfigManager.getInstance().getRowInfos(table) as unknown as Record<string, string>[];

/** Nothing has so many steps. */
const ENDLESS = 1_000;

/** The values of an argument: these, the keys of what the player has, or so many numbers. */
type Values = readonly unknown[] | number | ((player: Player) => object);
const bag =
  (name: string) =>
  ({ data }: Player) =>
    data.bagData[name] as object;
const user =
  (name: string, inner?: string) =>
  ({ data }: Player) =>
    (inner ? (data.userData[name] as Record<string, object>)[inner] : data.userData[name]) as object;

/**
 * Groups the rows only for the keys: a column with 3, 3 and 4 gives the values 3 and 4, each once.
 */
const column =
  (table: TableName, name: string): Values =>
  () =>
    groupBy(rowsOf(table), (row) => row[name]);
/** Units for which there is exclusive equipment. */
const owners = ({ data }: Player): object =>
  pickBy(data.bagData.heroMap, ({ id }) => rowsOf('exclusive').some(({ hero_id }) => Number(hero_id) === id));

/** Pieces of a suit. */
const suits = ({ data }: Player): object =>
  pickBy(data.bagData.equipMap, ({ id }) =>
    rowsOf('itemEquip').some((row) => Number(row.id) === id && Number(row.suit)),
  );

/** What raises something, with the arguments that it takes; what waits for others comes behind them. */
export const RAISES: readonly (readonly [routes: string, args?: Record<string, Values>])[] = [
  ['workShopHandler.upGrade'],
  ['meritoriousHandler.upLevel'],
  ['currencyHandler.upStep shipHandler.upUserSkillLevel'],
  ['shipHandler.upgradeShip', { upLevel: 1 }],
  ['shipHandler.openTechLock', { techId: 5 }],
  ['shipHandler.openSkillLock', { techId: [5], pos: [1], skillId: column('mothership_skill', 'id') }],
  ['tacticsHandler.open', { tacticsId: 12 }],
  ['tacticsHandler.upgrade', { tacticsId: 12, upLevel: 1 }],
  ['commandKnowledgeHandler.upgradeKnowledge', { type: user('commandKnowledgeData', 'knowledgeTypeMap') }],
  ['commandKnowledgeHandler.upgradeCommand', { type: column('command_upgrade', 'type') }],
  ['artifactHandler.upgradeStar artifactHandler.upgradeLevel', { artifactIdAlias: bag('artifactMap') }],
  ['pibroHandler.starUp pibroHandler.stepUp pibroHandler.levelUp', { pibroIdAlias: bag('pibroMap') }],
  ['pibroHandler.strong', { pibroIdAlias: bag('pibroMap') }],
  ['driverHandler.levelUp', { driverIdAlias: bag('driverMap') }],
  ['pilotHandler.jobLevUpgrade', { job: user('pilotJobMap') }],
  ['pilotHandler.jobLevUpgrade', { job: [0] }],
  ['pilotHandler.pilotUnlock pilotHandler.upgradeStar', { id: column('pilot', 'id') }],
  ['pilotHandler.awaken', { id: column('pilot_awaken', 'id') }],
  ['reinforceHandler.create reinforceHandler.upStar', { reinforceId: column('reinforce_robot_make', 'id') }],
  ['reinforceHandler.baseLevelUp'],
  ['reinforceHandler.teamActive', { team: 4 }],
  ['reinforceHandler.teamLevelUp', { team: user('reinforceCultivateData', 'teamDataMap') }],
  ['huntHandler.campLevelUp', { race: 6 }],
  ['chipHandler.starUpgrade', { idAlias: bag('chipMap') }],
  ['equipHandler.starUp equipHandler.forgeSoul', { idAlias: suits }],
  ['collectHandler.starUp', { collectId: column('collect', 'id'), bActive: [true, false] }],
  ['cloudSyncHandler.levelUp'],
  ['cloudSyncHandler.stepUp', { type: user('cloudSyncData', 'syncStepMap') }],
  ['bagHandler.breach bagHandler.openSyncHeroLimit bagHandler.upgrade bagHandler.upBonusMaxLevel'],
  ['reformHandler.upGroupLevel', { groupId: user('reformData') }],
  ['heroHandler.exSkillUp', { exId: user('exSkillData', 'exMap'), race: 1 }],
  ['heroHandler.heroAwoke', { idAlias: owners }],
  ['heroHandler.heroExclusiveStrong', { idAlias: owners, type: 3 }],
];

/**
 * Builds every combination of the values, one argument at a time: ids 1 and 2 with true and false
 * make four bodies. Without arguments there is one empty body, but a single argument without
 * values, such as an empty map, leaves no body at all.
 */
export function sentBy(player: Player, args: Record<string, Values>): Body[] {
  let bodies: Body[] = [{}];
  for (const [name, values] of Object.entries(args)) {
    // The number 3 stands for 1, 2 and 3, while a list is taken as it is, so a lone 0 has to be
    // written as [0]. Object keys are text, so those made of digits become numbers again and
    // others stay as they are.
    const all: readonly unknown[] =
      typeof values === 'number'
        ? Array.from({ length: values }, (_, i) => i + 1)
        : typeof values !== 'function'
          ? values
          : Object.keys(values(player)).map((key) => (/^\d+$/.test(key) ? Number(key) : key));
    bodies = bodies.flatMap((body) => all.map((value) => ({ ...body, [name]: value })));
  }
  return bodies;
}

/**
 * A Refusal is the expected end, even on the first call. Other errors are thrown on, so that a
 * broken handler does not pass for something fully raised.
 */
export function untilRefused(act: () => void): void {
  for (let times = 0; times < ENDLESS; times++) {
    try {
      act();
    } catch (error) {
      if (error instanceof Refusal) return;
      throw error;
    }
  }
  // Reached when act has succeeded ENDLESS times: a request that succeeds without ever coming
  // closer to its limit would otherwise loop forever.
  throw new Error(`This never ends: ${act}`);
}

/**
 * The same body goes out each time, so it suits requests that climb a step per call. The route
 * must be one of the registered ones, named without game. in front.
 */
export const exhaust = (player: Player, route: string, body: Body): void =>
  untilRefused(() => void answer(routes.get(`game.${route}`)!, player, body));

/** So many of every item. */
export function own(player: Player, num: number): void {
  const ids = [...rowsOf('item'), ...rowsOf('resources')].map(({ id }) => Number(id));
  // An id that is in both tables gets one entry, since the object is keyed by id.
  player.changeBag({ propMap: Object.fromEntries(ids.map((id) => [id, { id, idAlias: String(id), num }])) });
}
