import { component } from '@/engine';
import { shop_item } from '@/shops/shop_item';
import type { Article } from '@/shops/shopTabs';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { FOLDER } from '../pictures';
import type { militaryCollegeBuyPrefab } from './militaryCollegeBuyPrefab';

/** One of the goods of the academy's shop. */
@component('militaryCollegeShopItem')
export class militaryCollegeShopItem extends shop_item {
  protected readonly limitText = '6_militaryCollege_10034';

  _onTouchEnd(): void {
    if (this.isSoldOut) TooltipText.i18nShow('3_buySysShop2');
    else super._onTouchEnd();
  }

  protected buy({ shopId, goodsId }: Article): void {
    openScreen<militaryCollegeBuyPrefab>(`${FOLDER}militaryCollegeBuyPrefab`, 'Canvas', { shopId, goodsId });
  }
}
