/*
 * Loads the dialog's prefab, hands it the parameters once its node exists, and extends the usual
 * message box with the icon, name and colour of an item that the answer costs. Importing the
 * module also registers the prefab's path with the popup manager.
 */
import { BagManager } from '@/bag/BagManager';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { component, hex } from '@/engine';
import { type ConfirmParam, MessageBox } from '@/ui/screens/MessageBox';
import { PopupManager } from '@/ui/screens/PopupManager';

const PREFAB = 'mainScene/prefabs/commonPrefab/tipsPrefab';

/**
 * The question of the main scene; unlike `Confirm`, a tap beside it always closes it.
 *
 *     tipsPrefab.show({ strTip: '5_pvpTop55', itemId: 3, num: 200, cbClickR: () => this.buy() });
 */
@component('tipsPrefab')
export class tipsPrefab extends MessageBox {
  static show(params: ConfirmParam): void {
    LoaderManager.getInstance().loadPrefab(PREFAB, params.isModal ? 'Modal' : 'Canvas', (node) =>
      node.getComponent(tipsPrefab)!.setData(params),
    );
  }

  protected show(params: ConfirmParam): void {
    super.show(params);
    const { horizontalAlign, itemId, num } = params;
    const { _labTip, _cost } = this.$ui;
    // An alignment of 0 counts as not given; the text then keeps the one it has.
    if (horizontalAlign) _labTip.$RichText.horizontalAlign = horizontalAlign;
    // A missing id and an id of 0 both hide the cost.
    _cost.active = Boolean(itemId);
    if (itemId) this.showCost(itemId, num);
  }

  private showCost(id: number, num: number | undefined): void {
    const { _itemIconPrefab, _labCostName } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
    const items = BagManager.getInstance();
    _labCostName.$i18nLabel.init(items.GetNameById(id));
    _labCostName.$Label.color = hex(items.GetColorValueById(id, true));
  }

  /**
   * Destroys the node directly, without calling `cbClickL` or `cbClickR`.
   */
  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}

PopupManager.getInstance().holdWhileInFront(PREFAB);
