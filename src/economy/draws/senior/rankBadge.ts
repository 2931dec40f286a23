import { Invoke } from '@/core/services';
import type { Component, Node } from '@/engine';
import { ActivityHelper } from '@/timed/ActivityHelper';

const BADGE = 'mainScene/prefabs/buildPrefab/buildRankPrefab';
const NAME = 'buildRankPrefab';

interface Badge extends Component {
  setData(data?: unknown): void;
}

/** Shows who has drawn most while there is a ranking; later calls show its present state. */
export function showRankBadge(page: Node, x: number, y: number): void {
  if (ActivityHelper.getHighBuildActivitys().length === 0) return;
  Invoke.Loader.loadPrefabSingle(BADGE, page, NAME, (node) => {
    node.setPosition(x, y);
    node.getComponent<Badge>(NAME)?.setData();
  });
}
