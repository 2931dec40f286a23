/*
 * Fills one line with an attribute's icon, name and formatted value. The key is lowercased first,
 * and that form serves both the lookup of icon and name and the formatting of the number.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttribute } from '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';

/** An attribute and what a run adds to it. */
@component('DimensionWarInfoItem')
export class DimensionWarInfoItem extends DizaView<{ key: string; num: number }> {
  protected show({ key, num }: { key: string; num: number }): void {
    const { PropertyMgr } = Invoke;
    const name = PropertyMgr.toLowerCase(key);
    const { _img3, _carrier_proName, _carrier_proValue } = this.$ui;
    showAttribute(name, _img3, _carrier_proName);
    _carrier_proValue.$Label.string = PropertyMgr.getDatasByAttrRate_pro(name, num);
  }
}
