/*
 * Fills one row of the link's level table with the stats from `linkRow`, highlighting it when it
 * matches the level passed along with the list.
 */
import { basisInPercent } from '@/core/MathTool';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { linkRow } from '../syncTables';

/** What the link gives at a level. */
@component('syncLinkHelpItem')
export class syncLinkHelpItem extends DizaView<number, { reached: number }> {
  protected show(level: number): void {
    const { $ui } = this;
    // A level without a row, or a stat missing from it, leads to 0 in the plain stats.
    const { add_stats = {}, add_hpper = {} } = linkRow(level) ?? {};
    // syncLinkHelp passes 0 while no listed level is reached, so then no row above 0 is
    // highlighted.
    $ui._imgReached.active = level === this.other?.reached;
    $ui._imgPlain.active = !$ui._imgReached.active;
    $ui._labLevel.$Label.string = `Lv.${level}`;
    for (const key of ['hp_max', 'atk', 'def', 'speed']) $ui[`_lab_${key}`].$Label.string = `${add_stats[key] ?? 0}`;
    for (const key of ['hp_max_per', 'atk_per']) $ui[`_lab_${key}`].$Label.string = basisInPercent(add_hpper[key]);
  }
}
