import { EventKeyEnum } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import '@/core/ConfigManager';
import { component } from '@/engine';
import { cardHelper } from '@/units/data/cardHelper';
import '@/bag/bagData';
import { explainOnTap } from '@/bag/explainOnTap';
import { showItemPicture } from '@/bag/itemPicture';
import { DIAMOND } from '@/core/currency';
import '@/player/userData';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';

/** Sells more places for units; each purchase costs one step more than the last. */
@component('varkonAddHeroBag')
export class varkonAddHeroBag extends Popup {
  private price = 0;

  private get bought(): number {
    return Invoke.bagData.getBagData().heroBagNum ?? 0;
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const { addNum = 1, Zs: step = 0 } = Invoke.Config.get('heroConfig')?.getRow(0)?.getInfo() ?? {};
    this.price = (Math.floor(this.bought / addNum) + 1) * step;
    const { _num, _diamonds, _txtTip, _txtCurrentNum, _itemIconMin } = this.$ui;
    _num.$Label.string = `+${addNum}`;
    _diamonds.$Label.string = `${this.price}`;
    _txtTip.$i18nLabel.init('1_hero_bag_1', [addNum]);
    _txtCurrentNum.$Label.string = `${Invoke.userData.getHeroBagNum()}`;
    showItemPicture(_itemIconMin.$Sprite, DIAMOND, true);
    explainOnTap(_itemIconMin, { id: DIAMOND, idAlias: '' });
  }

  _onBuyTouchEnd(): void {
    if (!Invoke.Card.canHangarGrow()) TooltipText.i18nShow('2_10054');
    else if (Invoke.Bag.getPropertyCount(DIAMOND) < this.price) TooltipText.i18nShow('2_10055');
    else cardHelper.addHeroBag(() => this.thank());
  }

  private thank(): void {
    logger.notify('varkonAddHeroBag', `there are ${Invoke.userData.getHeroBagNum()} places for units now`);
    Invoke.Event.emit(EventKeyEnum.updateData);
    TooltipText.i18nShow('2_10053');
    if (this.node.isValid) this.node.destroy();
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
