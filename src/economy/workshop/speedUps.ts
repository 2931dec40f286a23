import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { newPrivilegeHelper, PRIVILEGTYPE } from '@/pay/newPrivilegeHelper';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { stationSetting } from './facilitySpeeds';

declare module '@/core/tables' {
  interface Tables {
    /** What the nth speed-up costs. */
    speed_handup_cost: { time: number; cost: readonly ItemAmount[] };
    event_quick_produce_config: { id: number; free: SpeedUps; pay: SpeedUps };
  }
}

type SpeedUps = readonly [free: number, total: number];

/** What the activity for faster production adds for everybody, and for players with the privilege. */
export function activitySpeedUps(): { free: SpeedUps; pay: SpeedUps } | null {
  const { sum } = ActivityHelper.getEnableActivitysInfoByType(ActivityType.accumulateSweep)[0]?.dataList ?? {};
  return sum ? Invoke.Config.getRowInfo('event_quick_produce_config', 'id', sum) : null;
}

/** How often a day production can be speeded up for nothing, and in all. */
export const freeSpeedUps = (): number => speedUps('speed_up_max_free', PRIVILEGTYPE.WORKSHOPFREE, 0);
export const allSpeedUps = (): number => speedUps('speed_up_max', PRIVILEGTYPE.WORKSHOPSPEED, 1);

function speedUps(base: string, privilege: string, index: 0 | 1): number {
  const { num: paid } = newPrivilegeHelper.getValueByKey(privilege);
  const activity = activitySpeedUps();
  const extra = activity ? activity.free[index] + (paid ? activity.pay[index] : 0) : 0;
  return stationSetting(base) + paid + extra;
}
