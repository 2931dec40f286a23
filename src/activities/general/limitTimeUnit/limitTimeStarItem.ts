import { explained } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { StarGroup } from './limitTimeStar';

/** What a star brings, for everybody and for those who have paid. */
@component('limitTimeStarItem')
export class limitTimeStarItem extends DizaView<StarGroup> {
  protected show({ start, freeRewards, rewards }: StarGroup): void {
    this.$ui._starsPrefab.$starsPrefab.setStar(start);
    this.$ui._free.$ScrollViewE.setScrollviewDatas(explained(freeRewards));
    this.$ui._paid.$ScrollViewE.setScrollviewDatas(explained(rewards));
  }
}
