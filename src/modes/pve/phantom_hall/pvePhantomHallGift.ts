/*
 * Lists the packs of the gift table, with bars between them that show the way from floor to floor.
 * The popup joins each row with the floors of the rows around it, and each item works out from
 * these and the passed floors how full its two bars are. Whether a pack can be bought, was bought
 * or is out of reach follows from the passed floors and the hall's gift map.
 */
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import '@/bag/itemIconPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { pvePhantomHallHelper as hall } from './pvePhantomHallHelper';

const rowOf = (type: number, floor: number) =>
  Invoke.Config.getRow('Virtual_drill_gift', { key: 'type', value: type, key2: 'floor', value2: floor })?.getInfo();

/** A gift with the floors of its neighbours, between which the bars run. */
export interface PhantomGiftNode {
  type: number;
  floor: number;
  lastFloor: number;
  nextFloor?: number;
}

/** Packs that can be bought once a floor is reached. */
@component('pvePhantomHallGift')
export class pvePhantomHallGift extends Popup {
  start(): void {
    whenOutdated(this, () => this.$ui._gifts.$ScrollViewE.refresh());
    const rows = Invoke.Config.getRowInfos('Virtual_drill_gift');
    // The first row has no neighbour before it and counts from floor 0; the last has no
    // `nextFloor`, so its bar behind stays empty.
    const gifts = rows.map(({ type, floor }, i): PhantomGiftNode => {
      return { type, floor, lastFloor: rows[i - 1]?.floor ?? 0, nextFloor: rows[i + 1]?.floor };
    });
    this.$ui._gifts.$ScrollViewE.initScrollview(gifts, 'pvePhantomHallGiftItem');
  }
}

/** How far the bars before and behind a gift are filled: they meet in the middle between two floors. */
export function giftBars(
  { floor, lastFloor, nextFloor }: Omit<PhantomGiftNode, 'type'>,
  passed: number,
): [before: number, behind: number] {
  // Kept between 0 and 1, because floors far before or behind the stretch would give shares below
  // 0 or above 1.
  const share = (done: number, all: number): number => Math.min(1, Math.max(0, done / all));
  if (passed < floor) {
    // A bar before covers only the second half of its stretch. Between floors 10 and 20 with 18
    // passed, the bar behind gift 10 is full and the one before gift 20 is (18 - 15) / 5 = 0.6
    // full.
    const middle = lastFloor + (floor - lastFloor) / 2;
    return [share(passed - middle, floor - middle), 0];
  }
  return [1, nextFloor ? share(passed - floor, (nextFloor - floor) / 2) : 0];
}

@component('pvePhantomHallGiftItem')
export class pvePhantomHallGiftItem extends DizaView<PhantomGiftNode> {
  protected show(node: PhantomGiftNode): void {
    const { type, floor } = node;
    // The defaults let an item without a row show empty lists and prices.
    const { gift = [], original_price = [], price = [] } = rowOf(type, floor) ?? {};
    const { _items, _labFloor, _labOldPrice, _labPrice, _iconPrice, _btnBuy, _bought, _notReached } = this.$ui;
    _items.$ScrollViewE.initScrollview(explained(gift), 'itemIconPrefab');
    _labFloor.$i18nLabel.init('drill_floor', [floor]);
    _labOldPrice.$Label.string = `${original_price[0]?.num ?? ''}`;
    _labPrice.$Label.string = `${price[0]?.num ?? ''}`;
    if (original_price[0]) showItemPicture(_iconPrice.$Sprite, original_price[0].id, true);
    const passed = hall.getPassed(type);
    // The map is keyed by floor, and a key's presence alone means bought; `in` turns the number
    // into the string key.
    const isBought = floor in hall.getGiftMapByType(type);
    _btnBuy.active = passed >= floor && !isBought;
    _bought.active = passed >= floor && isBought;
    _notReached.active = passed < floor;
    const [before, behind] = giftBars(node, passed);
    this.$ui._barBefore.$ProgressBar.progress = before;
    this.$ui._barBehind.$ProgressBar.progress = behind;
  }

  _onBtnBuyTouchEnd(): void {
    if (!this.data) return;
    const { type: pveType, floor: pveLayer } = this.data;
    // A true result ends the purchase here, before any request is sent.
    if (itemInfoPrefab.checkCountShow(rowOf(pveType, pveLayer)?.price ?? [])) return;
    hall.buyGift({ pveType, pveLayer }, (getItemList) => {
      // Redraws the item from the gift map, so that the mark of a bought pack can take the
      // button's place.
      this.updateUI();
      getItems.show({ getItemList });
    });
  }
}
