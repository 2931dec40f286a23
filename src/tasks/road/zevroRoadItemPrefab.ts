/*
 * Draws one level in the bar of the growth road and reports taps on it. Its own data is the
 * level's row, while other carries the level reached and the progress text that the bar shares
 * among its items. isOpen compares the two and decides both the look and the tap: an open level
 * emits the event that zevroRoad answers by showing it, a locked one gives a hint.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { type RoadLevel, showLevelIcon } from './growthRoad';
import type { ZevroBottomBarData } from './zevroRoadBottomPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.ZEVROROADITEM_CLICK]: [level: { lev: number; obj: Node }];
  }
}

const STILL_LOCKED = '4_SPACE11';

/** A level in the bar; a tap shows its tasks once the player has come so far. */
@component('zevroRoadItemPrefab')
export class zevroRoadItemPrefab extends DizaView<RoadLevel, ZevroBottomBarData> {
  protected show({ id, lev, desc }: RoadLevel): void {
    const { curLev, progress } = this.other!;
    const { _labCount, _title, _titleLocked, _icon, _frame, _tick, _labPercent, _select, _bar } = this.$ui;
    const isClaimed = Invoke.taskData.isReceiveByTaskId(id);
    _labCount.$Label.string = `${lev}`;
    _title.active = this.isOpen;
    _title.$i18nLabel.init(desc);
    _titleLocked.active = !this.isOpen;
    showLevelIcon(_icon.$Sprite, _frame.$Sprite, lev, this.isOpen);
    _tick.active = isClaimed;
    _labPercent.active = this.isOpen && !isClaimed;
    // The shared text is about the current level's tasks, so a level whose own task is reached
    // shows 100% instead.
    _labPercent.$Label.string = Invoke.taskData.isReachByTaskId(id) ? '100%' : progress;
    _select.active = lev === curLev;
    // With curLev 3, levels 1 and 2 are full, level 3 is half full and level 4 is empty.
    _bar.$ProgressBar.progress = lev < curLev ? 1 : lev === curLev ? 0.5 : 0;
  }

  private get isOpen(): boolean {
    return this.data!.lev <= this.other!.curLev;
  }

  _onTouchEnd(): void {
    if (this.isOpen) Invoke.Event.emit(EventKeyEnum.ZEVROROADITEM_CLICK, { lev: this.data!.lev, obj: this.node });
    else TooltipText.i18nShow(STILL_LOCKED);
  }
}
