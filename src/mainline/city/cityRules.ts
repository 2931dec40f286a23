import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/units/data/exSkillRow';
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

/** So many extra skills go into battle. */
const EX_SKILLS = 2;
const DAILY_DEALS = 4;

/** The combat of the main line-up with the strongest extra skills. */
export function getCityCombat(): number {
  const { exSkillData } = Invoke.userData.getUserInfo();
  const scores = Object.entries(exSkillData?.exMap ?? {}).map(
    ([id, { level }]) =>
      Invoke.Config.getRowAttrByKey2('ex_skill', 'ex_id', id, 'skill_lev', Number(level), 'skill_score', true) ?? 0,
  );
  const strongest = scores.sort((a, b) => b - a).slice(0, EX_SKILLS);
  return strongest.reduce((sum, score) => sum + score, Invoke.userData.getPlayerTotalCombat());
}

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
