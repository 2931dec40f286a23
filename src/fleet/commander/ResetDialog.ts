/*
 * Works out what resetting a camp costs and gives back, shows both, and afterwards opens the
 * screen that lists what came back. showReset must run before finish, because it fills the list
 * that finish hands on; without it the result screen would get an empty list.
 */
import { showGains } from '@/bag/amountStrip';
import { explainOnTap } from '@/bag/explainOnTap';
import type { ItemAmount } from '@/bag/ItemAmount';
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

  protected showReset(icon: Node, price: Node, { spent, steps }: { spent: ItemAmount[]; steps: number }): void {
    const id = commandSetting('reset_item');
    showItemPicture(icon.$Sprite, id, true);
    explainOnTap(icon, { id, idAlias: '' });
    price.$Label.string = `${commanderStudyHelper.getResetPrice(steps)}`;
    // Kept so that the result screen lists the same amounts as this dialog. They come from the
    // configured rates, not from a reply: 90 spent at a rate of 8000 come back as 90 * 8000 /
    // 10000 = 72.
    this.returned = commanderStudyHelper.getReturns(spent);
    showGains(this.$ui._scrollview, this.returned);
  }

  @isComponentValid()
  protected finish(lv: number): void {
    openScreen<carrierTacticsResetSuccPrefab>(RESULT, 'Canvas', { itemInfo: this.returned, lv, rightLv: 0 });
    this.node.destroy();
  }
}
