/*
 * Answers questions about one draw pool: its price, its reward rows, the draws made and the free
 * draw. It only reads tables and user data. A player without a record of the pool counts as one
 * who has drawn nothing, taken no reward and used no free draw.
 */
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import type { RowOf } from '@/core/tables';
import '@/economy/draws/buildHelper';
import { costOf } from '@/economy/draws/drawPrice';
import type { DrawCostInfo, DrawPoolRecord } from '@/economy/draws/drawTypes';

const POOL = 38;

/** The pool from which reinforcement robots are drawn. */
export class reinforceBuildHelper {
  static getSummonId(): number {
    return POOL;
  }

  /** The numbers of draw points that are rewarded. */
  static getSummonRewardRows(): RowOf<'summonReward'>[] {
    return Invoke.Config.getRowInfos('summonReward', 'id', POOL);
  }

  static getBuildCost(): DrawCostInfo {
    return costOf(POOL);
  }

  static getBuildData(): DrawPoolRecord | null {
    return Invoke.userData.getUserInfo().drawData?.[POOL] ?? null;
  }

  /** Draws that have not been rewarded yet. */
  static getBuildTimes(): number {
    // With 50 draws in total and 30 points exchanged, 20 are left.
    const { totalCount = 0, exchangePoint = 0 } = reinforceBuildHelper.getBuildData() ?? {};
    return totalCount - exchangePoint;
  }

  static isGetReward(neededTimes: number): boolean {
    // Rewards are looked up by the number of draws they need, not by the id of their row.
    return Boolean(reinforceBuildHelper.getBuildData()?.exchangeMap?.[neededTimes]);
  }

  static isEnableFreeBuild(): boolean {
    // A zero or missing freedelay means that the pool has no free draw.
    return Boolean(Invoke.Config.getRowAttr('summon', 'id', POOL, 'freedelay', true, true));
  }

  static getLastFreeBuildTime(): number {
    return reinforceBuildHelper.getBuildData()?.freeTime ?? 0;
  }

  /** Whether today's free draw is left. */
  static isFreeBuild(): boolean {
    const last = reinforceBuildHelper.getLastFreeBuildTime();
    // A time of 0 means that no free draw was taken yet, so the day is not compared.
    return reinforceBuildHelper.isEnableFreeBuild() && (!last || !TimeTool.isSameDayByRefresh(last));
  }
}
