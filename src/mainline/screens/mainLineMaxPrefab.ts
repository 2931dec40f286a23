/*
 * Gives the shared task panel its unfolded form: where it rests, where it hides and which events
 * move it. It loads the task on start, folds away by the arrow and opens the growth road on a tap
 * elsewhere.
 */
import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent } from '@/engine';
import { openWanted } from '@/ui/screens/openScreen';
import { GROWTH_ROAD, TaskForm, TaskPanel } from './TaskPanel';

const TASK = 'mainScene/prefabs/zevroRoad/taskZevroRoad';

/** The present task of the growth road, beside the map. */
@component('mainLineMaxPrefab')
export class mainLineMaxPrefab extends TaskPanel {
  protected readonly form = TaskForm.expanded;
  protected readonly shown = [0, -60, 0] as const;
  protected readonly hidden = [-300, -60, 0] as const;
  /**
   * The two names are swapped in mainLineMiniPrefab, so they have to change in both.
   */
  protected readonly call = 'moveMapInfoAnimate';
  protected readonly otherCall = 'moveMapInfoMiniAnimate';

  start(): void {
    super.start();
    Invoke.Loader.loadPrefab(TASK, this.$ui._task);
  }

  protected hide(): void {
    super.hide();
    // This also stops taps from opening the road, since the handler asks for a visible arrow.
    this.$ui._img_arrow.active = false;
  }

  _onImg_arrowTouchEnd(_arrow: Node, touch: NodeTouchEvent): void {
    // The panel beneath would open the road.
    touch.stop();
    this.putAway();
  }

  _onImg_mapInfoBgTouchEnd(): void {
    if (this.$ui._img_arrow.active) openWanted(GROWTH_ROAD, 'TopFullScreen');
  }
}
