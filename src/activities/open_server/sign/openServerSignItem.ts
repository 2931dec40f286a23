import { isUnitType } from '@/bag/itemKinds';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { openServerSignHelper, type ServerSignDayConfig } from './openServerSignHelper';

/** A day to sign. */
@component('openServerSignItem')
export class openServerSignItem extends DizaView<ServerSignDayConfig> {
  protected show(config: ServerSignDayConfig): void {
    const { _labDay, _itemIconPrefab, _img_gou, _btn_node } = this.$ui;
    const isReached = Invoke.userData.getCreateUserDays() > this.index;
    const isSigned = openServerSignHelper.isSigned(this.index + 1);
    _labDay.$i18nLabel.init('k_smoke_3', [config.day]);
    _itemIconPrefab.$itemIconPrefab.setData({ ...openServerSignHelper.getRewards(config)[0], isClickShowInfo: true });
    _img_gou.active = isReached && isSigned;
    _btn_node.active = isReached && !isSigned;
  }

  _onBtn_nodeTouchEnd(): void {
    openServerSignHelper.sign(this.data!.day);
  }
}

/** The same in the pop-up, where units stand out. */
@component('openServerSignItem1')
export class openServerSignItem1 extends openServerSignItem {
  protected show(config: ServerSignDayConfig): void {
    super.show(config);
    const { _itemBg, _itemBg2 } = this.$ui;
    const { id } = openServerSignHelper.getRewards(config)[0];
    _itemBg2.active = isUnitType(Invoke.Config.getRowAttr('item', 'id', id, 'itemType'));
    _itemBg.active = !_itemBg2.active;
  }
}
