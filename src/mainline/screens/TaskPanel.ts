import { StorageName } from '@/core/Constants';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.NEW_WORLD_ACTION]: [call: string];
  }
}

export const GROWTH_ROAD = 'mainScene/prefabs/zevroRoad/zevroRoad';

type Place = readonly [x: number, y: number, z: number];

/** How the player likes the tasks on the map. */
export enum TaskForm {
  expanded = 1,
  collapsed,
}

/** One of the two forms of the task panel. When one is put away, the other comes. */
export abstract class TaskPanel extends Diza {
  protected abstract readonly form: TaskForm;
  protected abstract readonly shown: Place;
  protected abstract readonly hidden: Place;
  /** What the two call each other with. */
  protected abstract readonly call: string;
  protected abstract readonly otherCall: string;

  start(): void {
    Invoke.Event.on(EventKeyEnum.NEW_WORLD_ACTION, this.onCall, this);
    Invoke.Event.on(EventKeyEnum.NEW_WORLD_HIDE_ACTION, this.hide, this);
  }

  /** The collapsed arrangement, without a movement. */
  setPos(): void {
    Object.assign(this.$ui._img_mapInfoBg, this.lookAt(this.form === TaskForm.collapsed ? this.shown : this.hidden));
  }

  /** There are no tasks left. */
  protected hide(): void {
    this.$ui._img_mapInfoBg.active = false;
  }

  private onCall(call: string): void {
    if (call === this.call) this.moveTo(this.shown);
  }

  protected putAway(): void {
    const other = this.form === TaskForm.expanded ? TaskForm.collapsed : TaskForm.expanded;
    StorageEx.set(StorageName.MAINLINEACTION, other);
    this.moveTo(this.hidden, () => Invoke.Event.emit(EventKeyEnum.NEW_WORLD_ACTION, this.otherCall));
  }

  private moveTo(place: Place, then: () => void = () => {}): void {
    tween(this.$ui._img_mapInfoBg).to(0.2, this.lookAt(place)).call(then).start();
  }

  /** What is put away waits beside the window, where phones with a notch would still show it. */
  private lookAt(place: Place): { x: number; y: number; opacity: number } {
    const [x, y] = place;
    return { x, y, opacity: place === this.shown ? 255 : 0 };
  }
}
