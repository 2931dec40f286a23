import { component } from '@/engine';
import { TaskForm, TaskPanel } from './TaskPanel';

/** What is left of the task panel when it is folded away; a tap unfolds it. */
@component('mainLineMiniPrefab')
export class mainLineMiniPrefab extends TaskPanel {
  protected readonly form = TaskForm.collapsed;
  protected readonly shown = [50, -114, 0] as const;
  protected readonly hidden = [0, -114, 0] as const;
  protected readonly call = 'moveMapInfoMiniAnimate';
  protected readonly otherCall = 'moveMapInfoAnimate';

  _onImg_mapInfoBgTouchEnd(): void {
    this.putAway();
  }
}
