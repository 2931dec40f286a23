import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { FortStore } from './FortStore';

/** A floor of a fort. */
export interface FortFloorEntry {
  /** Its first wave. */
  fb_id: number;
  type: number;
  floor: number;
  /** How many waves it has. */
  wave: number;
  /** What it brings, and the wave under which that is remembered. */
  pass_item: readonly ItemAmount[];
  rewardId: number;
  /** The level that it takes, and the player's. */
  limit: number;
  maxLev: number;
  /** The wave that has to be won before; none for the first floor. */
  lastFbId?: number;
}

/** The floors of a kind of fort, in their order. */
export function floorsOf(fort: FortStore, type: number): FortFloorEntry[] {
  const maxLev = Invoke.userData.getLevel();
  const floors: FortFloorEntry[] = [];
  for (const { fb_id, floor, wave, pass_item, player_lev: limit = 0 } of fort.rowsOf(type)) {
    const last = floors.at(-1);
    if (last?.floor === floor) {
      Object.assign(last, { wave, rewardId: fb_id, pass_item: [...last.pass_item, ...(pass_item ?? [])] });
    } else {
      const lastFbId = last?.rewardId;
      floors.push({ fb_id, type, floor, wave, pass_item: pass_item ?? [], rewardId: fb_id, limit, maxLev, lastFbId });
    }
  }
  return floors;
}
