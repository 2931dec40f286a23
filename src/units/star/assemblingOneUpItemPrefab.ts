import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/heroData';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { PlannedCost, StarPlan } from './oneKeyPlans';

/** One of many units that rise at once, with what it takes; a tap leaves it out. */
@component('assemblingOneUpItemPrefab')
export class assemblingOneUpItemPrefab extends DizaView<StarPlan> {
  protected show({ id, idAlias, star, need1, need2, bSelect }: StarPlan): void {
    const { _itemIconPrefab1, _itemIconPrefab2, _scrollview, _gou, _gouSel } = this.$ui;
    _itemIconPrefab1.$itemIconPrefab.setData({ id, idAlias, fixedStar: star });
    _itemIconPrefab2.$itemIconPrefab.setData({ id, idAlias, fixedStar: star + 1 });
    _scrollview.$ScrollViewE.setScrollviewDatas([...need1, ...need2].map(iconOf));
    _gou.active = !bSelect;
    _gouSel.active = bSelect;
  }

  _onBtnTouchEnd(): void {
    if (!this.data) return;
    this.data.bSelect = !this.data.bSelect;
    this.updateUI();
    Invoke.Event.emit(EventKeyEnum.ASSEMBLING_UPDATE_TYPE);
  }
}

function iconOf({ id, race, star, num, idAliasArr }: PlannedCost) {
  const shown = id ?? Invoke.heroData.getDataByIdAlias(idAliasArr[0] ?? '', true)?.id ?? 0;
  return { id: shown, num, fixedStar: star, fixedRace: id ? Invoke.Card.GetRaceById(id) : race };
}
