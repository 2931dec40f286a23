import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { CaptainSkillRow } from '../meritTables';

/** A level of the captain's skill, with what it gives. */
@component('meritoriousCaptainLevelItemPrefab')
export class meritoriousCaptainLevelItemPrefab extends DizaView<
  Pick<CaptainSkillRow, 'lv' | 'convertdesc'>,
  { level: number }
> {
  protected show({ lv, convertdesc }: Pick<CaptainSkillRow, 'lv' | 'convertdesc'>): void {
    const { _level, _desc, _current } = this.$ui;
    _level.$i18nLabel.init('7_meritorious17', [lv]);
    _desc.$i18nLabel.string = convertdesc;
    _current.active = lv === this.other?.level;
  }
}
