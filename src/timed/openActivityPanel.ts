import { Invoke } from '@/core/services';
import { hasPrefab } from '@/engine';
import { tellMissing } from '@/ui/screens/openScreen';
import { ActivityPanel } from './ActivityPanel';

/** Opens a panel outside of the containers, over what the player sees. */
export function openActivityPanel(path: string, activityId: number): void {
  if (!hasPrefab(path)) tellMissing();
  else Invoke.Loader.loadPrefab(path, 'Canvas', (node) => node.getComponent(ActivityPanel)!.setActivityId(activityId));
}
