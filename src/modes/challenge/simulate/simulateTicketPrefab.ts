import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asToastPrefab } from '@/player/asToastPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { simulateHelper as arena, BUY } from './simulateHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $simulateTicketPrefab: simulateTicketPrefab;
  }
}

/** The tickets of the arena: buys them, and enters a run with one. */
@component('simulateTicketPrefab')
export class simulateTicketPrefab extends Diza {
  private activityId = 0;
  /** 1 when no run can begin any more. */
  private phase = 0;

  setActivityId(activityId: number, phase: number): void {
    [this.activityId, this.phase] = [activityId, phase];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.activityId) return;
    const { _count, _left, _labEnter } = this.$ui;
    const limit = arena.getConfigData().daily_ticket_buy_cost.length;
    _count.$Label.string = `${arena.getState(this.activityId).battleCount ?? 0}`;
    _left.$i18nLabel.init('7_activity145', [`${arena.getTicketsLeft(this.activityId)}/${limit}`]);
    _labEnter.$i18nLabel.init(this.phase ? '7_guild175' : '9_wavechallenge_17');
  }

  _onBtnBuyTouchEnd(): void {
    const left = arena.getTicketsLeft(this.activityId);
    if (this.phase) TooltipText.i18nShow('7_activity182');
    else if (left === 0) TooltipText.i18nShow('7_activity168');
    else this.confirmPrice(left);
  }

  private confirmPrice(left: number): void {
    const { buyCount = 0 } = arena.getState(this.activityId);
    const { id, num } = arena.getConfigData().daily_ticket_buy_cost[buyCount];
    const picture = Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? '';
    asToastPrefab.show('7_activity167', [picture, num, left], { icon: [picture], left: true }, () => {
      if (Invoke.Bag.getPropertyCount(id) < num) TooltipText.i18nShow('4_wish23');
      else this.buy();
    });
  }

  private buy(): void {
    arena.send(this.activityId, BUY.ticket, () => {
      arena.refreshReds();
      if (!this.isValid) return;
      TooltipText.i18nShow('4_WARORDER33');
      this.updateUI();
    });
  }

  _onBtnEnterTouchEnd(): void {
    if (this.phase) TooltipText.i18nShow('7_activity11');
    else if (!arena.getState(this.activityId).battleCount) TooltipText.i18nShow('7_activity171');
    else {
      arena.send(this.activityId, BUY.enter, () => {
        arena.refreshReds();
        if (this.isValid) Invoke.Event.emit(EventKeyEnum.SIMULATE_REFRESH);
      });
    }
  }
}
