/*
 * Registers when the reinforcements' red dots light up, and which events make them count again.
 * The rules come from the base and robot helpers, the lock from `countReinforcements`. Loading the
 * module does all this, once, as a side effect.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { reinforceBondHelper } from './bond/reinforceBondHelper';
import { reinforceBaseHelper } from './reinforceBaseHelper';
import { reinforceHelper } from './reinforceHelper';
import { countReinforcements, owns } from './reinforceReds';

const SLOTS = [0, 1, 2, 3];
const MAIN_ATTACK = '1-1';

const ROBOTS = [Red.CarrierReinforce, Red.ReinforceId, Red.ReinforceIdCreate, Red.ReinforceIdUpStar];
const ORDER = [Red.reinforceOrder, Red.reinforceOrderPos];

/** Whether a robot can be made, or get a star. */
const hasRobotToDo = (id: number): boolean => reinforceHelper.getRedCreate(id) || reinforceHelper.getRedUpStar(id);

function canRaiseBase(): boolean {
  const level = reinforceBaseHelper.getBaseLevel();
  // At the highest level no cost is looked up, so the dot stays off.
  return !reinforceBaseHelper.isMaxBaseLv(level) && owns(reinforceBaseHelper.getBaseUpConst(level));
}

/** When there is something to do for the reinforcements; bonds count by themselves. */
countReinforcements({
  [Red.reinforceOrder]: () => SLOTS.some(reinforceBaseHelper.isEnableAddBasePos),
  [Red.reinforceOrderPos]: reinforceBaseHelper.isEnableAddBasePos,
  [Red.reinforceBaseUp]: canRaiseBase,
  // The dot of the whole tab: one robot of any kind is enough, whereas the three below take an id.
  [Red.CarrierReinforce]: () => Invoke.Config.getRowInfos('reinforce_robot_make').some(({ id }) => hasRobotToDo(id)),
  [Red.ReinforceId]: hasRobotToDo,
  [Red.ReinforceIdCreate]: reinforceHelper.getRedCreate,
  [Red.ReinforceIdUpStar]: reinforceHelper.getRedUpStar,
});

const recount = (reds: readonly Red[]): void => {
  for (const red of reds) ReminderProxy.changeValue(red);
};

reinforceBondHelper.registerReminder();

const { Event } = EventManager;
// Item amounts decide only what can be paid, so the slots are left out here.
Event.on(EventKeyEnum.change_bag_propertyList, () => recount([Red.reinforceBaseUp, ...ROBOTS]));
Event.on(EventKeyEnum.change_reinforce, () =>
  recount([...ORDER, ...ROBOTS, Red.REINFORCEFETTERITEM, Red.REINFORCEFETTERTAB]),
);
Event.on(EventKeyEnum.change_userData, ({ commonCountData }) => {
  // The event carries just what has changed; without a new robot list for the first team the slots
  // need no recount.
  if (commonCountData?.atkAndDefMap?.[MAIN_ATTACK]?.[0]?.reinforceIdList) recount(ORDER);
});
