import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { rankBands } from './rankBands';
import type { RankRewardBand } from './rankList';
import './rankSingleReward';

const TALL = 440;
const LOW = 330;

/**
 * What the places of a ranking bring, by the ranking's name in `rankBands`:
 *
 *     openScreen<pveFARankPrefab>('mainScene/prefabs/pveFortressAssault/pveFARankPrefab', 'Canvas', 'pveThunderSpace', true);
 */
@component('pveFARankPrefab')
export class pveFARankPrefab extends Popup {
  private bands: readonly RankRewardBand[] = [];

  /** A ranking without rewards leaves what is shown. */
  setData(type: string, tall = false): void {
    this.bands = rankBands[type]?.() ?? this.bands;
    this.resize(tall ? TALL : LOW);
    this.$ui._bands.$ScrollViewE.initScrollview(this.bands, 'rankSingleRewardItem');
  }

  /** The window follows its list, and what lies at its top stays there. */
  private resize(height: number): void {
    const { _bands, _box } = this.$ui;
    const more = height - _bands.height;
    _box.height += more;
    for (const node of _box.children) if (node !== _bands) node.y += more / 2;
    _bands.height = height;
  }
}
