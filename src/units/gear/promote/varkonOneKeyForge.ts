import { sumBy } from 'es-toolkit';
import { writePrice } from '@/bag/writePrice';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { PopupView } from '@/ui/screens/Popup';
import { cardHelper } from '@/units/data/cardHelper';
import { forgePrice } from '@/units/gear/forge';
import { unitChanged } from '@/units/unitNews';
import './varkonOneKeyForgeItem';

/** Forges what a unit wears, as far as the player ticks it and sees what is used up for it. */
@component('varkonOneKeyForge')
export class varkonOneKeyForge extends PopupView<{ idAlias: string }> {
  /** The pieces that the player has unticked. */
  private readonly kept = new Set<string>();

  start(): void {
    Invoke.Event.on(EventKeyEnum.ONEKEYFORGE, inFront(this, this.toggle), this);
    Invoke.Event.on(EventKeyEnum.change_bag_equipList, this.updateUI, this);
    super.start();
  }

  private toggle(idAlias: string): void {
    if (!this.kept.delete(idAlias)) this.kept.add(idAlias);
    this.updateUI();
  }

  /** What the player can pay for, and what of it is ticked. */
  private get plan() {
    const { forgeEquipArr, forgeEquipCostIdAlias } = cardHelper.getHeroEquipCanForge(this.data!.idAlias, true);
    const ticked = forgeEquipArr.flatMap(({ idAlias }) => (this.kept.has(idAlias) ? [] : idAlias));
    return { forgeEquipArr, ticked, costs: ticked.map((idAlias) => forgeEquipCostIdAlias[idAlias]) };
  }

  protected show(): void {
    const { forgeEquipArr, ticked, costs } = this.plan;
    const { _scrollview, _materials, _txt_cost, _labEmpty, _btnBuy } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(forgeEquipArr, ticked);
    _labEmpty.active = forgeEquipArr.length === 0;
    GrayTool.enableButton(_btnBuy, forgeEquipArr.length > 0);
    _materials.$ScrollViewE.setScrollviewDatas(costs.flatMap(({ equipRecord }) => equipRecord));
    const price = forgePrice(sumBy(costs, ({ addUpgrade_exp }) => addUpgrade_exp));
    writePrice(_txt_cost, '10_equipPromote_10005', price);
  }

  _onBtnBuyTouchEnd(): void {
    if (this.plan.ticked.length === 0) TooltipText.i18nShow('oneKeyForge_none');
    else {
      this.forge();
      this.node.destroy();
    }
  }

  private forge(): void {
    const { idAlias: heroIdAlias } = this.data!;
    const { forgeEquipArr, ticked, costs } = this.plan;
    const done = (): void => {
      ReminderProxy.changeValue(Red.ONEKEYFORGEREDPOINTALL);
      unitChanged(heroIdAlias);
    };
    // The short request is for all of them.
    if (ticked.length === forgeEquipArr.length) cardHelper.quickForge({ heroIdAlias }, done);
    else {
      const forgings = ticked.map((idAlias, i) => ({
        idAlias,
        costArr: costs[i].equipRecord.map(({ idAlias, num }) => ({ idAlias, num })),
      }));
      cardHelper.forgeSome(heroIdAlias, forgings, done);
    }
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
