import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { itemLook } from '@/bag/itemLook';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { activityRows } from '@/timed/activityRows';
import { ActivityType } from '@/timed/activityTypes';
import { DizaView } from '@/ui/screens/DizaView';
import { HalloweenDayPrefab } from './HalloweenDayPrefab';

/** The grand prize stands in the middle. */
const ORDER = [3, 1, 2, 0, 4, 5, 6];

/** The capsule machine of the winter festival, which shows its best prizes and hands out all it gives at once. */
@component('christmasCapsuleToysPrefab')
export class christmasCapsuleToysPrefab extends HalloweenDayPrefab {
  onLoad(): void {
    this.$ui._toggle.active = false;
  }

  onEnable(): void {
    super.onEnable();
    Invoke.Event.on(EventKeyEnum.CHRISTMAS_OPEN_SHOP, this.onShop, this);
  }

  private onShop(type: ActivityType): void {
    if (type === ActivityType.capsuleToys) this._onBtnGiftTouchEnd();
  }

  /** Its prizes take the place of other rewards. */
  protected showSteps(): void {}

  protected showWon(num: number, getItemList: ItemAmount[]): void {
    getItems.show({ getItemList, isNoMerge: num > 1 });
  }

  refresh(): void {
    super.refresh();
    const prizes = activityRows(this.activityId, 'event_gacha_pool').map(({ reward }) => reward[0]);
    for (const [slot, prize] of ORDER.entries()) {
      const cell = this.$ui[`_slot${slot}`];
      cell.active = prizes[prize] !== undefined;
      if (!cell.active) continue;
      cell.getComponent(christmasCapsuleToysItemPrefab)!.show1(prizes[prize], prize === 0);
      cell.setScale(0, 0, 1);
      tween(cell)
        .delay(0.06 * slot)
        .to(0.2, { scale: 1 }, 'cubicIn')
        .start();
    }
  }
}

/** One of the best prizes. */
@component('christmasCapsuleToysItemPrefab')
export class christmasCapsuleToysItemPrefab extends DizaView<ItemAmount, boolean> {
  show1(prize: ItemAmount, isGrand: boolean): void {
    this.setData(prize, 0, [], isGrand);
  }

  protected show({ id, num }: ItemAmount): void {
    const { _itemSp, _itemNum, _bg, _bg1 } = this.$ui;
    Invoke.Loader.loadSpriteFrame(itemLook({ id }).picture, _itemSp.$Sprite);
    _itemNum.$Label.string = `x${num}`;
    _bg1.active = Boolean(this.other);
    _bg.active = !_bg1.active;
  }

  _onItemSpTouchEnd(): void {
    itemInfoPrefab.show({ id: this.data!.id, idAlias: '' });
  }
}
