import type { ActivityType } from '@/timed/activityTypes';
import { type PanelLook, PanelTable } from '@/timed/PanelTable';

/** The panels of one festival; see `qixiPrefab.ts` for an example. */
export abstract class FestivalTable extends PanelTable {
  protected abstract initActivityUICfg(): void;

  /** The panel's path counts from the folder of all activities. */
  protected show(type: ActivityType, panel: string, look?: PanelLook): void {
    this.add(type, `mainScene/prefabs/ActivityPrefab/${panel}`, look);
  }
}

/** The pictures of a tab, without and with the choice on it. */
export const tabPictures = (plain: string, chosen: string): PanelLook => ({
  imgTab0Path: `mainScene/img/activitiesTab/${plain}`,
  imgTab1Path: `mainScene/img/activitiesTab/${chosen}`,
});
