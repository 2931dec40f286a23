import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import { PassSale } from './PassSale';
import { FAMILIES, familyOf } from './passFamilies';
import { type PassModel, runOf, SlotState, slotsOf } from './passModel';
import { warOrderHelper } from './warOrderHelper';

/** Sells the advanced line of a battle pass. Its data is the pass's id. */
@component('warOrderUnLockPrefab')
export class warOrderUnLockPrefab extends PassSale<string> {
  protected saleOf(id: string) {
    const pass = warOrderHelper.warOrderDatas[id];
    const payId = pass?.unlock2Param[0];
    if (!pass || !payId) return undefined;
    const family = familyOf(id);
    return { run: runOf(pass), title: FAMILIES[family]?.name ?? `pass_name_${family}`, payId, ...rewardsOf(pass) };
  }
}

export function rewardsOf(pass: PassModel): { now: ItemAmount[]; all: ItemAmount[] } {
  const level = pass.level ?? pass.nowLev ?? 0;
  const slots = slotsOf(pass);
  const now = slots.flatMap(({ line, level: own, itemType, itemType1 }) => [
    ...(itemType === SlotState.claimable ? line.reward_0.slice(0, 1) : []),
    ...(itemType1 === SlotState.closed && own <= level ? line.reward_1 : []),
  ]);
  return { now, all: slots.flatMap(({ line }) => line.reward_1) };
}
