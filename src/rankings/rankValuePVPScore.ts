import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { showRankValue } from './rankValue';
import type { RankScore } from './rankWidgets';

/** Points won against other players, on the podium; the type of the ranking says which figure they are. */
@component('rankValuePVPScore')
export class rankValuePVPScore extends DizaView<RankScore> {
  protected show({ entry, type }: RankScore): void {
    showRankValue(this.$ui._labPoints, type, entry);
  }
}
