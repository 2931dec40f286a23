import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { type Restriction, restrictionOf } from '@/units/growth/materials';
import type { StarUpPick } from '@/units/growth/starUpPicks';
import { whenUnitsChange } from '../unitNews';
import { type Material, materialsFor, type UnitNeed } from './materials';
import { offerRelease } from './restrictions';
import './varkonAddHeroItem';

/** What the cells share: which of them are chosen, and what a tap does. */
export interface MaterialChoice {
  /** Then a unit that has another use can't be chosen. */
  readonly usesUp: boolean;
  isChosen(index: number): boolean;
  tap(index: number): void;
}

/** Lets the player choose the units that something costs, or what stands in for them. */
@component('varkonAddHeroPrefab')
export class varkonAddHeroPrefab extends Popup implements MaterialChoice {
  private need: UnitNeed = { star: 0, num: 0 };
  private excluded: readonly StarUpPick[] = [];
  private done: ((chosen: readonly StarUpPick[]) => void) | undefined;
  private materials: Material[] = [];
  private readonly chosen = new Set<number>();

  setData(
    need: UnitNeed,
    _idAlias: string | null | undefined,
    picks: readonly StarUpPick[],
    excluded: readonly StarUpPick[],
    done: (chosen: readonly StarUpPick[]) => void,
  ): void {
    [this.need, this.excluded, this.done] = [need, excluded, done];
    this.list(picks);
  }

  /** What has gone meanwhile, or is kept by now, is no longer chosen. */
  private list(picks: readonly StarUpPick[]): void {
    this.materials = materialsFor(this.need, this.excluded);
    this.chosen.clear();
    for (const pick of picks) {
      const index = this.materials.findIndex((one, i) => one.pick === pick && !this.chosen.has(i));
      if (index >= 0 && !this.restrictionAt(index)) this.chosen.add(index);
    }
    this.updateUI();
  }

  start(): void {
    whenUnitsChange(this, () => this.list(this.picks));
    this.updateUI();
  }

  protected updateUI(): void {
    if (!this.isStarted) return;
    if (!this.usesUp) this.$ui._lblTitle.$i18nLabel.init('starHall_base');
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.materials, this);
    this.$ui._labEmpty.active = this.materials.length === 0;
    if (this.usesUp && this.need.camp !== undefined) this.$ui._labEmpty.$i18nLabel.init('varkon_noStandIn');
    this.$ui._labCount.$Label.string = `${this.chosen.size}/${this.need.num}`;
  }

  get usesUp(): boolean {
    return !this.need.rises;
  }

  isChosen(index: number): boolean {
    return this.chosen.has(index);
  }

  tap(index: number): void {
    if (this.chosen.delete(index)) this.updateUI();
    else this.choose(index);
  }

  private restrictionAt(index: number): Restriction | null {
    const { unit } = this.materials[index];
    return unit && this.usesUp ? restrictionOf(unit) : null;
  }

  private choose(index: number): void {
    const restriction = this.restrictionAt(index);
    if (restriction) {
      offerRelease(this.materials[index].unit!, restriction, () => this.isValid && this.updateUI());
      return;
    }
    // One more than needed takes the place of the first.
    if (this.chosen.size >= this.need.num) this.chosen.delete([...this.chosen][0]);
    this.chosen.add(index);
    this.updateUI();
  }

  private get picks(): StarUpPick[] {
    return [...this.chosen].map((index) => this.materials[index].pick);
  }

  _onBtnOkTouchEnd(): void {
    this.node.destroy();
    this.done?.(this.picks);
  }
}
