import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import type { ActivityTabEntry } from './ActivityTab';
import type { ActivityType } from './activityTypes';
import { limitTimeActivitiesItem } from './limitTimeActivitiesItem';

export type ChooseTab = (type: ActivityType, activityId: number, styleType?: number) => void;

/** A tab of a new server's activities: it looks the same all year, and tells nobody but its own container. */
@component('limitTimeOpenServerActivitiesItem')
export class limitTimeOpenServerActivitiesItem extends limitTimeActivitiesItem<ChooseTab> {
  protected showPicture({ $Sprite }: Node, path: string): void {
    Invoke.Loader.loadSpriteFrame(path, $Sprite);
  }

  protected choose({ type, activityId, styleType }: ActivityTabEntry): void {
    this.other?.(type, activityId, styleType);
  }
}
