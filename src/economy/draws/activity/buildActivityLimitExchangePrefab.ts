import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import { activityRows } from '@/timed/activityRows';
import type { ActivityType } from '@/timed/activityTypes';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '@/fleet/reinforce/reinforceItemIconPrefab';
import type { abountyBuyPrefab } from '@/activities/capsules/abountyBuyPrefab';
import { poolState } from './activityPool';

declare module '@/core/tables' {
  interface Tables {
    /** What a pool exchanges items for; `maxExchange` is 0 for any number. */
    event_summon_exchange: SummonExchange;
  }
}

interface SummonExchange {
  id: number;
  order: number;
  costItem: readonly ItemAmount[];
  item: readonly ItemAmount[];
  maxExchange: number;
  desc: string;
}

const BUY = 'mainScene/prefabs/ActivityPrefab/Abounty/abountyBuyPrefab';
const GOLD = 2;

/** What the draws of a pool can be exchanged for. */
@component('buildActivityLimitExchangePrefab')
export class buildActivityLimitExchangePrefab extends ActivityPopup<ActivityType.limitBuild> {
  protected show(): void {
    const rows = activityRows(this.activityId, 'event_summon_exchange');
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(rows, this.activityId);
  }
}

/** A good and its price. */
@component('buildActivityLimitExchangeItemPrefab')
export class buildActivityLimitExchangeItemPrefab extends DizaView<SummonExchange, number> {
  private get left(): number {
    const { order, maxExchange } = this.data!;
    return Math.max(0, maxExchange - (poolState(this.other!).exchangeLimitMap?.[order] ?? 0));
  }

  protected show({ costItem, item, maxExchange }: SummonExchange): void {
    const { _reinforceItemIconPrefab, _itemIconPrefab, _btn, _btn1, _labLimitBuy } = this.$ui;
    const { id, num } = costItem[0];
    const owned = Invoke.Bag.getPropertyCount(id);
    const both = id === GOLD ? {} : { num1: owned, num2: num };
    _reinforceItemIconPrefab.$reinforceItemIconPrefab.setData({ id, num, red: owned < num, ...both });
    _itemIconPrefab.$itemIconPrefab.setData({ ...item[0], isClickShowInfo: true });
    _btn1.active = maxExchange > 0 && this.left === 0;
    _btn.active = !_btn1.active;
    _labLimitBuy.active = maxExchange > 0;
    _labLimitBuy.$i18nLabel.init('4_activity21', [this.left]);
  }

  _onBtnTouchEnd(): void {
    const { costItem, item, order, maxExchange } = this.data!;
    openScreen<abountyBuyPrefab>(BUY, 'Canvas', {
      price: costItem[0].num,
      limitNum: maxExchange ? this.left : undefined,
      constId: costItem[0].id,
      exChangeId: item[0].id,
      exChangeNum: item[0].num,
      otherData: { activityId: this.other!, id: order, count: maxExchange },
    });
  }
}
