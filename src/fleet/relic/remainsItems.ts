/*
 * Lays out one line of the grid, with an optional heading that names the group and counts its
 * relics. The relics are handed on to the remainsItem cells that the prefab already contains.
 */
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { RelicType } from './relicTables';
import { HEADED, type RelicGridRow } from './remainsHelper';
import { remainsItem } from './remainsItem';

const BELOW_HEADING = -20;
/** By quality. */
const QUALITY_COLORS: Record<number, string> = { 3: '#0989c9', 4: '#722ab0', 5: '#d3680f', 6: '#cc1d0b', 7: '#88a0b2' };
/** By job. */
const JOB_NAMES = [2, 10, 11, 12, 13, 14].map((n) => `3_embattleHeroSelect${n}`);

/** A line of relics; the first one of a group has a heading. */
@component('remainsItems')
export class remainsItems extends DizaView<RelicGridRow> {
  protected show({ height, type, quality, haveNum, all, data }: RelicGridRow): void {
    const { _qualityLayer, _txt_quality, _txt_count, _qualityColor, _itemLayer } = this.$ui;
    const isGeneral = type === RelicType.general;
    // The height doubles as the mark of a group's first line, so HEADED and PLAIN must stay
    // different.
    _qualityLayer.active = height === HEADED;
    _itemLayer.y = _qualityLayer.active ? BELOW_HEADING : 0;
    // Jobs index JOB_NAMES directly: job 3 gives 3_embattleHeroSelect12, and place 0 is for relics
    // without a job.
    _txt_quality.$i18nLabel.init(isGeneral ? `pilot_${quality}` : JOB_NAMES[quality]);
    _qualityColor.$Sprite.color = hex((isGeneral && QUALITY_COLORS[quality]) || '#000000');
    _txt_count.$i18nLabel.init('pilot_2', [haveNum, all]);
    // A last line with two relics hides its remaining cells.
    for (const [i, cell] of _itemLayer.children.entries()) {
      cell.active = i < data.length;
      // The cell gets its line as well, since its own index is just the column.
      if (cell.active) cell.getComponent(remainsItem)!.setData(data[i], i, data, { line: this.index });
    }
  }
}
