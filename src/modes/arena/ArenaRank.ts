import { EventKeyEnum } from '@/core/EventKeyEnum';
import type { PlainEvent } from '@/core/EventManager';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import '@/rankings/pveFortRank';
import type { Arena } from './Arena';
import { pvpPeakHelper } from './pvpPeakHelper';
import { pvpTopHelper } from './pvpTopHelper';

/** The ranking of one area in one season of an arena; the player can turn to others. */
abstract class ArenaRank extends Diza {
  protected abstract readonly arena: Arena;
  /** Announces that the player has chosen another area. */
  protected abstract readonly areaChosen: PlainEvent;
  /** The prefab in which the player does. */
  protected abstract readonly areas: string;
  /** The season that runs. */
  private season = 0;

  start(): void {
    whenOutdated(this, this.updateArea);
    Invoke.Event.on(this.areaChosen, this.updateArea, this);
    this.updateArea();
  }

  /** What the player has turned to stays for as long as the season. */
  private followSeason(): void {
    const { arena } = this;
    if (this.season === arena.getId()) return;
    this.season = arena.getId();
    arena.selectId = this.season;
    arena.selectArea = arena.getAreaId();
  }

  @isComponentValid()
  updateUI(): void {
    if (this.isStarted) this.updateArea();
  }

  /** Others can be liked only where the player fights too. */
  @isComponentValid()
  updateArea(): void {
    this.followSeason();
    const { arena } = this;
    const { selectId: seasonId, selectArea } = arena;
    const { _matchId, _matchAreaName, _pveFortRank } = this.$ui;
    const zone = Invoke.Config.getRowAttr(`${arena.kind.table}_zone`, 'id', selectArea, 'big_lev');
    _matchId.$i18nLabel.init('5_pvpTop3', [`${seasonId}`, '']);
    _matchAreaName.$i18nLabel.init(zone ?? '');
    const enableZan = seasonId === arena.getId() && selectArea === arena.getAreaId();
    _pveFortRank.$pveFortRank.setData(arena.kind.areaRank, { seasonId, arenaAreaIndex: selectArea - 1, enableZan });
  }

  private step(by: number): void {
    const seasons = this.arena.getSeasonIds();
    const season = seasons[seasons.indexOf(this.arena.selectId) + by];
    if (season === undefined) {
      TooltipText.i18nShow('5_pvpTop65');
      return;
    }
    this.arena.selectId = season;
    this.arena.selectArea = 1;
    this.updateArea();
  }

  _onBtnLTouchEnd(): void {
    this.step(-1);
  }

  _onBtnRTouchEnd(): void {
    this.step(1);
  }

  _onBtnAreasTouchEnd(): void {
    openScreen(this.arena.kind.folder + this.areas, 'Canvas');
  }
}

/** The ranking of the player's own server in the running season of an arena. */
abstract class ArenaRankLocal extends Diza {
  protected abstract readonly arena: Arena;

  start(): void {
    whenOutdated(this, this.updateUI);
    this.updateUI();
  }

  @isComponentValid()
  updateUI(): void {
    const { kind } = this.arena;
    this.$ui._pveFortRank.$pveFortRank.setData(kind.localRank, { seasonId: this.arena.getId() });
  }
}

@component('pvpTopRank')
export class pvpTopRank extends ArenaRank {
  protected readonly arena = pvpTopHelper;
  protected readonly areaChosen = EventKeyEnum.pvpTopAreaLook;
  protected readonly areas = 'pvpTopArea';
}

@component('pvpTopRankLocal')
export class pvpTopRankLocal extends ArenaRankLocal {
  protected readonly arena = pvpTopHelper;
}

@component('pvpPeakRank')
export class pvpPeakRank extends ArenaRank {
  protected readonly arena = pvpPeakHelper;
  protected readonly areaChosen = EventKeyEnum.pvpPeakAreaLook;
  protected readonly areas = 'pvpPeakArea';
}

@component('pvpPeakRankLocal')
export class pvpPeakRankLocal extends ArenaRankLocal {
  protected readonly arena = pvpPeakHelper;
}
