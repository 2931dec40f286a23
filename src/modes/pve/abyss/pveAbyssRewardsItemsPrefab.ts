import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

/** A prize with its chance, `weight`, in hundredths of a percent. The kit has it as `PrizeCell`. */
@component('pveAbyssRewardsItemsPrefab')
export class pveAbyssRewardsItemsPrefab extends DizaView<{ reward: ItemAmount; weight: number }> {
  protected show({ reward, weight }: { reward: ItemAmount; weight: number }): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
    this.$ui._labChance.$Label.string = `${weight / 100}%`;
  }
}
