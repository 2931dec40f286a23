import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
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
export class heroAltarSelect extends PopupView<UnitFilter> {
  private chosen: readonly string[] = [];
  private done: ((idAliases: readonly string[]) => void) | null = null;

  setData(filter: UnitFilter, chosen: unknown = [], done: unknown = null): void {
    Object.assign(this, { chosen, done });
    super.setData(filter);
  }

  start(): void {
    whenUnitsChange(this, this.updateUI);
    super.start();
  }

  protected show(filter: UnitFilter): void {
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
    this.chosen = isNew ? [...others, idAlias].slice(-this.data!.num) : others;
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
