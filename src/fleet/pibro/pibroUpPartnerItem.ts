/*
 * Draws a unit with the robot that it carries, and reports a touch to the list through the shared
 * `choose`. The mark of selection comes from the shared `chosen` aliases, so it changes when the
 * list hands out new shared data, not on the touch itself.
 */
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { Choice } from '@/units/altar/heroAltarSelectItem';
import '@/units/cells/heroItemPrefab';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { levelOf } from '@/units/data/heroGrowth';
import { recordOf } from './pibroData';

/** A unit that a companion robot could go with, and the robot that it has. */
@component('pibroUpPartnerItem')
export class pibroUpPartnerItem extends DizaView<HeroRecord, Choice> {
  protected show(unit: HeroRecord): void {
    const { _heroItemPrefab, _itemIconPrefab, _selected } = this.$ui;
    const { id, skin, star, idAlias, pibroIdAlias } = unit;
    _heroItemPrefab.$heroItemPrefab.setData({ id, skin, star, lv: levelOf(unit), idAlias, isShowQueue: true });
    // A unit may carry no robot, or one without a record; both hide the icon.
    const robot = pibroIdAlias ? recordOf(pibroIdAlias) : null;
    _itemIconPrefab.active = robot !== null;
    if (robot) _itemIconPrefab.$itemIconPrefab.setData({ id: robot.id });
    _selected.active = this.other?.chosen.includes(idAlias) ?? false;
  }

  _onTouchEnd(): void {
    if (this.data) this.other?.choose(this.data.idAlias);
  }
}
