/*
 * Fills four lists with the favoured builds of a unit, taken from what `heroStrategyHelper`
 * already holds, so nothing is requested here.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { heroStrategyHelper } from './heroStrategyHelper';
import './rows';

/** What most players give a unit: pilots, attributes, and skills of equipment and chips. */
@component('heroIntroductionCollocationPrefab')
export class heroIntroductionCollocationPrefab extends DizaView<{ id: number }> {
  protected show({ id }: { id: number }): void {
    // A unit without an entry gives four undefined lists, which the default in `fill` turns into
    // empty ones.
    const { pilotIdArr, attrArr, equipSkillArr, chipSkillArr } =
      heroStrategyHelper.getHeroStrategyData().hotMatchMap?.[id] ?? {};
    this.fill('_pilots', 'heroIntroductionPilotPrefab', pilotIdArr, id);
    this.fill('_attrs', 'heroIntroductionAttPrefab', attrArr);
    this.fill('_scrollview', 'heroIntroductionEquipPrefab', equipSkillArr);
    this.fill('_scrollview1', 'heroIntroductionChipPrefab', chipSkillArr);
  }

  private fill(list: string, row: string, entries: readonly unknown[] = [], shared?: number): void {
    const { $ScrollViewE } = this.$ui[list];
    $ScrollViewE.initScrollview(entries, row);
    $ScrollViewE.setScrollviewDatas(entries, shared);
    // Relies on a second node named after the list, such as `_pilotsEmpty` for `_pilots`, which
    // shows only when there are no entries.
    this.$ui[`${list}Empty`].active = entries.length === 0;
  }
}
