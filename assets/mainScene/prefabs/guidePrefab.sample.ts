import { Invoke } from '@/core/services';
import { NodeEvent } from '@/engine';
import { GuideManager } from '@/guidance/guide/GuideManager';
import type { guidePrefab } from '@/guidance/guide/guidePrefab';
import { stepsOf } from '@/guidance/guide/guideTables';
import { sample } from '../../../tools/preview/sample';

/** Points at the storage in the city. */
export default sample(
  (node) => {
    node.getComponent<guidePrefab>('guidePrefab')!.setData(GuideManager.create(1), stepsOf(1)[1]);
    // In the game it has a layer of its own, in front of all screens.
    node.parent?.once(NodeEvent.ChildAdded, () => {
      node.siblingIndex = -1;
    });
  },
  {
    prepare: () => Invoke.Loader.loadPrefab('mainScene/prefabs/basePrefab', 'TopNotWait'),
    settle: 1,
  },
);
