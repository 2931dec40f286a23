import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, hex } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import type { reserchDetailsPrefab } from './reserchDetailsPrefab';
import { type ReserchSlot, reserchHelper, SlotStatus } from './reserchHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.RESERCH_CLICK]: [isShown: boolean, slot?: ReserchSlot];
  }
}

const LOOKS: Record<SlotStatus, { text: string; tint: string }> = {
  [SlotStatus.locked]: { text: 'reserch_locked', tint: '#3a4756' },
  [SlotStatus.opening]: { text: 'reserch_opening', tint: '#8a7440' },
  [SlotStatus.ready]: { text: 'reserch_ready', tint: '#4c86a8' },
  [SlotStatus.running]: { text: 'reserch_running', tint: '#3f8f7c' },
  [SlotStatus.done]: { text: 'reserch_done', tint: '#6fc07a' },
};

/** A plot of the research map. */
@component('reserchItemPrefab')
export class reserchItemPrefab extends DizaView<ReserchSlot> {
  start(): void {
    super.start();
    Invoke.Event.on(EventKeyEnum.RESERCH_ITEM_CLICK, (id) => id === this.data?.id && this.act(this.data), this);
  }

  protected show({ status, type, finishTime }: ReserchSlot): void {
    const { _ground, _typeIcon, _state, _lock, _time } = this.$ui;
    const { text, tint } = LOOKS[status];
    const experiment = reserchHelper.getExperimenCost().find(({ experiment_type }) => experiment_type === type);
    _ground.$Sprite.color = hex(tint);
    _state.$i18nLabel.init(text);
    _lock.active = status < SlotStatus.ready;
    _typeIcon.active = experiment !== undefined;
    if (experiment) _typeIcon.$itemIconPrefab.setData({ id: experiment.item });
    _time.active = status === SlotStatus.running;
    if (!_time.active) return;
    countdown(_time, finishTime, {
      words: (left) => ({ str: 'reserch_left', params: [TimeTool.getStrHHmmss(left)] }),
      ended: () => Invoke.Event.emit(EventKeyEnum.RESERCH_REFRESH),
    });
  }

  private act(slot: ReserchSlot): void {
    const { id: tableId, status } = slot;
    if (status === SlotStatus.locked) {
      const level = Invoke.Config.getRowAttr('experiment_slot', 'id', tableId, 'level') ?? 0;
      TooltipText.i18nShow('reserch_level', [level]);
    } else if (status === SlotStatus.opening) this.askToOpen(tableId);
    else if (status === SlotStatus.ready) Invoke.Event.emit(EventKeyEnum.RESERCH_CLICK, true, slot);
    else if (status === SlotStatus.running) this.explain(slot);
    else {
      reserchHelper.receive({ tableId }, (getItemList) => {
        getItems.show({ getItemList });
        Invoke.Event.emit(EventKeyEnum.RESERCH_REFRESH);
      });
    }
  }

  private askToOpen(tableId: number): void {
    const [price] = Invoke.Config.getRowAttr('experiment_slot', 'id', tableId, 'cost') || [];
    tipsPrefab.show({
      strTip: 'reserch_askToOpen',
      itemId: price?.id,
      num: price?.num,
      cbClickR: () => {
        if (price && itemInfoPrefab.checkCountShow([price])) return;
        reserchHelper.open({ tableId }, () => Invoke.Event.emit(EventKeyEnum.RESERCH_REFRESH));
      },
    });
  }

  private explain({ id: tableId, type, finishTime }: ReserchSlot): void {
    const experiment = reserchHelper.getExperimenCost().find(({ experiment_type }) => experiment_type === type);
    if (!experiment) return;
    const { item: id, item_rand } = experiment;
    openScreen<reserchDetailsPrefab>('mainScene/prefabs/spacePortPrefab/reserchPrefab/reserchDetailsPrefab', 'Canvas', {
      id,
      item_rand,
      finishTime,
      tableId,
    });
  }
}
