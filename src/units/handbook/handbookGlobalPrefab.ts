/*
 * Sets the bonuses of the current atlas level beside those of the next one, and lists the
 * milestone levels below them.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './handbookGlobalItem';
import { showAtlasLevel } from './unitData';

/**
 * Takes the place of the next value when the table has no further level.
 */
const TOP = '<LAN>1_handbook_100032</LAN>';

/** The level of the whole atlas: what it and the next one add to all units, and the levels that add more. */
@component('handbookGlobalPrefab')
export class handbookGlobalPrefab extends Popup {
  start(): void {
    this.updateUI();
  }

  updateUI(): void {
    const { level } = Invoke.handbookData.getHandBookInfo().data;
    const rows = Invoke.Config.getRowInfos('heroDataLevel');
    // At level 7 this finds the rows 7 and 8; a missing current row shows as 0.
    const [row, next] = [level, level + 1].map((wanted) => rows.find(({ id }) => id === wanted));
    const { _txt_Richtext1, _txt_Richtext2 } = this.$ui;
    showAtlasLevel(this.$ui);
    const [now, then] = [row?.add_stats[0], next?.add_stats[0]];
    _txt_Richtext1.$i18nLabel.init('1_handbook_100030', [now?.hp_max ?? 0, then?.hp_max ?? TOP]);
    _txt_Richtext2.$i18nLabel.init('1_handbook_100031', [now?.atk ?? 0, then?.atk ?? TOP]);
    const milestones = rows.filter(({ show }) => show === '1');
    // With milestones 5, 10 and 20, level 12 gives 10, and level 3 falls back to 5. The rows have
    // to ascend by id.
    const reached = milestones.findLast(({ id }) => id <= level) ?? milestones[0];
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.initScrollview(milestones, 'handbookGlobalItem');
    $ScrollViewE.setScrollviewDatas(milestones, reached?.id);
  }
}
