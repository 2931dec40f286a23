import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import type { RowOf } from '@/core/tables';
import { ask } from '@/net/ask';
import { newPrivilegeHelper, PRIVILEGID, PRIVILEGTYPE } from '@/pay/newPrivilegeHelper';
import { costOf } from '../drawPrice';
import type { DrawCostInfo, DrawPoolRecord } from '../drawTypes';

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

  /** The privilege makes draws with diamonds cheaper. */
  static getBuildCost(): DrawCostInfo {
    const cost = costOf(POOL, {
      isPolit: true,
      cbIsLimitDiamond: reinforceBuildHelper.isLimitDiamondBuild,
      cbLeaveLimitDiamondTimes: reinforceBuildHelper.getTodayDiamondBuildLeaveTimes,
    });
    const share = 1 - newPrivilegeHelper.getValueByKey(PRIVILEGTYPE.REINFORCEBUILDDIS).num / 10_000;
    const reduced = (prices: DrawCostInfo['one_costdiamond']) =>
      (prices || []).map((price) => ({ ...price, num: Math.round(price.num * share) }));
    const { one_costdiamond, ten_costdiamond } = cost;
    return { ...cost, one_costdiamond: reduced(one_costdiamond), ten_costdiamond: reduced(ten_costdiamond) };
  }

  // ---- Draws with diamonds, of which each day allows some

  static getLimitDiamondBuildCount(): number {
    const limit = Invoke.Config.getRowAttr('summon', 'id', POOL, 'costdiamond_limit', true, true) || 0;
    return limit + newPrivilegeHelper.getValueByKey(PRIVILEGTYPE.REINFORCEBUILDNUM).num;
  }

  static isLimitDiamondBuild(): boolean {
    return reinforceBuildHelper.getLimitDiamondBuildCount() > 0;
  }

  static getTodayDiamondBuildTimes(): number {
    return reinforceBuildHelper.getBuildData()?.diamondsCount ?? 0;
  }

  static getTodayDiamondBuildLeaveTimes(): number {
    const { getLimitDiamondBuildCount, getTodayDiamondBuildTimes } = reinforceBuildHelper;
    return Math.max(0, getLimitDiamondBuildCount() - getTodayDiamondBuildTimes());
  }

  // ---- The robot that the privilege makes likelier

  static getWishpool(): readonly number[] {
    return Invoke.Config.getRowAttr('summonPlus', 'id', POOL, 'summonplus_wishpool', true, true) || [];
  }

  /** In ten-thousandths. */
  static getWishProbability(): number {
    return Invoke.Config.getRowAttr('summonPlus', 'id', POOL, 'summonplus_wishwei', true, true) || 0;
  }

  static getPrivilegeLeaveTime(): number {
    const end = newPrivilegeHelper.getEffectiveTimeById(PRIVILEGID.REINFORCEBUILD);
    return Math.max(0, end - Invoke.userData.getServerTime());
  }

  static getPrivilegeHero(): number | null {
    if (!reinforceBuildHelper.getPrivilegeLeaveTime()) return null;
    return reinforceBuildHelper.getBuildData()?.wishList?.[0] ?? null;
  }

  // ---- Draws and their rewards

  static getBuildData(): DrawPoolRecord | null {
    return Invoke.userData.getUserInfo().drawData?.[POOL] ?? null;
  }

  /** Draws that have not been rewarded yet. */
  static getBuildTimes(): number {
    const { totalCount = 0, exchangePoint = 0 } = reinforceBuildHelper.getBuildData() ?? {};
    return totalCount - exchangePoint;
  }

  static isGetReward(neededTimes: number): boolean {
    return Boolean(reinforceBuildHelper.getBuildData()?.exchangeMap?.[neededTimes]);
  }

  static isEnableFreeBuild(): boolean {
    return Boolean(Invoke.Config.getRowAttr('summon', 'id', POOL, 'freedelay', true, true));
  }

  static getLastFreeBuildTime(): number {
    return reinforceBuildHelper.getBuildData()?.freeTime ?? 0;
  }

  /** Whether today's free draw is left. */
  static isFreeBuild(): boolean {
    const last = reinforceBuildHelper.getLastFreeBuildTime();
    return reinforceBuildHelper.isEnableFreeBuild() && (!last || !TimeTool.isSameDayByRefresh(last));
  }

  /** Takes all rewards that the draws have earned. */
  static receiveDrawPointReward(callback: (result: { rewardArr?: ItemAmount[] }) => void): void {
    ask('game.luckyDrawHandler.receiveDrawPointReward', { id: POOL }, callback);
  }
}
