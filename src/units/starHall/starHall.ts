import { showPrice } from '@/bag/amountStrip';
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { RACES } from '@/units/hub/unitFilters';
import { offerRelease } from '@/units/star/restrictions';
import { canPayStar, offerRecruiting, raiseStar } from '@/units/star/starUp';
import { varkonHeroAddItem } from '@/units/star/varkonHeroAddItem';
import { unitChanged, whenUnitsComeOrGo } from '@/units/unitNews';
import { cardHelper } from '../data/cardHelper';
import type { PickingScreen } from '../growth/starUpPicks';
import './starHallHero';
import './starHallItem';
import { costsOf, pickAll, pickFor, risingUnit } from './starHallPicks';
import { GetStarHallConfig, type StarHallEntry, sortStarHallConfig } from './starHallRules';

/** Raises units from the star that they begin with: the player chooses one, and the hall what that takes. */
@component('starHall')
export class starHall extends FullScreen implements PickingScreen {
  picks: PickingScreen['picks'] = {};
  private readonly entries = GetStarHallConfig();
  private race = 0;
  private needMaterials: StarHallEntry | null = null;

  start(): void {
    for (const race of RACES) this.$ui[`_toggleRace_${race}`].on(TOGGLED, () => this.filter(race));
    Invoke.Event.on(EventKeyEnum.starHallChange, this.select, this);
    whenUnitsComeOrGo(this, this.follow);
    // The next copies are chosen beneath the unit that has just risen.
    this.$ui._btn_upStar.awaitsRest = true;
    this.filter(0);
  }

  private filter(race: number): void {
    this.race = race;
    const [first] = this.list();
    if (first) this.select(first);
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  private list(): StarHallEntry[] {
    const entries = sortStarHallConfig(this.entries, this.race);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(entries, this.needMaterials?.id);
    this.$ui._labEmpty.active = entries.length === 0;
    return entries;
  }

  private select(entry: StarHallEntry): void {
    this.needMaterials = entry;
    this.list();
    this.$ui._starHallHero.$starHallHero.setData(entry.id);
    this.$ui._labName.$i18nLabel.init(Invoke.Card.GetNameById(entry.id));
    cardHelper.clearUpStarCostHeroMap(this);
    pickFor(this, entry);
    this.showCosts(entry);
  }

  /** What the player has chosen stays. */
  private follow(): void {
    const entry = this.needMaterials;
    if (!entry) return;
    pickFor(this, entry);
    this.list();
    this.showCosts(entry);
  }

  private showCosts({ need0, need1, need2, need3 }: StarHallEntry): void {
    const { _base, _scrollviewCost, _costs } = this.$ui;
    const base = _base.getComponent(varkonHeroAddItem)!;
    base.setData(need0[0], 0, [], { screen: this, specialShow: true, slot: 'base' });
    _scrollviewCost.$ScrollViewE.setScrollviewDatas([...need1, ...need2], { screen: this, specialShow: true });
    followCounts(_costs, () => showPrice(_costs, need3));
  }

  // ---- Buttons

  _onBtn_oneAddTouchEnd(): void {
    const [entry, unit] = [this.needMaterials, risingUnit(this)];
    if (!entry) return;
    if (!unit) {
      offerRecruiting();
      return;
    }
    const stop = pickAll(this, unit, entry);
    this.showCosts(entry);
    if (stop) offerRelease(stop.unit, stop.restriction, () => this.isValid && this._onBtn_oneAddTouchEnd());
  }

  _onBtn_upStarTouchEnd(): void {
    const [entry, unit] = [this.needMaterials, risingUnit(this)];
    if (!entry) return;
    const costs = costsOf(this, entry);
    const lacks = [entry.need1, entry.need2].some((need, i) => need.length > 0 && costs[i].length === 0);
    if (!unit || lacks) offerRecruiting();
    else if (canPayStar(unit)) raiseStar(unit, costs, () => this.celebrate(entry, unit.idAlias));
  }

  private celebrate(entry: StarHallEntry, idAlias: string): void {
    unitChanged(idAlias);
    const raised = { id: entry.id, idAlias, fixedStar: entry.star + 1, num: 1 };
    getItems.show({ getItemList: [raised] });
    if (this.isValid) this.select(entry);
  }
}
