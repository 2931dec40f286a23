/*
 * Registers the conditions under which the main line's reminders light up. Each condition is a
 * closure that reads the player's state and the tables when its command runs, so nothing is cached
 * here. The shop's condition does the most work: canBuy walks two tables, and isShopSilent is
 * asked first so that a silent shop costs nothing.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { shopHelper } from '@/shops/shopHelper';
import { MainLineManager } from './MainLineManager';
import { mainLineSetting } from './MainLineRules';

declare module '@/core/tables' {
  interface Tables {
    shopPrincipal: {
      id: number;
      big_chapter: number;
      limit_num: number;
      /** 0 for goods without a limit. */
      limit_type: number;
      price: readonly ItemAmount[];
      renown: readonly [campId: number, points: number];
    };
  }
}

declare module '@/core/publicValue' {
  interface PublicValues {
    /** Up to this stage the way to the main line is marked. */
    mainline_red: readonly [threadId: number];
  }
}

const SHOP = 6;
const FULL_WAVE = 100;

export function registerMainLineReds(isShopSilent: () => boolean): void {
  // Turns a yes or no into the 1 or 0 with which the command answers.
  const register = (red: Red, isDue: (chapter?: number) => boolean) =>
    ReminderProxy.registerCommand(red, (chapter?: number) => (isDue(chapter) ? 1 : 0));

  register(Red.MAINLINEBACKCOUNT, () => mainLineSetting('repeat_num') > (stateOfPlayer().backCount ?? 0));
  // The comparison is strict: with [10105], stage 10104 is marked and 10105 no longer is. A
  // missing value reads as 0 and marks nothing.
  register(
    Red.MAINLINECHAPTEREVENTS,
    () => (stateOfPlayer().threadId ?? 0) < (publicValue('mainline_red', true)?.[0] ?? 0),
  );
  register(Red.MAINLINECHAPTERREWARD, (chapter) => {
    // Without a chapter there are no tasks to look at, so the answer is 0.
    const tasks = chapter ? MainLineManager.getInstance().getMainLineChapterTaskType14(chapter) : [];
    return tasks.some(({ id }) => Invoke.taskData.isEnableReceiveByTaskId(id));
  });
  register(Red.PRINCIPALBACKCHAPTERSPACETIME, () => {
    const cost = mainLineSetting('wave_repair_cost');
    return (stateOfPlayer().waveValue ?? 0) >= FULL_WAVE && cost !== undefined && isOwned(cost);
  });
  register(Red.MAINLINECHAPTERSHOP, () => !isShopSilent() && canBuy());
}

const stateOfPlayer = () => Invoke.mainLineData.getMainLineInfo();
const isOwned = ({ id, num }: ItemAmount): boolean => Invoke.Bag.getPropertyCount(id) >= num;

/** Whether the shop of a reached chapter has something that the player can pay. */
function canBuy(): boolean {
  const { threadPro, campMap = {} } = stateOfPlayer();
  const open = new Set<number>();
  Invoke.Config.forEachTable('principal_renown_chapter', (row) => {
    const chapter = row.getValFromColName('big_chapter');
    // Without threadPro the bound is 0, so chapters numbered from 1 stay closed.
    if (chapter <= (threadPro?.[0] ?? 0)) open.add(chapter);
  });
  let isAny = false;
  Invoke.Config.forEachTable('shopPrincipal', (row) => {
    const { id, big_chapter, limit_num, limit_type, price, renown } = row.getInfo();
    const isLeft = !limit_type || shopHelper.getBuyNum(SHOP, id, null) < limit_num;
    const [camp, points] = renown;
    // This overwrites the result of the row before. An empty price passes as payable, and a camp
    // missing from campMap has 0 points.
    isAny = open.has(big_chapter) && isLeft && price.slice(0, 1).every(isOwned) && (campMap[camp] ?? 0) >= points;
    // False ends the walk at the first hit; a later row would otherwise reset isAny.
    return !isAny;
  });
  return isAny;
}
