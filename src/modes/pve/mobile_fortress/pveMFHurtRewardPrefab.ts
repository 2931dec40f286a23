import { component } from '@/engine';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { Diza } from '@/ui/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveMFHurtRewardPrefab: pveMFHurtRewardPrefab;
  }
}

interface Reward {
  reward: readonly ItemAmount[];
  /** What has to be reached for it. */
  need: number;
}

/** A bubble beside a closed box that shows what it holds. */
@component('pveMFHurtRewardPrefab')
export class pveMFHurtRewardPrefab extends Diza {
  private row?: Reward;

  /** "guild": the row is that of an activity box. */
  setData(row: Reward, _kind: 'guild'): void {
    this.row = row;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.row) return;
    const { _labActiveReward, _items } = this.$ui;
    _labActiveReward.$i18nLabel.init('3_taskPrefab10', [this.row.need]);
    const items = this.row.reward.map((item) => ({ ...item, isClickShowInfo: true }));
    _items.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
  }
}
