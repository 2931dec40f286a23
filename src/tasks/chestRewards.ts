import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import './taskData';

/** The pilots' pass. */
const PILOT_PASS = 76;

type Bonus = (taskId: number) => readonly ItemAmount[];
const bonuses: Bonus[] = [];

/** Has chests of the task screen hold more, such as while an activity lasts; `taskId` is the chest's task. */
export const chestBonus = (bonus: Bonus): void => void bonuses.push(bonus);

/** Everything that the chest holds just now. */
export function chestRewards(taskId: number): ItemAmount[] {
  const { reward = [], pilot_pass_exp = [] } = Invoke.Config.getRowInfo('task', 'id', taskId) ?? {};
  const hasPass = UnlockManager.getInstance().isUnlockByCfgId(PILOT_PASS);
  return [...reward, ...(hasPass ? pilot_pass_exp : []), ...bonuses.flatMap((bonus) => bonus(taskId))];
}
