import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { roadLevels } from './growthRoad';

export interface ZevroBottomBarData {
  curLev: number;
  /** How far the current level is, in per cent. */
  progress: string;
}

/** All levels of the growth road side by side. */
@component('zevroRoadBottomPrefab')
export class zevroRoadBottomPrefab extends DizaView<ZevroBottomBarData> {
  protected show(data: ZevroBottomBarData): void {
    const { $ScrollViewE: list } = this.$ui._scrollview;
    list.setScrollviewDatas(roadLevels(), data);
    list.refresh();
    list.scrollToIndex(data.curLev - 1, 0.03);
  }
}
