import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { ReinforceTab } from '../ReinforceTab';
import { reinforceResolveHelper } from './reinforceResolveHelper';
import './reinforceResolveItem';
import type { reinforceResolvePreview } from './reinforceResolvePreview';

const PREVIEW = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceResolve/reinforceResolvePreview';
const COUNTED = 37;

/** Turns material that no robot needs any more into something else. */
@component('reinforceResolve')
export class reinforceResolve extends ReinforceTab {
  protected readonly items = [COUNTED];

  start(): void {
    Invoke.Event.on(EventKeyEnum.REINFORCEBOND_RESOLVE, this.refresh, this);
    this.fitScreenDiggingLeft(this.$ui._img_infomation_bg);
    super.start();
  }

  onDestroy(): void {
    reinforceResolveHelper.cleanGoodsResolve();
  }

  protected refresh(): void {
    this.fitChoice();
    const { _itemIcon, _scrollview, _labNone } = this.$ui;
    const num = reinforceResolveHelper.getDataByArrResolvGoodsNum(reinforceResolveHelper.getGoodsResolveAll());
    const id = reinforceResolveHelper.getResultId();
    _itemIcon.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
    const owned = reinforceResolveHelper.getDataByIdResolv();
    _labNone.active = owned.length === 0;
    _scrollview.$ScrollViewE.setScrollviewDatas(owned);
    _scrollview.$ScrollViewE.refresh();
  }

  /** Some of what was chosen may be used up by now. */
  private fitChoice(): void {
    for (const [id, num] of Object.entries(reinforceResolveHelper.getGoodsResolveAll())) {
      reinforceResolveHelper.setGoodsResolve(Number(id), Math.min(num, Invoke.Bag.getPropertyCount(id)));
    }
  }

  _onBtnResolveTouchEnd(): void {
    const itemArr = Object.entries(reinforceResolveHelper.getGoodsResolveAll())
      .filter(([, num]) => num > 0)
      .map(([id, num]) => ({ id: Number(id), num }));
    if (itemArr.length === 0) TooltipText.i18nShow('10_reinforce_10013');
    else reinforceResolveHelper.resolveAndShow(itemArr);
  }

  /** All material of good robots that have all their stars. */
  _onBtnOneKeyTouchEnd(): void {
    const owned = this.$ui._scrollview.$ScrollViewE.getScrollviewDatas<ItemAmount>();
    const surplus = owned.filter(({ id }) => reinforceResolveHelper.getDataByIdResolvLevMax(id));
    if (surplus.length === 0) TooltipText.i18nShow('10_reinforce_10012');
    else openScreen<reinforceResolvePreview>(PREVIEW, 'Canvas', surplus);
  }
}
