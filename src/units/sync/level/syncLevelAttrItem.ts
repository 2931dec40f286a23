/*
 * Shows a shared level with the attributes from the first entry of its `value` column, all handed
 * to a single line.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';
import '../syncTables';

/** A shared level and the attribute that it grants. */
@component('syncLevelAttrItem')
export class syncLevelAttrItem extends DizaView<number> {
  protected show(level: number): void {
    const { _stripe, _labLevel, _attrLine } = this.$ui;
    // A missing or empty `value` ends in an empty object, so `Object.keys` below still works.
    const [grants = {}] = Invoke.Config.getRowAttr('syncLevelCost', 'id', level, 'value') || [];
    _stripe.active = this.index % 2 === 0;
    _labLevel.$Label.string = `Lv.${level}`;
    showAttrs([_attrLine], Object.keys(grants), grants, { sign: '+' });
  }
}
