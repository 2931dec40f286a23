/*
 * Turns gaps in the main line's saved teams into reminder counts of 0 or 1. A reminder type is
 * paired with a check that sees one queue together with its whole line-up; `count` picks the
 * queue, runs the check and gives the number. Loading the module registers these commands and the
 * listeners that ask for a recount. Counts are worked out from the saved line-up on request, not
 * stored here.
 */
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { reinforceBaseHelper } from '@/fleet/reinforce/reinforceBaseHelper';
import { battleDataHelper, type LineUpKey, type SavedQueues } from '@/player/battleDataHelper';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { rentHeroData } from '@/units/data/rentHeroData';
import { formationHelper } from './formationHelper';
import { isExSkillFree, isRobotFree, isTacticFree, isTechFree } from './freeParts';

/** A queue of a saved line-up, and one of its places; both count from 0. */
type QueuePart = LineUpKey & { queueIdx: number; index?: number };
/** Whether the queue could take more, given all queues of its line-up. */
type Lack = (queue: Partial<SavedQueue>, queues: SavedQueues, index: number) => boolean;

const PLACES = [0, 1, 2, 3, 4];
const PAIR = [0, 1];

/** Whoever was only on trial is still named there once that is over. */
const standing = (idAlias: string | null | undefined) =>
  idAlias
    ? (Invoke.heroData.getMap(true)[idAlias] ?? formationHelper.getHeroDataByIdAlias(idAlias, BATTLE_SCENE.MAIN))
    : null;

/**
 * A place lacks a unit if it is empty and the player has a unit of a kind (`id`) that no queue
 * fields. With kinds 1 and 2 placed, another unit of kind 2 doesn't count, but one of kind 3 does.
 */
const lacksUnit: Lack = ({ heroIdAliasList }, queues, place) => {
  if (standing(heroIdAliasList?.[place])) return false;
  const kinds = new Set(
    queues.flatMap((queue) => queue?.heroIdAliasList ?? []).map((idAlias) => standing(idAlias)?.id),
  );
  return Object.values(Invoke.heroData.getMap(true)).some(({ id }) => !kinds.has(id));
};
const lacksTech: Lack = ({ techId }, queues) => !techId && isTechFree(queues);
const lacksTactic: Lack = ({ tacticsType }, queues) => !tacticsType && isTacticFree(queues);
/**
 * Slots count from 0 here and from 1 in `isUnlockByEmpty`, so slot 0 asks about 1. A slot that
 * isn't unlocked lacks nothing.
 */
const lacksRobot: Lack = ({ reinforceIdList }, queues, slot) =>
  !reinforceIdList?.[slot] && reinforceBaseHelper.isUnlockByEmpty(slot + 1) && isRobotFree(queues);
const lacksExSkill: Lack = ({ exSkillList }, queues, slot) => !exSkillList?.[slot] && isExSkillFree(queues);

/**
 * The checks for tech and tactic ignore the index, so their 0 is a mere filler.
 */
const lacksAnything: Lack = (queue, queues) =>
  lacksTech(queue, queues, 0) ||
  lacksTactic(queue, queues, 0) ||
  PLACES.some((place) => lacksUnit(queue, queues, place)) ||
  PAIR.some((slot) => lacksRobot(queue, queues, slot) || lacksExSkill(queue, queues, slot));

const REDS = new Map<Red, Lack>([
  [Red.formationQueue, lacksAnything],
  [Red.formationHero, lacksUnit],
  [Red.formationShip, lacksTech],
  [Red.formationTactics, lacksTactic],
  [Red.formationSupport, lacksRobot],
  [Red.formationExSkill, lacksExSkill],
]);

/** Only the main line's teams have to be complete: presets and arenas are the player's own affair. */
function count(lacks: Lack, { scene, mode, queueIdx, index = 0 }: QueuePart): number {
  // A queue that isn't open yet counts 0: with two open, `queueIdx` 2 stops here.
  if (scene !== BATTLE_SCENE.MAIN || queueIdx >= formationHelper.getOpenQueueTotal(scene)) return 0;
  const queues = battleDataHelper.getBattleData({ scene, mode });
  // A queue without saved data is checked as an empty one, so it can still lack something.
  return lacks(queues[queueIdx] ?? {}, queues, index) ? 1 : 0;
}

const mainQueues = [0, 1, 2].map((queueIdx) => ({ scene: BATTLE_SCENE.MAIN, mode: BATTLE_MODE.ATTACK, queueIdx }));

// Has no check of its own, but points to the `formationQueue` reminders of three queues.
ReminderProxy.registerCommand(
  Red.formation,
  mainQueues.map((params) => ({ type: Red.formationQueue, params })),
);
for (const [type, lacks] of REDS) ReminderProxy.registerCommand(type, (part: QueuePart) => count(lacks, part));

EventManager.Event.on(EventKeyEnum.change_userData, ({ commonCountData }) => {
  // The checks look across queues, so a change in one team can alter the count of another: every
  // type is recounted.
  if (commonCountData?.atkAndDefMap) for (const type of REDS.keys()) ReminderProxy.changeValue(type);
});
// Of the checks, these two look at units, so the end of a trial leaves the other counts as they
// are.
recountWhenDue('rentHeroData', rentHeroData.getEnds, Red.formationQueue, Red.formationHero);
