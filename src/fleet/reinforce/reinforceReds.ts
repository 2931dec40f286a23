/*
 * Ties the reinforcements' red dots to their unlocking, which is asked at every count, so a dot
 * needn't be registered again once they open.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';

const REINFORCEMENTS = 177;

/**
 * A missing or empty cost counts as not owned, so it lights no dot.
 */
export const owns = (cost: readonly ItemAmount[] | undefined): boolean =>
  Boolean(cost?.length) && Invoke.Bag.isHaveNeed(cost!);

/** Red dots that count only once the reinforcements are open. */
export function countReinforcements(counters: Partial<Record<Red, (param: never) => boolean>>): void {
  for (const [red, check] of Object.entries(counters)) {
    ReminderProxy.registerCommand(
      Number(red),
      (param: never) => UnlockManager.getInstance().isUnlockByCfgId(REINFORCEMENTS) && check(param),
    );
  }
}
