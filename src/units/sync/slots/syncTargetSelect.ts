/*
 * Offers the units that may enter a slot, filtered by race tab and sorted, and sends the chosen
 * one to the server. The choice is kept as `isSelect` on the candidates: the cells set it on tap,
 * and `chosen` reads it back. The list therefore has to work on the very objects in `candidates`,
 * not on copies. When units change, the list is built anew.
 */
import { orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import '@/units/data/heroData';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { whenUnitsChange } from '@/units/unitNews';
import { netSyncDataHelper } from '../netSyncDataHelper';
import './syncTargetSelectItem';
import type { Candidate } from './syncTargetSelectItem';

/** Their places among units of equal star and level. */
const RACES = [4, 5, 1, 2, 3, 6];
/**
 * Becomes 0 as a number, which `showRace` takes as no filter.
 */
const ALL = '0';

/** Lets the player choose a unit for a free slot. */
@component('syncTargetSelect')
export class syncTargetSelect extends PopupView<{ pos: number }> {
  private candidates: Candidate[] = [];

  start(): void {
    whenUnitsChange(this, this.updateUI);
    super.start();
  }

  protected show(): void {
    useTabs(this.$ui._tabs, ALL, (race) => this.showRace(Number(race)));
  }

  private showRace(race: number): void {
    const units = unitsWithoutSlot().filter((unit) => !race || Invoke.Card.GetRaceById(unit.id) === race);
    // Read before `candidates` is replaced, because the getter searches the old list. The choice
    // survives a change of tab if the new tab has the unit too; otherwise it is dropped.
    const { chosen } = this;
    this.candidates = inOrder(units).map(({ id, idAlias }) => ({ id, idAlias, isSelect: idAlias === chosen?.idAlias }));
    this.$ui._list.$ScrollViewE.setScrollviewDatas(this.candidates);
    this.$ui._list.$ScrollViewE.refreshScrollview();
    this.$ui._labEmpty.active = units.length === 0;
  }

  private get chosen(): Candidate | undefined {
    return this.candidates.find(({ isSelect }) => isSelect);
  }

  _onBtnOkTouchEnd(): void {
    const { chosen } = this;
    // Without a choice the button does nothing and the popup stays open.
    if (!chosen) return;
    netSyncDataHelper.addSyncHero({ id: chosen.idAlias, pos: this.data!.pos }, () => {
      Invoke.Event.emit(EventKeyEnum.syncTarget_updateUI);
      this.node.destroy();
    });
  }
}

/** Those that lose no level in one. Until the breach, the units that make the shared level can't take it as well. */
function unitsWithoutSlot(): HeroRecord[] {
  const { syncData, heroData } = Invoke;
  const leaders = syncData.isBreachLevel() ? [] : syncData.getSyncMaxHeroList();
  // Slots without a unit add only an empty key, which does no harm in the set.
  const taken = new Set([...leaders, ...syncData.getSyncHeroAllList()].map((entry) => entry?.idAlias));
  const shared = syncData.getSyncMinLevel();
  // With a shared level of 100, units at 40 and at 100 are offered, but one at 101 is not, as it
  // would drop a level.
  return heroData.getDatas(true).filter(({ idAlias, level }) => level <= shared && !taken.has(idAlias));
}

/**
 * Highest star first, then highest level, with a missing level counted as 1. Race and then id
 * settle ties, so the order stays the same between redraws.
 */
const inOrder = (units: readonly HeroRecord[]): HeroRecord[] =>
  orderBy(
    units,
    ['star', ({ level }) => level || 1, ({ id }) => raceRank(Invoke.Card.GetRaceById(id)), 'id'],
    ['desc', 'desc', 'asc', 'asc'],
  );

const raceRank = (race: number): number => {
  // Race 4 gets place 0 and race 1 place 2. A race that is not listed shares the last place, 5,
  // with race 6.
  const place = RACES.indexOf(race);
  return place < 0 ? RACES.length - 1 : place;
};
