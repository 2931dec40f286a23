import type { ItemAmount } from '@/bag/ItemAmount';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { DrawPrice } from '@/economy/draws/drawPrice';
import type { DrawCostInfo } from '@/economy/draws/drawTypes';
import { ActivityHelper, type ActivityType } from '@/timed/ActivityHelper';
import { sendMsg } from '@/timed/activityRequests';

/** What draws of capsules cost; the first entry of each list counts, and lists may be empty. */
export interface CapsuleCosts {
  id: number;
  one_item: readonly ItemAmount[];
  one_diamond: readonly ItemAmount[];
  ten_item: readonly ItemAmount[];
  ten_diamond: readonly ItemAmount[];
}

/** The column that a draw is paid from. */
export type CostColumn = Exclude<keyof CapsuleCosts, 'id'>;

/**
 * An activity whose draws are capsules. Each kind says how it is done, beside its rules:
 *
 *     capsuleKinds[ActivityType.abounty] = { word: 'abounty', countsEachDraw: false, isQuick: false, rowOf, … };
 */
export interface CapsuleKind {
  /** Names it in what the device remembers. */
  word: string;
  rowOf(activityId: number): CapsuleCosts | null;
  /** How many more draws can be paid with diamonds today. */
  getDiamondDraws(activityId: number): number;
  /** Ten draws for diamonds take ten of those; else a single one is enough. */
  countsEachDraw: boolean;
  /** Players who have neither coins nor diamonds are asked for coins. */
  asksForTickets: boolean;
  /** Without their machine's animation, capsules needn't be opened before the next draw. */
  isQuick: boolean;
  /** What the server is asked for. */
  argsOf(num: number, column: CostColumn): object;
}

export const capsuleKinds: { [type in ActivityType]?: CapsuleKind } = {};

export function capsuleKindOf(activityId: number): CapsuleKind | undefined {
  const { type } = ActivityHelper.getActivityInfoById(activityId) ?? {};
  return type && capsuleKinds[type];
}

export function capsuleCost(activityId: number): DrawCostInfo | null {
  const kind = capsuleKindOf(activityId);
  const row = kind?.rowOf(activityId);
  if (!kind || !row) return null;
  const iconOf = ([cost]: readonly ItemAmount[]) => cost && Invoke.Config.getRowAttr('item', 'id', cost.id, 'img');
  return {
    id: row.id,
    one_costitem: row.one_item || [],
    one_costdiamond: row.one_diamond,
    ten_costitem: row.ten_item || [],
    ten_costdiamond: row.ten_diamond,
    img: iconOf(row.one_diamond) ?? '',
    img1: iconOf(row.one_item || []) ?? '',
    activityId,
    cbIsLimitDiamond: () => kind.countsEachDraw,
    cbLeaveLimitDiamondTimes: () => kind.getDiamondDraws(activityId),
    asksForTickets: kind.asksForTickets,
  };
}

/** Draws so many capsules. */
export function drawCapsules(
  activityId: number,
  num: number,
  { isDiamond }: DrawPrice,
  done: (rewards: ItemAmount[]) => void,
  fail: () => void,
): void {
  const { type } = ActivityHelper.getActivityInfoById(activityId)!;
  const column: CostColumn = `${num === 1 ? 'one' : 'ten'}_${isDiamond ? 'diamond' : 'item'}`;
  const args = { activityId, ...capsuleKindOf(activityId)!.argsOf(num, column) };
  sendMsg(type, args, ({ result: { rewardArr, rewards = rewardArr ?? [] } }) => done(rewards), fail);
}

const keyOf = (activityId: number): string =>
  `${Invoke.userData.getUserInfo().userId}${capsuleKindOf(activityId)?.word}${activityId}`;

/** Whether capsules come without their machine's animation. */
export const skipsMachine = (activityId: number): boolean => Boolean(StorageEx.getString(keyOf(activityId)));
export const setSkipsMachine = (activityId: number, skips: boolean): void =>
  void StorageEx.set(keyOf(activityId), skips ? '1' : '');

/** False for the first time; later all capsules can be opened at once. */
export function knowsCapsules(activityId: number, num: number): boolean {
  const key = `${keyOf(activityId)}${num}`;
  const isKnown = Boolean(StorageEx.getString(key));
  if (!isKnown) StorageEx.set(key, '1');
  return isKnown;
}
