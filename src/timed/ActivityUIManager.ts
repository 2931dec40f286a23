import type { ActivityType } from './activityTypes';
import { type PanelLook, PanelTable } from './PanelTable';

/** The panels of all activities outside the festivals. Features add theirs with `activityPanel`. */
export class ActivityUIManager extends PanelTable {
  protected readonly label = '--------';
}

/**
 * Has the containers show a panel for a kind of activity, or for one of its styles. It belongs into the panel's
 * `…Helper.ts`, which is loaded at the start; the panel itself comes with its prefab.
 *
 *     activityPanel(ActivityType.sevenActivity, 'mainScene/prefabs/ActivityPrefab/sevenActivity/sevenActivity');
 */
export function activityPanel(type: ActivityType, panelPrefab: string, look?: PanelLook): void {
  ActivityUIManager.getInstance().add(type, panelPrefab, look);
}
