import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { UNCHANGED, unitChanged } from '../unitNews';
import './assemblingOneUpItemPrefab';
import { type PlannedCost, planStars, type StarPlan } from './oneKeyPlans';

/** What the server says when a unit of the plans has another use by now. */
const OUTDATED = 1000;

const keysOf = (costs: readonly PlannedCost[]): string[] => costs.flatMap(({ idAliasArr }) => idAliasArr);

/** Raises many units to five stars at once. */
@component('assemblingOneUpPrefab')
export class assemblingOneUpPrefab extends Diza {
  private plans: StarPlan[] = [];

  start(): void {
    const refresh = () => this.$ui._scrollview.$ScrollViewE.refresh();
    Invoke.Event.on(EventKeyEnum.ASSEMBLING_UPDATE_TYPE, refresh, this);
    followCounts(this.node, () => this.plan());
  }

  /** Units may be kept for something else by now. Who was chosen or left out stays so. */
  private plan(): void {
    const before = new Map(this.plans.map(({ idAlias, bSelect }) => [idAlias, bSelect]));
    this.plans = planStars().map((plan) => ({ ...plan, bSelect: before.get(plan.idAlias) ?? plan.bSelect }));
    const { _scrollview, _labEmpty, _qure } = this.$ui;
    _qure.active = this.plans.length > 0;
    _labEmpty.active = !_qure.active;
    _scrollview.$ScrollViewE.initScrollview(this.plans, 'assemblingOneUpItemPrefab');
  }

  _onQureTouchEnd(): void {
    const chosen = this.plans.filter(({ bSelect }) => bSelect);
    if (chosen.length === 0) {
      TooltipText.i18nShow('4_wish73');
      return;
    }
    const costs = chosen.map(({ idAlias: heroId, need1, need2 }) => {
      return { heroId, cost1: keysOf(need1), cost2: keysOf(need2) };
    });
    Invoke.Net.request('game.heroHandler.heroUpStar', { costs }, ({ code }) => {
      if (code === OUTDATED) TooltipText.i18nShow('4_wish114');
      if (code === 200 && this.isValid) this.celebrate(chosen);
    });
  }

  private celebrate(raised: readonly StarPlan[]): void {
    getItems.show({
      getItemList: raised.map(({ id, idAlias, star }) => ({ id, idAlias, num: 1, fixedStar: star + 1 })),
    });
    this.node.destroy();
    Invoke.Event.emit(EventKeyEnum.ASSEMBLING_REDUCTION_TAG, 1);
    Invoke.Event.emit(EventKeyEnum.VARKONUPDATEUPSTAR, 'updateOneKeysUpStar');
    unitChanged(UNCHANGED);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onBgTouchEnd(): void {
    this.node.destroy();
  }
}
