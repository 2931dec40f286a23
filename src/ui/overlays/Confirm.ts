import { ConfigManager } from '@/core/ConfigManager';
import { LoaderManager, openClosable, type ParentMode } from '@/core/loader/LoaderManager';
import { component } from '@/engine';
import { type ConfirmParam, MessageBox } from '@/ui/screens/MessageBox';
import { PopupManager } from '@/ui/screens/PopupManager';

const PREFAB = 'public/prefabs/Confirm';
const ITEM_ICONS = '$bundleRes/public/itemIconMin/';

/** Names for sets of buttons. */
export enum ConfirmType {
  CANCEL = 'CANCEL',
  SUBMIT = 'SUBMIT',
  LOGOUT = 'LOGOUT',
  CANCEL_LOGOUT = 'CANCEL_LOGOUT',
  CANCEL_SUBMIT = 'CANCEL_SUBMIT',
  OK_LOGOUT = 'OK_LOGOUT',
}

/**
 * The standard question with up to two buttons; either one closes it.
 *
 *     Confirm.show({
 *       strTip: 'hero_list3',
 *       strBtnR: 'hero_list2',
 *       cbClickR: () => this.openBag(),   // may ask the next question
 *     });
 *
 * A second question is dropped while one is open, except with `isModalTop`: a kick must reach the player.
 */
@component('Confirm')
export class Confirm extends MessageBox {
  /** The result closes the dialog, also before it has appeared. */
  static show(params: ConfirmParam): () => void {
    const layer: ParentMode = params.isModalTop ? 'ModalTop' : params.isModal ? 'Modal' : 'Canvas';
    if (params.isModalTop) LoaderManager.getInstance().forget(PREFAB);
    return openClosable(PREFAB, layer, (node) => node.getComponent(Confirm)!.setData(params));
  }

  protected show(params: ConfirmParam): void {
    super.show(params);
    const { strCenterTip, strCenterParams, itemInfo, bClickMaskClose } = params;
    const { _labTipCenter, _mask } = this.$ui;
    if (!bClickMaskClose) _mask.click_sound = '';
    _labTipCenter.active = Boolean(strCenterTip);
    if (strCenterTip) _labTipCenter.$i18nLabel.init(strCenterTip, strCenterParams);
    if (itemInfo) this.showItem(itemInfo, params);
  }

  /** The text stands at once; its icon follows into the place that is kept for it. */
  private showItem({ id, num }: { id: number; num: number }, { strTip, itemIconUrl }: ConfirmParam): void {
    const item = ConfigManager.getInstance().getRowInfo('item', 'id', id);
    if (!item) return;
    const { _labTip } = this.$ui;
    const icon = `<img src="${item.img}" width=50 height=50 click="item_info" param="${id}" align=center offset=0/>`;
    _labTip.$i18nLabel.init(strTip || '10_base_10002', [icon, num, `<LAN>${item.name}</LAN>`]);
    const folder = itemIconUrl || ITEM_ICONS;
    LoaderManager.getInstance().loadRichtextImageAtlas(_labTip.$RichText, folder, [item.img]);
  }

  _onMaskTouchEnd(): void {
    if (this.data?.bClickMaskClose) this.node.destroy();
  }
}

PopupManager.getInstance().holdWhileInFront(PREFAB);
