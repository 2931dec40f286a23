/*
 * Shows one candidate for the first recruits. It keeps no choice of its own: a tap only emits the
 * hero's id, and the mark follows the isSelect that comes with the data, so whoever listens
 * decides whether the tap counts.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import './huntCallHeroPrefab';
import { huntRules } from './huntRules';

/**
 * Ties the event to a single hero id for the type checker.
 */
declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.HUNT_FIRST_CALL_SELECT]: [heroId: number];
  }
}

/** One of those from whom the first recruits are chosen. */
@component('huntCallFirstItemPrefab')
export class huntCallFirstItemPrefab extends DizaView<{ heroId: number; isSelect: boolean }> {
  protected show({ heroId, isSelect }: { heroId: number; isSelect: boolean }): void {
    const { _huntCallHeroPrefab, _select } = this.$ui;
    _huntCallHeroPrefab.$huntCallHeroPrefab.setData({ heroId });
    _select.active = isSelect;
  }

  _onBtnSelectTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.HUNT_FIRST_CALL_SELECT, this.data!.heroId);
  }

  _onBtnLookTouchEnd(): void {
    huntRules.showHerosDetails(this.data!.heroId);
  }
}
