import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, type Node } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { dispatchHelper } from './dispatchHelper';
import type { DispatchListEntry } from './dispatchPrefab';
import { missionOf } from './missions';
import { showMissionQuality } from './qualities';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.DispatchItem_show]: [row: Node];
  }
}

/** A mission: on offer, under way or waiting to be collected. */
@component('dispatchItem')
export class dispatchItem extends DizaView<DispatchListEntry> {
  start(): void {
    super.start();
    this.schedule(this.updateTime, 1);
  }

  protected show({ eventID, index }: DispatchListEntry): void {
    const { _labName, _labCost, _labQuality, _itemIconPrefab, _offer, _run } = this.$ui;
    const { name, reward, cost, quality } = missionOf(eventID);
    _labName.$i18nLabel.init(name);
    showMissionQuality(_labQuality, quality);
    const [first] = reward;
    if (first) _itemIconPrefab.$itemIconPrefab.setData({ ...first, isClickShowInfo: true });
    _labCost.$Label.string = `${cost}`;
    _offer.active = index === undefined;
    _run.active = index !== undefined;
    this.updateTime();
  }

  /** The milliseconds until the mission is done. */
  private get left(): number {
    const mission = dispatchHelper.getDispatchData().processingList[this.data?.index ?? -1];
    return mission ? Math.max(0, mission.endTime - Invoke.userData.getServerTime()) : 0;
  }

  private updateTime(): void {
    if (this.data?.index === undefined) return;
    const { left } = this;
    const { _labTime, _btnReceive } = this.$ui;
    _labTime.active = left > 0;
    _btnReceive.active = left === 0;
    if (left > 0) _labTime.$Label.string = TimeTool.getStrHHmmss(left);
  }

  _onBtnReceiveTouchEnd(): void {
    dispatchHelper.eventEnd((rewards) => getItems.show({ getItemList: rewards }), this.data!.index!);
  }

  _onBtnOpenTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.DispatchItem_show, this.node);
  }
}
