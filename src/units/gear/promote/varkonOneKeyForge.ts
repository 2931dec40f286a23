import { sumBy } from 'es-toolkit';
import { writePrice } from '@/bag/writePrice';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { cardHelper } from '@/units/data/cardHelper';
import { forgePrice } from '@/units/gear/forge';
import type { ForgePlan } from '@/units/growth/forging';
import { unitChanged } from '@/units/unitNews';
import './varkonOneKeyForgeItem';

/** Forges what a unit wears, as far as the player ticks it and sees what is used up for it. */
@component('varkonOneKeyForge')
export class varkonOneKeyForge extends PopupView<{ idAlias: string }> {
  /** The ticked pieces. */
  equipSelectArr: string[] = [];
  private isEnough = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.ONEKEYFORGE, (idAlias: string) => this.toggle(idAlias), this);
    super.start();
  }

  protected show(): void {
    this.refreshScrollView(true);
  }

  private toggle(idAlias: string): void {
    const others = this.equipSelectArr.filter((one) => one !== idAlias);
    this.equipSelectArr = others.length < this.equipSelectArr.length ? others : [...others, idAlias];
    this.refreshScrollView(false);
  }

  private get plan(): ForgePlan {
    return cardHelper.getHeroEquipCanForge(this.data!.idAlias, true);
  }

  private refreshScrollView(isNew: boolean): void {
    const { forgeEquipArr, forgeEquipCostIdAlias } = this.plan;
    if (isNew) this.equipSelectArr = forgeEquipArr.map(({ idAlias }) => idAlias);
    const { _scrollview, _materials, _txt_cost, _labEmpty, _btnBuy } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(forgeEquipArr, this.equipSelectArr);
    _labEmpty.active = forgeEquipArr.length === 0;
    GrayTool.enableButton(_btnBuy, forgeEquipArr.length > 0);
    const costs = Object.entries(forgeEquipCostIdAlias).flatMap(([idAlias, cost]) =>
      this.equipSelectArr.includes(idAlias) ? [cost] : [],
    );
    _materials.$ScrollViewE.setScrollviewDatas(costs.flatMap(({ equipRecord }) => equipRecord));
    const price = forgePrice(sumBy(costs, ({ addUpgrade_exp }) => addUpgrade_exp));
    this.isEnough = writePrice(_txt_cost, '10_equipPromote_10005', price);
  }

  _onBtnBuyTouchEnd(): void {
    if (this.equipSelectArr.length === 0) TooltipText.i18nShow('oneKeyForge_none');
    else if (!this.isEnough) TooltipText.i18nShow('10_equipPromote_10013');
    else {
      this.forge();
      this.node.destroy();
    }
  }

  private forge(): void {
    const { idAlias: heroIdAlias } = this.data!;
    const { forgeEquipArr, forgeEquipCostIdAlias } = this.plan;
    const done = (): void => {
      ReminderProxy.changeValue(Red.ONEKEYFORGEREDPOINTALL);
      unitChanged(heroIdAlias);
    };
    const ticked = forgeEquipArr.filter(({ idAlias }) => this.equipSelectArr.includes(idAlias));
    // The short request is for all of them.
    if (ticked.length === forgeEquipArr.length) cardHelper.quickForge({ heroIdAlias }, done);
    else {
      const costOf = (piece: string) =>
        forgeEquipCostIdAlias[piece]!.equipRecord.map(({ idAlias, num }) => ({ idAlias, num }));
      const forgings = ticked.map(({ idAlias }) => ({ idAlias, costArr: costOf(idAlias) }));
      cardHelper.forgeSome(heroIdAlias, forgings, done);
    }
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
