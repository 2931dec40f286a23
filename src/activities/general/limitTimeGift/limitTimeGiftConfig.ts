import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { showHead } from '@/timed/PanelTable';
import type { limitTimeGiftConfig1 } from './limitTimeGiftConfig1';
import { type GiftPack, limitTimeGiftHelper } from './limitTimeGiftHelper';

const LISTS = 'mainScene/prefabs/ActivityPrefab/limitTimeGiftConfig/limitTimeGiftConfig';

/** Packs that the activity picks from a table; the last one says how their list looks. */
@component('limitTimeGiftConfig')
export class limitTimeGiftConfig extends ActivityPanel<ActivityType.limitTimeGift1> {
  protected opened(activity: ActivityInfo<ActivityType.limitTimeGift1>): void {
    const packs = limitTimeGiftHelper.getPacks(this.activityId);
    const look = { 1: 1, 2: 2, 3: 2 }[packs.at(-1)?.type ?? 0];
    if (look) this.loadList(this.getLook(activity, look), packs);
    limitTimeGiftHelper.markSeen(this.activityId);
    this.markOpened(activity);
  }

  /** The list draws itself. */
  protected show(): void {}

  /** The prefab of the list. */
  protected getLook(_activity: ActivityInfo<ActivityType.limitTimeGift1>, look: number): string {
    return `${LISTS}${look}`;
  }

  private loadList(path: string, packs: readonly GiftPack[]): void {
    const name = path.slice(path.lastIndexOf('/') + 1);
    Invoke.Loader.loadPrefab(path, this.node, (list) => {
      showHead(list, this.activityId);
      list.getComponent<limitTimeGiftConfig1>(name)!.setActivityId(this.activityId, packs);
    });
  }
}
