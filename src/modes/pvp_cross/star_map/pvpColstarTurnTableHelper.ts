/*
 * Knows the prices of the turntable and keeps its reminder up to date. The reminder counts 1 as
 * soon as the player can pay for a single draw, and is counted again when the item that pays for
 * it changes in the bag. Importing the module registers both.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { pvpColstarData } from './pvpColstarData';

declare module '@/core/tables' {
  interface Tables {
    /** The prizes of the turntable, around the ring. */
    colstarTurntable: { id: number; pool_item: readonly ItemAmount[] };
    /** "Turntable_cost": the prices of one draw and of ten. */
    colstarTurntableConfig: { id: string; value: readonly ItemAmount[] };
  }
}

/** The turntable of the star-map war. */
export class pvpColstarTurnTableHelper {
  static registerReminder(): void {
    // A closed war gives 0 without looking at the bag.
    const count = (): number => (pvpColstarData.isOpen() ? pvpColstarTurnTableHelper.getItem1Red() : 0);
    ReminderProxy.registerCommand(Red.pvpColstarTurnTable, count);
    EventManager.Event.on(Event.change_bag_propertyList, (changed) => {
      if (!pvpColstarData.isOpen()) return;
      const price = pvpColstarTurnTableHelper.getPrice(1);
      // The changed ids come as strings, so the number is converted first; a plain number would
      // never be found. Other items cause no recount.
      if (price && changed.includes(String(price.id))) ReminderProxy.changeValue(Red.pvpColstarTurnTable);
    });
  }

  static getPrice(draws: 1 | 10): ItemAmount | undefined {
    const prices = Invoke.Config.getRowAttr('colstarTurntableConfig', 'id', 'Turntable_cost', 'value') ?? [];
    // The config lists the single draw first and the ten draws second. A missing row or entry
    // gives undefined, which callers must handle.
    return prices[draws === 1 ? 0 : 1];
  }

  /** Whether the player can pay for a draw. */
  static getItem1Red(): number {
    const price = pvpColstarTurnTableHelper.getPrice(1);
    // Having exactly the price is enough: 5 owned at a price of 5 gives 1.
    return Number(price !== undefined && Invoke.Bag.getPropertyCount(price.id) >= price.num);
  }
}

pvpColstarTurnTableHelper.registerReminder();
