import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';

declare module '@/core/tables' {
  interface Tables {
    /** The gifts for a player's first purchases; those with several drops give one a day. */
    fristRecharge: {
      id: number;
      /** What has to be paid in all, in cents. */
      pay: number;
      drop: readonly number[];
    };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The parts that were claimed, and since when the days count. */
    fristRechargeData: Record<string, { exchargeArr?: readonly unknown[]; time?: number }>;
  }
}

const DAILY_DEALS = 4;

export function isDailyRechargeOpen(): boolean {
  const { dailyRechargeMap, dailyDealData } = Invoke.userData.getUserInfo();
  if (!dailyRechargeMap || (dailyDealData?.exchangeArr?.length ?? 0) < DAILY_DEALS) return true;
  let isOpen = false;
  Invoke.Config.forEachTable('DailyRecharge', (row) => {
    isOpen ||= !dailyRechargeMap[row.getValFromColName('id')];
  });
  return isOpen;
}

/** "HH:mm:ss" without the whole days. */
export const countdown = (ms: number): string => TimeTool.getStrHHmmss(ms % DAY);
