/*
 * Lets the player pick a floor and found a team for it. A tap on a row emits ABYSS_CREATOR_LIST
 * with the row's index, and the popup answers by storing the index and filling the list again, so
 * the rows never mark themselves. Founding reads the stored index, and ABYSS_NEW_TEAM goes out
 * once the team has been made.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import type { AbyssFloorEntry } from './abyssTables';
import { pveAbyssHelper } from './pveAbyssHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.ABYSS_CREATOR_LIST]: [index: number];
  }
}

const [LOCKED, OPEN] = [hex('#7b7b7b'), hex('#ffffff')];

/** Founds a team: for a floor, with a notice, and open to all or not. */
@component('pveAbyssTeamSetPrefab')
export class pveAbyssTeamSetPrefab extends Popup {
  /**
   * Cycle ids count from 1 and rows from 0: in cycle 3 the row with index 2 is chosen at first.
   */
  private index = pveAbyssHelper.getCurCycleId() - 1;

  start(): void {
    Invoke.Event.on(Event.ABYSS_CREATOR_LIST, this.choose, this);
    this.choose(this.index);
  }

  private choose(index: number): void {
    this.index = index;
    this.$ui._floors.$ScrollViewE.setScrollviewDatas(pveAbyssHelper.getFbConfig(index));
  }

  _onBtnFoundTouchEnd(): void {
    const { _remark, _needsLeave } = this.$ui;
    const floor = pveAbyssHelper.getFbConfig()[this.index];
    if (!floor) return;
    const remark = Invoke.SensitiveWordFilter.replaceSensitiveWord(_remark.$EditBox.string.trim());
    const joinType = _needsLeave.$Toggle.isChecked ? 1 : 0;
    pveAbyssHelper.createTeam({ difficulty: floor.difficulty, joinType, remark }, () => this.leave());
  }

  /**
   * Runs as the callback of createTeam, when the popup may be gone already. The event therefore
   * comes before the guarded close, so that it is sent in either case.
   */
  private leave(): void {
    Invoke.Event.emit(Event.ABYSS_NEW_TEAM);
    this.close();
  }

  @isComponentValid()
  private close(): void {
    this.node.destroy();
  }
}

@component('pveAbyssTeamSetItemPrefab')
export class pveAbyssTeamSetItemPrefab extends DizaView<AbyssFloorEntry> {
  private isLocked = false;

  protected show({ difficulty, select }: AbyssFloorEntry): void {
    const { _select, _lock, _labDifficulty } = this.$ui;
    // In cycle 3 the difficulties 1 to 3 are open and 4 is locked.
    this.isLocked = difficulty > pveAbyssHelper.getCurCycleId();
    _select.active = select;
    _lock.active = this.isLocked;
    _labDifficulty.$i18nLabel.init('7_abyss19', [difficulty]);
    _labDifficulty.$Label.color = this.isLocked ? LOCKED : OPEN;
  }

  _onBgTouchEnd(): void {
    if (!this.isLocked) Invoke.Event.emit(Event.ABYSS_CREATOR_LIST, this.index);
  }
}
