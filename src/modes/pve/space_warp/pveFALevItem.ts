import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { FortFloorEntry } from './fortFloors';
import { pveFortHelper } from './pveFortHelper';
import { pveFortressAssaultPrefab } from './pveFortressAssaultPrefab';
import { pveSoloFortHelper } from './pveSoloFortHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.PVEFORTR_SELECT_LEV]: [floor: { fb_id: number; floor: number }];
  }
}

const TAKEN = hex('#B9DF1B');
const WAITING = hex('#FFA800');

/** A floor in the list of a fort; with "solo" as what the list tells all rows, one of those for three units. */
@component('pveFALevItem')
export class pveFALevItem extends DizaView<FortFloorEntry, string> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.PVEFORTR_SELECT_LEV, this.showSeen, this);
    super.start();
  }

  private get isSolo(): boolean {
    return this.other === 'solo';
  }

  protected show(floor: FortFloorEntry): void {
    this.$ui._full.active = !this.isSolo;
    this.$ui._single.active = this.isSolo;
    if (this.isSolo) this.showSolo(floor);
    else this.showFull(floor);
  }

  // ---- For a whole line-up

  private showFull({ type, floor, wave }: FortFloorEntry): void {
    const { _levBg1, _levBg2, _labLev, _labLev1, _complete, _cur, _labWave } = this.$ui;
    const current = pveFortHelper.getCurFloorByType(type);
    const isLocked = floor > current;
    const isDone = floor < current || pveFortHelper.isCompleteAllByType(type);
    _levBg2.active = isLocked;
    _levBg1.active = !isLocked;
    _labLev.$Label.string = _labLev1.$Label.string = `${floor}`;
    _complete.active = isDone && !isLocked;
    _cur.active = !isDone && !isLocked;
    _labWave.$Label.string = `${isDone ? wave : pveFortHelper.getCurFloorFinishWaveByType(type)}/${wave}`;
    this.showSeen();
  }

  private showSeen(): void {
    if (!this.isSolo) this.$ui._seeFloor.active = this.data?.floor === pveFortressAssaultPrefab.seeFloor;
  }

  _onTouchEnd(): void {
    if (this.isSolo || !this.data) return;
    const { fb_id, floor } = this.data;
    pveFortressAssaultPrefab.seeFloor = floor;
    Invoke.Event.emit(EventKeyEnum.PVEFORTR_SELECT_LEV, { fb_id, floor });
  }

  // ---- For three units

  private showSolo(entry: FortFloorEntry): void {
    const { _singleLev, _singleBgLock, _singleCon, _singleNextLock, _singleDesc, _seeSingleFloor, _rewards } = this.$ui;
    const { rewardMap = {} } = pveSoloFortHelper.getPveFortData();
    const { floor, limit, maxLev, pass_item, fb_id } = entry;
    _singleLev.$i18nLabel.init('3_rankTitle17', [floor]);
    _rewards.$ScrollViewE.initScrollview([], 'pveFALevItemIconPrefab');
    _rewards.$ScrollViewE.setScrollviewDatas(explained(pass_item), Boolean(rewardMap[fb_id]));

    const state = stateOf(entry);
    _singleBgLock.active = state !== 'reached' && state !== 'first';
    _singleCon.active = state === 'refused';
    _singleCon.$i18nLabel.init('3_rankTitle18', [limit, maxLev]);
    _singleNextLock.active = state === 'later';
    _singleDesc.active = state === 'reached' || state === 'first';
    const isTaken = Boolean(rewardMap[entry.rewardId]);
    _seeSingleFloor.active = state === 'reached' && !isTaken;
    _singleDesc.$i18nLabel.init(isTaken ? '3_rankTitle19' : '3_rankTitle20');
    _singleDesc.$Label.color = isTaken ? TAKEN : WAITING;
  }
}

/** Passed or being fought; the first of a new run; too hard for the player; behind another one; or simply closed. */
type SoloState = 'reached' | 'first' | 'refused' | 'later' | 'closed';

function stateOf({ fb_id, limit, maxLev, lastFbId }: FortFloorEntry): SoloState {
  const { finishFbId, lastFinishFbId, lastUnfinishFbId } = pveSoloFortHelper.getPveFortData();
  if (lastFinishFbId && lastFinishFbId >= fb_id) return 'reached';
  if (maxLev < limit) return 'refused';
  if (finishFbId && finishFbId < fb_id && lastUnfinishFbId === fb_id) return 'reached';
  if (!finishFbId && !lastFbId) return 'first';
  return lastFbId && (finishFbId ?? 0) < lastFbId ? 'later' : 'closed';
}

/** A reward of a floor, grey once it was taken. */
@component('pveFALevItemIconPrefab')
export class pveFALevItemIconPrefab extends DizaView<ItemAmount, boolean> {
  protected show(item: ItemAmount): void {
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...item, bGray: this.other ?? false });
  }
}
