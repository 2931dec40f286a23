import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { keyOf, recordOf } from './DriverRef';
import type { DriverRow } from './driverTables';
import { HEADER, pilotItem } from './pilotItem';
import { showLearnt } from './showLearnt';

/** What a driver has learnt. */
@component('pilotUpgradeMaxPrefab')
export class pilotUpgradeMaxPrefab extends PopupView<DriverRow> {
  protected show(row: DriverRow): void {
    this.$ui._pilotItem.getComponent(pilotItem)!.setData(row, HEADER);
    const { learnAttr = [] } = recordOf({ idAlias: keyOf(row.id) }) ?? {};
    showLearnt(this.$ui, learnAttr);
    this.$ui._txt_attrName.$i18nLabel.init('10_basenew_10008', [
      ...learnAttr.map(({ id }) => `<LAN>${id}</LAN>`),
      ...['', '', ''],
    ]);
  }

  _onImg_maskTouchEnd(): void {
    this.node.destroy();
  }
}
