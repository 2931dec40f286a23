import { LoaderManager, type PrefabParent } from '@/core/loader/LoaderManager';
import { hasPrefab } from '@/engine';
import { tellMissing } from '@/ui/screens/openScreen';
import { ActivityPanel } from './ActivityPanel';

/** Opens a panel outside of the containers, by default over what the player sees. */
export function openActivityPanel(path: string, activityId: number, parent: PrefabParent = 'Canvas'): void {
  if (!hasPrefab(path)) {
    tellMissing();
    return;
  }
  LoaderManager.getInstance().loadPrefab(path, parent, (node) => {
    const panel = node.getComponent(ActivityPanel)!;
    panel.renew = () => openActivityPanel(path, activityId, parent);
    panel.setActivityId(activityId);
  });
}
