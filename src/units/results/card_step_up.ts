import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import type { HeroRecord } from '../data/HeroRecord';
import { stepOf } from '../data/heroGrowth';
import { heroSteps } from '../growth/unitRequests';
import { levelCap } from '../level/levelRules';
import { UNCHANGED, unitChanged } from '../unitNews';
import { MAIN_ATTRS, showGrowth } from './showGrowth';

/** Breaks through to a unit's next step, with which it can gain more levels. */
@component('card_step_up')
export class card_step_up extends PopupView<{ heroInfo: HeroRecord }> {
  private need: readonly ItemAmount[] = [];

  protected show({ heroInfo }: { heroInfo: HeroRecord }): void {
    const unit = Invoke.heroData.getDataByIdAlias(heroInfo.idAlias) ?? heroInfo;
    const step = stepOf(unit);
    const { _labLevel, _labLevelNew, _attrs, _costs } = this.$ui;
    const row = (wanted: number) => Invoke.Config.getRowInfo('heroPromotion', 'break_lev', wanted, true);
    this.need = row(step)?.need || [];
    const [now, then] = [step, row(step + 1) ? step + 1 : step].map((steps) => ({ ...unit, steps, syncHeroSteps: 0 }));
    _labLevel.$Label.string = `Lv.${levelCap(now)}`;
    _labLevelNew.$Label.string = `Lv.${levelCap(then)}`;
    const { heroData } = Invoke;
    showGrowth(_attrs.children, MAIN_ATTRS, heroData.getHeroAllAttrAdded(now), heroData.getHeroAllAttrAdded(then));
    for (const [i, node] of _costs.children.entries()) {
      const cost = this.need[i];
      node.active = cost !== undefined;
      if (cost) node.$needNum.setData({ ...cost, showNeedNum: true, normalColor: '#E8F1F7', lessColor: '#FF7D66' });
    }
  }

  _onBtnStepTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow(this.need)) return;
    const { idAlias } = this.data!.heroInfo;
    heroSteps(idAlias, () => {
      unitChanged(this.isValid ? idAlias : UNCHANGED);
      Invoke.Event.emit(EventKeyEnum.UPDATEHEROSTEPS);
      if (this.node.isValid) this.node.destroy();
    });
  }
}
