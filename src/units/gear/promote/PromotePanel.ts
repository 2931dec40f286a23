import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { EquipRecord } from '@/units/gear/equipData';
import '@/units/gear/equipData';
import { whenOutdated } from '@/net/missed';
import { DizaView } from '@/ui/screens/DizaView';
import { unitChanged } from '@/units/unitNews';

/** The base of the panels that develop one piece of equipment. */
export abstract class PromotePanel extends DizaView<EquipRecord> {
  start(): void {
    whenOutdated(this, this.renew);
    Invoke.Event.on(EventKeyEnum.change_bag_equipList, this.renew, this);
    super.start();
  }

  /** Shows the piece as the last push has left it. */
  protected renew(): void {
    this.setData(Invoke.equipData.getDataByIdAlias(this.data?.idAlias ?? '') ?? this.data);
  }

  /** The piece has changed, and with it the unit that wears it. */
  protected announce(): void {
    unitChanged(this.data?.toHeroIdAlias ?? '');
  }

  protected showName(id: number): void {
    const { _txt_equipName, _itemIcon } = this.$ui;
    _txt_equipName.$i18nLabel.init(Invoke.Config.getRowAttr('itemEquip', 'id', id, 'name') ?? '');
    Invoke.Bag.setQualityColor(_txt_equipName, id);
    _itemIcon.$itemIconPrefab.setData({ id, idAlias: '', isHideSuitEquipStar: true });
  }
}
