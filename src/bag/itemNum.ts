import { CoinTool } from '@/core/CoinTool';
import { DIAMOND, GOLD } from '@/core/currency';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { UnlockManager } from '@/player/UnlockManager';
import { DizaView } from '@/ui/screens/DizaView';
import { itemInfoPrefab } from './itemInfoPrefab';
import { showItemPicture } from './itemPicture';

declare module '@/engine/core/node' {
  interface Node {
    readonly $itemNum: itemNum;
  }
}

interface Counter {
  id: number;
  /** A count of the screen's own; 0 shows what the player has. */
  num?: number;
  bHideBtnAdd?: boolean;
  /** Takes the place of what the add button does for the item. */
  cbClick?(): void;
}

/** Shows in two counters how many the player has of the first and the last item; without one they hide. */
export function countItems(first: Node, last: Node, items: readonly ({ id: number } | undefined)[]): void {
  const shown = [items[0], items.length > 1 ? items.at(-1) : undefined];
  for (const [i, counter] of [first, last].entries()) counter.$itemNum.setData(shown[i] && { id: shown[i].id });
}

const EXCHANGE = 'mainScene/prefabs/midasPrefab/midasRedPrefab';
const SHOP_ITEM = 46;
/** The feature that sells for money. */
export const RECHARGE = 12;

/** How many of an item the player has, hidden without an item. The kit has it as `ItemNum`. */
@component('itemNum')
export class itemNum extends DizaView<Counter> {
  updateUI(): void {
    if (!this.isStarted || !this.node.isValid) return;
    this.node.active = Boolean(this.data?.id);
    super.updateUI();
  }

  protected show({ id, num, bHideBtnAdd }: Counter): void {
    const { _imgIcon, _labNum, _btnBuy } = this.$ui;
    showItemPicture(_imgIcon.$Sprite, id, true);
    _labNum.$Label.string = CoinTool.carry(num || Invoke.Bag.getPropertyCount(id));
    _btnBuy.active = !bHideBtnAdd;
    this.showExchange(id === GOLD);
  }

  /** Gold can be bought right here; the button is loaded with the first counter that shows it. */
  private showExchange(isWanted: boolean): void {
    const slot = this.node.getChildByName(EXCHANGE);
    if (slot) slot.active = isWanted;
    else if (isWanted)
      Invoke.Loader.loadPrefabSingle(EXCHANGE, this.node, EXCHANGE, (button) => button.setPosition(55, 0));
  }

  _onImgIconTouchEnd(): void {
    itemInfoPrefab.show({ id: this.data!.id, idAlias: '' });
  }

  _onBtnBuyTouchEnd(): void {
    const { id, cbClick } = this.data!;
    if (cbClick) cbClick();
    else if (id === DIAMOND) {
      if (UnlockManager.getInstance().isUnlockOrTip(RECHARGE)) JumpManager.cmdOpen('rechargePrefab,1,3');
    } else if (id === SHOP_ITEM) JumpManager.cmdOpen('buyGoods,4,2');
    else this._onImgIconTouchEnd();
  }
}
