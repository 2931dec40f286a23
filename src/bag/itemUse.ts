import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { dropsOf } from './dropList';
import type { ItemAmount } from './ItemAmount';
import { type Usable, UsePopup } from './UsePopup';
import type { UseRequest } from './useItems';

/** Uses an item that gives all of its contents, or one that the player chooses. */
@component('itemUse')
export class itemUse extends UsePopup {
  protected timesOf(id: number): number {
    return Invoke.Bag.getItemCount(id);
  }

  protected show(record: Usable): void {
    super.show(record);
    const { type = 1, drop = [] } = Invoke.Config.getRowInfo('itemUse', 'id', record.id) ?? {};
    this.$ui._labHolds.$i18nLabel.init(type === 2 ? 'itemInfo_choice' : 'itemInfo_gives');
    this.offer(dropsOf(drop, type, record.wanted));
    this.askForMore(record.id);
  }

  /** The server may add to the contents. */
  private askForMore(id: number): void {
    const route = 'game.commonViewHandler.back';
    Invoke.Net.request<{ rewards?: ItemAmount[] }>(route, { type: 4, id }, ({ code, result }) => {
      if (!this.isValid) return;
      const more = code === 200 ? (result?.rewards ?? []) : [];
      const added = { itemUse_type: 1, itemUse_drop_element: null, isSelect: false };
      this.drops = [...this.drops, ...more.map(({ id, num }) => ({ ...added, id, count: num }))];
      this.showDrops();
    });
  }

  protected request(id: number, num: number): UseRequest | null {
    const isChoice = Invoke.Config.getRowAttr('itemUse', 'id', id, 'type') === 2;
    if (isChoice && !this.chosen) return null;
    return { useList: [{ id, num, dropId: this.chosen?.itemUse_drop_element ?? null }] };
  }
}
