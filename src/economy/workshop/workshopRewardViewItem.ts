import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { RandomReward } from './randomRewards';

/** A reward that the workshop may bring; while it is locked, a tap says why. */
@component('workshopRewardViewItem')
export class workshopRewardViewItem extends DizaView<RandomReward> {
  protected show({ id, num, isOpen }: RandomReward): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id, num, isClickShowInfo: true });
    this.$ui._lock.active = !isOpen;
  }

  _onLockTouchEnd(): void {
    TooltipText.i18nShow(this.data!.desc);
  }
}
