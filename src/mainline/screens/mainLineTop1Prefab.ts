/*
 * Shows a chapter's title and turns taps on its two arrows into an event. It doesn't change
 * chapter itself: whoever handles the event has to call setData for a new title to appear.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { chapterTitleOf } from '../newWorld/chapterTitleOf';
import type { TitlePlace } from '../newWorld/newWorldConfig';
import { newWorldHelper } from '../newWorld/newWorldHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    /**
     * The chapter sent is the one on show, and step tells the direction from it; the receiver
     * works out the goal.
     */
    [EventKeyEnum.MAINLINEUPDATEMAP]: [what: 'changeUI', chapter: number, step: 1 | -1];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $mainLineTop1Prefab: mainLineTop1Prefab;
  }
}

/** The name of a chapter, with the ways to those before and behind it. */
@component('mainLineTop1Prefab')
export class mainLineTop1Prefab extends Diza {
  _chapterId = 0;
  _config: readonly TitlePlace[] = [];

  start(): void {
    this.showTitle();
  }

  setData(chapterId: number): void {
    this._chapterId = chapterId;
    // Data that comes before the start is only kept, and start shows it.
    if (this.isStarted) this.showTitle();
  }

  private showTitle(): void {
    this._config = newWorldHelper.getNewWorldConfig();
    this.$ui._title.$i18nLabel.init(...chapterTitleOf(this._chapterId));
  }

  private turn(step: 1 | -1): void {
    Invoke.Event.emit(EventKeyEnum.MAINLINEUPDATEMAP, 'changeUI', this._chapterId, step);
  }

  _onBtnLastTouchEnd(): void {
    this.turn(-1);
  }

  _onBtnNextTouchEnd(): void {
    this.turn(1);
  }
}
