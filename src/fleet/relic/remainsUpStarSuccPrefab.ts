import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ResultView } from '@/ui/screens/ResultView';
import '@/ui/widgets/starsMaxPrefab';
import { UIHelper } from '@/ui/UIHelper';
import './relicGains';

interface StarUp {
  idAlias: string;
  id: number;
  star: number;
}

/** A relic has a new star. */
@component('remainsUpStarSuccPrefab')
export class remainsUpStarSuccPrefab extends ResultView<StarUp> {
  start(): void {
    super.start();
    UIHelper.showStarUpSuccAni(this);
  }

  protected show({ idAlias, id }: StarUp): void {
    const { _itemIconPrefab, _starsMaxPrefab, _gains } = this.$ui;
    const star = Invoke.pilotData.getDataByIdAlias(idAlias, true)?.star ?? 0;
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    const max = Invoke.Config.getRowAttr('pilot', 'id', id, 'max_star') ?? 0;
    _starsMaxPrefab.$starsMaxPrefab.setData({ star, max });
    _gains.$relicGains.setData({ id, star, isAwakened: false, isStarOnly: true });
  }
}
