import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { AttrMap } from '@/units/data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    syncSlot: SyncSlotRow;
    /** The shared levels, what leaving each of them costs, and the attribute that it grants. */
    syncLevelCost: { id: number; cost_item: readonly TextAmount[] | ''; value: readonly AttrMap[] | '' };
    syncConfig: { id: string; name: readonly unknown[] };
  }
}

/** Tables may write counts as texts. */
interface TextAmount {
  id: number;
  num: number | string;
}

interface SyncSlotRow {
  id: number;
  /** 1 for slots that are opened with items; the others always are. */
  slot_type: number;
  /** What opens it, and what does in place of that. */
  cost_item_1: readonly TextAmount[] | '';
  cost_item_2: readonly TextAmount[] | '';
}

/** What the lists of `syncConfig` hold; where one value is meant, it is the first. */
interface SyncSettings {
  /** Seconds until a slot takes a unit again, and the price of not waiting. */
  slot_cooldown: number;
  slot_removecost: ItemAmount;
  /** The stars that bring a link reward, and the reward of each. */
  star_arr: number;
  star_arr_reward: TextAmount;
  /** The levels that the help lists. */
  bonus_display_level: number;
  /** How many levels can be bought past the last one, and what each of them gives and costs. */
  bonus_max_extra: number;
  bonus_extra_attr_per: AttrMap;
  bonus_extra_attr: AttrMap;
  bonus_extra_cost: ItemAmount;
}

export const syncSetting = <K extends keyof SyncSettings>(id: K): readonly SyncSettings[K][] =>
  (Invoke.Config.getRowAttr('syncConfig', 'id', id, 'name', true) || []) as readonly SyncSettings[K][];

export const toAmounts = (cost: readonly TextAmount[] | '' | null | undefined): ItemAmount[] =>
  (cost || []).map(({ id, num }) => ({ id, num: Number.parseInt(`${num}`, 10) }));

/** What it takes to raise the shared level from this one. */
export const sharedLevelCost = (level: number): ItemAmount[] =>
  toAmounts(Invoke.Config.getRowAttr('syncLevelCost', 'id', level, 'cost_item', true));

export const linkRow = (level: number) => (level > 0 ? Invoke.Config.getRowInfo('syncBonus', 'id', level, true) : null);
