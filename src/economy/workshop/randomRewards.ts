import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { nextFloor } from '@/player/phantomHalls';
import { UnlockManager } from '@/player/UnlockManager';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';

declare module '@/core/tables' {
  interface Tables {
    /** What the workshop may bring besides its production, by the floors reached in the phantom hall. */
    inv_team: {
      id: number;
      virtual_drill_floor: readonly [lowest: number, highest: number];
      reward_show: readonly ItemAmount[];
    };
    /** Items that come only once a feature is open; `desc` says so. */
    inv_team_item: { item: number; system_open?: number | ''; desc: string };
  }
}

export interface RandomReward extends ItemAmount {
  isOpen: boolean;
  /** The text key of what is missing. */
  desc: string;
}

const HALL = 1;

/** What the workshop may bring at the floor that the player has reached, and from which floor on it does. */
export function getRandomRewards(): { floor: number; rewards: RandomReward[] } {
  const reached = nextFloor(HALL);
  const row = Invoke.Config.getRowInfos('inv_team').find(
    ({ virtual_drill_floor: [lowest, highest] }) => lowest <= reached && reached <= highest,
  );
  return { floor: row?.virtual_drill_floor[0] ?? 1, rewards: (row?.reward_show ?? []).map(withLock) };
}

function withLock({ id, num }: ItemAmount): RandomReward {
  const { system_open, desc = '' } = Invoke.Config.getRowInfo('inv_team_item', 'item', id, true) ?? {};
  return { id, num, desc, isOpen: !system_open || UnlockManager.getInstance().isUnlockByCfgId(system_open) };
}

/** The item that an activity adds; 0 if there is none. */
export const activityItem = (): number =>
  ActivityHelper.getEnableActivitysInfoByType(ActivityType.hangUpActivity)[0]?.dataList.item ?? 0;
