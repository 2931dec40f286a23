import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconSelect';
import '@/bag/itemInfo';
import { nodes } from '@/ui/screens/nodes';
import { Popup } from '@/ui/screens/Popup';
import type { Choices, CustomPack } from './newYearsHelper';
import { showSlots } from './slots';

/** Lets the player choose an item for each place of a pack; closed without a confirmation it leaves all as it was. */
@component('newYearsOptionalPrefab')
export class newYearsOptionalPrefab extends Popup {
  private pack!: CustomPack;
  private slot = 0;
  private choices: Choices = {};
  private chosen?: (choices: Choices) => void;

  setData(pack: CustomPack, slot: number, choices: Choices, chosen: (choices: Choices) => void): void {
    this.pack = pack;
    this.slot = slot;
    this.choices = { ...choices };
    this.chosen = chosen;
    if (this.isStarted) this.draw();
  }

  start(): void {
    this.draw();
  }

  private draw(): void {
    if (!this.pack) return;
    const { pack, slot, choices } = this;
    showSlots(this.$ui, pack, choices);
    for (const [k, mark] of nodes(this.$ui, '_mark', 3).entries()) mark.active = k === slot;
    const index = choices[slot] ?? -1;
    this.$ui._items.$ScrollViewE.setScrollviewDatas(pack.slots[slot], {
      selectMap: { [index]: true },
      cb: (_item: ItemAmount, picked: number) => {
        choices[slot] = picked;
        this.draw();
      },
    });
    const item = pack.slots[slot]?.[index];
    this.$ui._itemInfo.active = item !== undefined;
    if (item) this.$ui._itemInfo.$itemInfo.setData({ id: item.id, idAlias: '' });
  }

  private turnTo(slot: number): void {
    this.slot = slot;
    this.draw();
  }

  _onSlot0TouchEnd(): void {
    this.turnTo(0);
  }

  _onSlot1TouchEnd(): void {
    this.turnTo(1);
  }

  _onSlot2TouchEnd(): void {
    this.turnTo(2);
  }

  _onBtnCompleteTouchEnd(): void {
    this.chosen?.(this.choices);
    this.node.destroy();
  }
}
