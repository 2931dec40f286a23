import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/ui/widgets/starsPrefab';
import { FigureView } from '../cells/FigureView';
import { showLevel } from '../cells/showLevel';
import type { HeroRecord } from '../data/HeroRecord';

declare module '@/engine/core/node' {
  interface Node {
    readonly $heroAltarHero: heroAltarHero;
  }
}

/** The unit that stands on the altar, with its race, level and stars. */
@component('heroAltarHero')
export class heroAltarHero extends FigureView {
  private data: HeroRecord | null = null;

  setData(unit: HeroRecord): void {
    this.data = unit;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  updateUI(): void {
    if (!this.data) return;
    const { id, star } = this.data;
    const { Card, Loader } = Invoke;
    const { _imgRace, _labLv, _starsPrefab, _labName } = this.$ui;
    Loader.loadSpriteFrame(`$bundleBattle/raceMin/${Card.GetRaceById(id)}`, _imgRace.$Sprite);
    showLevel(_labLv, this.data);
    _starsPrefab.$starsPrefab.setStar(star);
    _labName.$i18nLabel.init(Card.GetNameById(id));
    this.loadUnit(this.data);
  }
}
