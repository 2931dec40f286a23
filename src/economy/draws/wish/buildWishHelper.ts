import { chunk } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { diamondDrawsLeft, isCapped, packsOf, poolOf, poolState } from '@/economy/draws/activity/activityPool';
import { countPools } from '@/economy/draws/activity/countPools';
import { buildHelper, type DrawActivityState } from '@/economy/draws/buildHelper';
import { unitOnShow } from '@/economy/draws/limited/buildLimitHelper';
import { activityPacks, hasFreePack } from '@/pay/activityPacks';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper, type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { countActivity } from '@/timed/activityDots';

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.wishBuild]: { state: DrawActivityState };
    [ActivityType.guangWishBuild]: { state: DrawActivityState };
    [ActivityType.pibruaBuild]: { state: DrawActivityState };
  }
}

/** Something that can be wished for, and the number of draws after which it is certain. */
export interface WishInfo {
  mustCount: number;
  heroId: number;
}

/** Pools whose guarantees name the unit itself, as the third of three numbers. */
const NAMED = 7;
const NOTHING = -1;

/** The rules of the pools in which the player wishes for what to draw. */
export class buildWishHelper {
  static readonly isLimitDiamondBuild = isCapped;
  static readonly getTodayDiamondBuildLeaveTimes = diamondDrawsLeft;
  static readonly getGiftConfig = packsOf;
  static readonly giftFreeRed = hasFreePack;

  static getBuildUpHeroId(): number | null {
    const { getBuildUpHeroId1 } = buildWishHelper;
    const ultimate = ActivityHelper.getGuanganWishBuildActivity();
    return getBuildUpHeroId1(ultimate) ?? getBuildUpHeroId1(ActivityHelper.getWishBuildActivity());
  }

  /** What the player wishes for there, else what the pool is about. */
  static getBuildUpHeroId1(activity?: ActivityInfo | null): number | null {
    const shown = activity && unitOnShow(activity.activityId);
    return shown ? (buildWishHelper.getWishHeroId(activity.activityId) ?? shown) : null;
  }

  static getWishIndex(activityId: number): number {
    return poolState(activityId).dropIndex ?? NOTHING;
  }

  static getWish(activityId: number): WishInfo | null {
    const pool = ActivityHelper.getActivitySum(activityId);
    return pool ? buildWishHelper.getWishInfoByIndex(pool, buildWishHelper.getWishIndex(activityId)) : null;
  }

  static getWishHeroId(activityId: number): number | null {
    return buildWishHelper.getWish(activityId)?.heroId ?? null;
  }

  static getWishInfoByIndex(summonId: number, index: number | null): WishInfo | null {
    return buildWishHelper.getWishes(summonId)[index ?? NOTHING] ?? null;
  }

  /** All that can be wished for in a pool. */
  static getWishes(summonId: number): WishInfo[] {
    const { summon_type, summon_affdrop } = Invoke.Config.getRowInfo('summon', 'id', summonId, true) ?? {};
    const numbers = [...(summon_affdrop || [])];
    if (summon_type === NAMED) return chunk(numbers, 3).map(([mustCount, , heroId]) => wish(mustCount, heroId));
    return chunk(numbers, 2).map(([mustCount, group]) => wish(mustCount, firstOf(group)));
  }

  /** How many draws are left until the wish comes true, and until the second guarantee if there is one. */
  static getDrawsLeft(activityId: number): { wished: number; second?: number } {
    const { count = 0, count2 = 0 } = poolState(activityId);
    const [second, secondDrop] = poolOf(activityId)?.summon_assdrop || [];
    const left = (needed: number, drawn: number): number => Math.max(0, needed - drawn);
    const wished = left(buildWishHelper.getWish(activityId)?.mustCount ?? 0, count);
    return secondDrop === undefined ? { wished } : { wished, second: left(second, count2) };
  }

  /** A free draw now and then, once the first one was made. */
  static isFree(activityId: number): boolean {
    const { freeTime = 0 } = poolState(activityId);
    return Boolean(poolOf(activityId)?.summon_freedelay) && freeTime > 0 && Invoke.userData.getServerTime() > freeTime;
  }

  /** The first draw of a day. */
  static isDailyFree(activityId: number): boolean {
    const { freeTime = 0 } = poolState(activityId);
    return Boolean(poolOf(activityId)?.freedelay) && (!freeTime || !TimeTool.isSameDayByRefresh(freeTime));
  }
}

const wish = (mustCount = 0, heroId = 0): WishInfo => ({ mustCount, heroId });
const firstOf = (group: number): number | undefined => Invoke.Bag.getRewardsByDropGroupId(group)[0]?.id;

const tenTickets = (activityId: number): number =>
  buildHelper.getTenCostRed(ActivityHelper.getActivitySum(activityId) ?? 0);

const PANELS = 'mainScene/prefabs/ActivityPrefab/buildPrefab/';
activityPanel(ActivityType.limitBuild, `${PANELS}buildActivityLimitPrefab`);
activityPanel(ActivityType.wishBuild, `${PANELS}buildActivityWishPrefab`);
activityPanel(ActivityType.guangWishBuild, `${PANELS}buildActivityWishPrefab`);
activityPanel(ActivityType.pibruaBuild, `${PANELS}buildActivityPibruaPrefab`);

activityPacks.set(ActivityType.limitBuild, { packs: packsOf, red: Red.buildLimitGift });
activityPacks.set(ActivityType.wishBuild, { packs: packsOf, red: Red.buildWishGift });
activityPacks.set(ActivityType.guangWishBuild, { packs: packsOf, red: Red.buildWishGift });
activityPacks.set(ActivityType.pibruaBuild, { packs: packsOf, red: Red.BuildPibruaGift });

/** What the draws themselves have to offer: ten can be paid, their number is rewarded, or one is free. */
const hasDraws = (activityId: number, isFree: (activityId: number) => boolean): boolean =>
  tenTickets(activityId) > 0 || buildHelper.getLimitBuildGiftRed(activityId) > 0 || isFree(activityId);

/** Each kind: ten draws can be paid, a pack is free, and all there is to do. */
for (const [ten, gift, all, isFree, kind] of [
  [Red.buildWish10, Red.buildWishGift, Red.buildWish, buildWishHelper.isFree, ActivityType.wishBuild],
  [Red.BuildPibrua10, Red.BuildPibruaGift, Red.BuildPibrua, buildWishHelper.isDailyFree, ActivityType.pibruaBuild],
] as const) {
  countActivity(ten, tenTickets);
  countActivity(gift, hasFreePack);
  countActivity(all, (activityId) => hasDraws(activityId, isFree) || hasFreePack(activityId), kind);
}
countPools(Red.GuangbuildWish, ActivityHelper.getGuanganWishBuildActivitys, (activityId) =>
  hasDraws(activityId, buildWishHelper.isFree),
);
