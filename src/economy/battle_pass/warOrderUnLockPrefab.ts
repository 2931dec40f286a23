import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { type ItemAmount, joinEqual } from '@/player/bag/ItemAmount';
import '@/player/bag/itemIconPrefab';
import { DizaView } from '@/ui/DizaView';
import { PopupView } from '@/ui/Popup';
import { netPayHelper } from '../pay/netPayHelper';
import { priceOf } from './passBoard';
import { FAMILIES, familyOf } from './passFamilies';
import { type PassModel, SlotState, slotsOf } from './passModel';
import { warOrderHelper } from './warOrderHelper';

/** Sells the advanced line of a pass: what it gives at once, and all that it holds. Its data is the pass's id. */
@component('warOrderUnLockPrefab')
export class warOrderUnLockPrefab extends PopupView<string> {
  onLoad(): void {
    for (const list of [this.$ui._scrollview, this.$ui._scrollview1]) {
      list.$ScrollViewE.initScrollview([], 'warOrderUnLockItemPrefab');
    }
    Invoke.Event.on(EventKeyEnum.recharge_succ, this._onBtnCloseTouchEnd, this);
  }

  private get pass(): PassModel | undefined {
    return warOrderHelper.warOrderDatas[this.data!];
  }

  protected show(): void {
    const { pass } = this;
    if (!pass) return;
    const { _title, _money, _scrollview, _scrollview1, _rewardBg, _rewardBg1 } = this.$ui;
    const family = familyOf(pass.id);
    _title.$i18nLabel.init(FAMILIES[family]?.name ?? `pass_name_${family}`);
    _money.$i18nLabel.init('4_WARORDER26', [`${priceOf(pass.unlock2Param[0])}`]);
    const [now, all] = rewardsOf(pass);
    _scrollview.$ScrollViewE.setScrollviewDatas(now);
    _scrollview1.$ScrollViewE.setScrollviewDatas(all);
    _rewardBg.active = now.length > 0;
    if (!_rewardBg.active) _rewardBg1.y = _rewardBg.y;
  }

  _onBtnTouchEnd(): void {
    const payId = this.pass?.unlock2Param[0];
    if (payId) netPayHelper.pay(payId);
  }
}

/** What can be claimed right after the purchase, and everything on the advanced line. */
export function rewardsOf(pass: PassModel): [now: ItemAmount[], all: ItemAmount[]] {
  const level = pass.level ?? pass.nowLev ?? 0;
  const slots = slotsOf(pass);
  const now = slots.flatMap(({ line, level: own, itemType, itemType1 }) => [
    ...(itemType === SlotState.claimable ? line.reward_0.slice(0, 1) : []),
    ...(itemType1 === SlotState.closed && own <= level ? line.reward_1 : []),
  ]);
  return [joinEqual(now), joinEqual(slots.flatMap(({ line }) => line.reward_1))];
}

/** One of the rewards. */
@component('warOrderUnLockItemPrefab')
export class warOrderUnLockItemPrefab extends DizaView<ItemAmount> {
  protected show({ id, num }: ItemAmount): void {
    const { _itemIconPrefab, _label } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
    _label.$i18nLabel.init('11_warorder4', [`<LAN>${Invoke.Bag.GetNameById(id)}</LAN>`, num]);
  }
}
