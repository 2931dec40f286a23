/*
 * Draws one slot in one of four states and opens the popup that belongs to it. `stateOf` derives
 * the state from the cell's data and the server's clock, both for drawing and at the tap. The cell
 * redraws itself when its unit changes in the bag or when its waiting time ends.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '@/units/data/heroData';
import { clockUntil } from './clockUntil';
import type { syncCleanCD } from './syncCleanCD';
import type { SlotCell } from './syncTarget';
import type { syncTargetDel } from './syncTargetDel';
import type { syncTargetSelect } from './syncTargetSelect';

/**
 * The values are prefab names: a tap appends them to the folder to get the path of the popup.
 */
enum State {
  locked = 'syncUnlock',
  taken = 'syncTargetDel',
  free = 'syncTargetSelect',
  cooling = 'syncCleanCD',
}

/** A slot of hero sync; a tap does what can be done with it now. */
@component('syncTargetItem')
export class syncTargetItem extends DizaView<SlotCell> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.change_bag_heroList, this.heard, this);
    super.start();
  }

  private heard(changed: readonly string[]): void {
    // The event names the units that changed, so cells with other units or none are left alone.
    if (this.data?.idAlias && changed.includes(this.data.idAlias)) this.updateUI();
  }

  private stateOf({ lock, idAlias, syncNextSetTime }: SlotCell): State {
    // The order matters: a lock outweighs everything else, and a unit in the slot outweighs any
    // waiting time. A slot whose time is exactly reached is free.
    if (lock) return State.locked;
    if (idAlias) return State.taken;
    return Invoke.userData.getServerTime() >= syncNextSetTime ? State.free : State.cooling;
  }

  protected show(slot: SlotCell): void {
    const { _imgLock, _itemIconPrefab, _imgAdd, _imgCD, _labCD } = this.$ui;
    const state = this.stateOf(slot);
    _imgLock.active = state === State.locked;
    _itemIconPrefab.active = state === State.taken;
    _imgAdd.active = state === State.free;
    _imgCD.active = state === State.cooling;
    const { idAlias } = slot;
    const id = idAlias && Invoke.heroData.getDataByIdAlias(idAlias, true)?.id;
    if (id) _itemIconPrefab.$itemIconPrefab.setData({ id, idAlias });
    // When the time is up, the redraw finds the slot free and shows the plus in place of the
    // clock.
    clockUntil(_labCD, state === State.cooling ? slot.syncNextSetTime : 0, () => this.updateUI());
  }

  _onTouchEnd(): void {
    const { pos } = this.data!;
    // Worked out anew, since a slot drawn as cooling may be free by the time it is tapped.
    const state = this.stateOf(this.data!);
    const path = `mainScene/prefabs/syncDataPrefab/${state}`;
    // Unlocking needs no position, because syncUnlock opens the next slot in order, whichever
    // locked one was tapped.
    if (state === State.locked) openScreen(path, 'Canvas');
    else openScreen<syncTargetDel | syncTargetSelect | syncCleanCD>(path, 'Canvas', { pos });
  }
}
