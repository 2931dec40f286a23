import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { component, hex, type Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { PICTURES } from './DimensionWarMovePoint';

declare module '@/core/tables' {
  interface Tables {
    dimensionWar_buff: {
      buff_id: number;
      name: string;
      desc: string;
      quality: number;
      /** Whom it serves: "camp_type,1,3" races 1 and 3, "job_type,2" job 2; empty for all. */
      range: string | null;
    };
  }
}

/** The names of buffs by their quality, the best last. */
const TINTS = ['#5fcf7a', '#4aa3ff', '#ffa53d'].map(hex);

/** The races and jobs that a buff serves; 0 stands for all. */
export function servedBy(range: string | null): { races: number[]; jobs: number[] } {
  const [kind, ...ids] = (range ?? '').split(',');
  const served = ids.map(Number);
  if (!kind) return { races: [0], jobs: [0] };
  return kind === 'camp_type' ? { races: served, jobs: [0] } : { races: [0], jobs: served };
}

/** A buff for the rest of the run. */
@component('DimensionWarItem')
export class DimensionWarItem extends DizaView<number> {
  protected show(buffId: number): void {
    const buff = Invoke.Config.getRowInfo('dimensionWar_buff', 'buff_id', buffId);
    if (!buff) return;
    const { _itemname, _itemtext, _color, _layout1, _layout2 } = this.$ui;
    _itemname.$i18nLabel.init(buff.name);
    _itemname.$Label.color = TINTS[Math.min(buff.quality, TINTS.length) - 1]!;
    _itemtext.$i18nLabel.init(buff.desc);
    Invoke.Loader.loadSpriteFrame(`${PICTURES}color${buff.quality}`, _color.$Sprite);
    const { races, jobs } = servedBy(buff.range);
    showIcons(_layout1, 'race', races);
    showIcons(_layout2, 'job', jobs);
  }
}

function showIcons(layout: Node, kind: string, ids: readonly number[]): void {
  layout.children.forEach((icon, place) => {
    icon.active = place < ids.length;
    if (icon.active) Invoke.Loader.loadSpriteFrame(`${PICTURES}${kind}${ids[place]}`, icon.$Sprite);
  });
}
