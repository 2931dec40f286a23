import { ActivityHelper, ActivityType } from '@/activities/framework/ActivityHelper';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    event_quick_produce_config: { id: number; free: SpeedUps; pay: SpeedUps };
  }
}

type SpeedUps = readonly [free: number, total: number];

/** The activity that speeds up what the space station produces. */
export class accumulateSweepHelper {
  /** The speed-ups that it gives to everybody, and those for players with the privilege. */
  static getSpeedConfig(): { free: SpeedUps; pay: SpeedUps } | null {
    const { sum } = ActivityHelper.getEnableActivitysInfoByType(ActivityType.accumulateSweep)[0]?.dataList ?? {};
    return sum ? Invoke.Config.getRowInfo('event_quick_produce_config', 'id', sum) : null;
  }
}
