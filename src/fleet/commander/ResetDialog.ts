import { showGains } from '@/bag/amountStrip';
import { explainOnTap } from '@/bag/explainOnTap';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { isComponentValid } from '@/core/GameDecorator';
import type { Node } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import type { carrierTacticsResetSuccPrefab } from '../carrier/tactics/carrierTacticsResetSuccPrefab';
import { commanderStudyHelper, commandSetting } from './commanderStudyHelper';

const RESULT = 'mainScene/prefabs/carrierPrefab/carrierTactics/carrierTacticsResetSuccPrefab';

/** The base of dialogs that reset a camp: its price, and what of the spent material comes back. */
export abstract class ResetDialog<T> extends PopupView<T> {
  private returned: ItemAmount[] = [];
  private price: ItemAmount = { id: 0, num: 0 };

  protected showReset(icon: Node, price: Node, { spent, steps }: { spent: ItemAmount[]; steps: number }): void {
    const id = commandSetting('reset_item');
    showItemPicture(icon.$Sprite, id, true);
    explainOnTap(icon, { id, idAlias: '' });
    this.price = { id, num: commanderStudyHelper.getResetPrice(steps) };
    price.$Label.string = `${this.price.num}`;
    this.returned = commanderStudyHelper.getReturns(spent);
    showGains(this.$ui._scrollview, this.returned);
  }

  /** Who can't pay learns where to get more. */
  protected canPay(): boolean {
    return !itemInfoPrefab.checkCountShow([this.price]);
  }

  @isComponentValid()
  protected finish(lv: number): void {
    openScreen<carrierTacticsResetSuccPrefab>(RESULT, 'Canvas', { itemInfo: this.returned, lv, rightLv: 0 });
    this.node.destroy();
  }
}
