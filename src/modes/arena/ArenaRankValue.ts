import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { RankScore } from '@/rankings/rankWidgets';
import { DizaView } from '@/ui/screens/DizaView';
import type { Arena } from './Arena';
import { pvpPeakHelper } from './pvpPeakHelper';
import { pvpTopHelper } from './pvpTopHelper';

/** A dan level and the points beside it; whoever has none yet stands at the first. */
abstract class ArenaRankValue extends DizaView<RankScore> {
  protected abstract readonly arena: Arena;

  protected show({ entry: { integral, integral2 } }: RankScore): void {
    const { _imgLevel, _labLevelName, _labValue } = this.$ui;
    const dan = this.arena.getDan(Number(integral));
    if (dan) Invoke.Loader.loadSpriteFrame(`${this.arena.kind.folder}img/${dan.icon}`, _imgLevel.$Sprite);
    _labLevelName.$i18nLabel.init(dan?.name ?? '');
    _labValue.$Label.string = `${Number(integral2) || 1}`;
  }
}

@component('pvpTopRankValue')
export class pvpTopRankValue extends ArenaRankValue {
  protected readonly arena = pvpTopHelper;
}

@component('pvpPeakRankValue')
export class pvpPeakRankValue extends ArenaRankValue {
  protected readonly arena = pvpPeakHelper;
}
