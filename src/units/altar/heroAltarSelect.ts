import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import type { HeroRecord } from '../data/HeroRecord';
import '../data/heroData';
import { levelOf } from '../data/heroGrowth';
import { whenUnitsChange } from '../unitNews';
import './heroAltarSelectItem';
import type { Choice } from './heroAltarSelectItem';

export interface UnitFilter {
  /** Units have this star at least, and more than this level. */
  star: number;
  level: number;
  /** So many can be chosen. */
  num: number;
  /** Leaves out all others. */
  suits?(unit: HeroRecord): boolean;
  /** Whoever looks for a fighter wants the strongest at the top, and not what can be spared. */
  toFight?: boolean;
}

export const fits = ({ star, level, suits = () => true }: UnitFilter, unit: HeroRecord): boolean =>
  unit.star >= star && unit.level > level && suits(unit);

/** Lets the player choose units, for the altar and others; those that were chosen before are marked. */
@component('heroAltarSelect')
export class heroAltarSelect extends Popup {
  private filter: UnitFilter = { star: 0, level: 0, num: 1 };
  private chosen: string[] = [];
  private done?: (idAliases: string[]) => void;

  setData(filter: UnitFilter, chosen: string[], done: (idAliases: string[]) => void): void {
    [this.filter, this.chosen, this.done] = [filter, chosen, done];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    whenUnitsChange(this, this.updateUI);
    this.updateUI();
  }

  protected updateUI(): void {
    const { filter } = this;
    const offered = Invoke.heroData.getDatas(true).filter((unit) => fits(filter, unit));
    const order = filter.toFight ? 'desc' : 'asc';
    const units = orderBy(offered, [levelOf, 'star', 'id'], [order, order, 'asc']);
    const shared: Choice = { chosen: this.chosen, choose: (idAlias) => this.choose(idAlias) };
    const { _scrollview, _labEmpty } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(units, shared);
    _labEmpty.active = units.length === 0;
  }

  /** Another one takes the place of the first when there are enough. */
  private choose(idAlias: string): void {
    const others = this.chosen.filter((key) => key !== idAlias);
    const isNew = others.length === this.chosen.length;
    this.chosen = isNew ? [...others, idAlias].slice(-this.filter.num) : others;
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas($ScrollViewE.getScrollviewDatas(), {
      ...$ScrollViewE.getScrollviewOtherInfo<Choice>(),
      chosen: this.chosen,
    });
  }

  _onBtnOkTouchEnd(): void {
    this.node.destroy();
    this.done?.(this.chosen);
  }
}
