import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveItemIconPrefab: pveItemIconPrefab;
  }
}

/** What a wave brings. */
export interface WaveRewardEntry extends ItemAmount {
  /** The wave. */
  level: number;
  /** It has been received. */
  get?: boolean;
  isClickShowInfo?: boolean;
  /** No other reward follows. */
  last?: boolean;
}

const WIDTH = 100;

/** A reward in the strip of a floor's waves, with an arrow to the next one. */
@component('pveItemIconPrefab')
export class pveItemIconPrefab extends DizaView<WaveRewardEntry> {
  getData(): { id: number | undefined } {
    return { id: this.data?.id };
  }

  protected show({ level, id, num, get = false, isClickShowInfo, last = false }: WaveRewardEntry): void {
    if (!id) return;
    const { _imgMask, _descrip, _jiantou, _itemIconPrefab } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo });
    _imgMask.active = get;
    _descrip.$i18nLabel.init('4_wish103', [level]);
    _jiantou.active = !last;
    if (last) this.node.width = WIDTH;
  }
}
