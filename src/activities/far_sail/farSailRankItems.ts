import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { showPlace } from '@/rankings/RankRow';
import type { RankRewardBand } from '@/rankings/rankList';
import type { RankEntry } from '@/timed/activityRequests';
import { DizaView } from '@/ui/screens/DizaView';

/** One of the first players, or a place that nobody has yet. */
@component('farSailRankItem1Prefab')
export class farSailRankItem1Prefab extends DizaView<{ entry: RankEntry | null }> {
  protected show({ entry }: { entry: RankEntry | null }): void {
    const { _vacant, _name, _score } = this.$ui;
    showPlace(this.$ui, this.index + 1);
    _vacant.active = !entry;
    _name.$i18nLabel.string = entry ? asName(entry.nickname) : '';
    _score.$Label.string = entry ? `${entry.integral ?? 0}` : '';
  }
}

/** What some places bring. */
@component('farSailRankItem2Prefab')
export class farSailRankItem2Prefab extends DizaView<RankRewardBand> {
  protected show({ min_rank, max_rank, reward: [reward] }: RankRewardBand): void {
    const { _band, _reward } = this.$ui;
    const isOne = min_rank === max_rank;
    _band.$Label.string = isOne ? `${min_rank}` : max_rank ? `${min_rank}-${max_rank}` : `${min_rank} +`;
    if (reward)
      _reward.$i18nLabel.init('11_activity187', [`<LAN>${Invoke.Bag.GetNameById(reward.id)}</LAN>`, reward.num]);
  }
}
