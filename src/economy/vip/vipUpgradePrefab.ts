import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { reportRole } from '@/net/bridges/bridge';
import { Activity, ActivityType } from '@/timed/ActivityHelper';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { getVipRights } from './vipHelper';
import './vipInfoItem';
import type { wonderfulActivities } from '@/timed/wonderfulActivities';

/** Celebrates a new VIP level, with what it brings. */
@component('vipUpgradePrefab')
export class vipUpgradePrefab extends Diza {
  start(): void {
    this.node.outlivesPages = true;
    reportRole('vipUpShown');
    const { vip } = Invoke.userData.getVip();
    const { _labBefore, _labNow, _labTitle, _rights, _items, _labPack } = this.$ui;
    _labBefore.$i18nLabel.init('13_vip_5', [vip - 1]);
    _labNow.$i18nLabel.init('13_vip_5', [vip]);
    _labTitle.$i18nLabel.init('5_vipUpgrade1', [vip]);
    _rights.$ScrollViewE.initScrollview(getVipRights(vip, true), 'vipInfoItem');
    const drop = Invoke.Config.getRow('vipPack', { key: 'limit_vip', value: vip, isAllowRowNull: true });
    const items = drop ? Invoke.Bag.getRewardsByDropGroupId(drop.getValFromColName('drop')) : [];
    _labPack.active = items.length > 0;
    _items.$ScrollViewE.initScrollview(explained(items), 'itemIconPrefab');
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnGoTouchEnd(): void {
    this.node.destroy();
    const path = 'mainScene/prefabs/ActivityPrefab/wonderfulActivities/wonderfulActivities';
    openScreen<wonderfulActivities>(path, 'TopFullScreen', ActivityType.VIP, Activity.VIP);
  }
}
