import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import './itemIconSpecialPrefab';

const PREFAB = 'public/prefabs/itemIconSpecialPrefab';
const ROOT = 'itemIconSpecialPrefab_root';

/**
 * Runs the animation of special items over their picture; it is loaded with the first of them. `current` says what the
 * cell shows by the time that is here.
 */
export function showSpecialOverlay(picture: Node, current: () => string | undefined | null): void {
  const isSpecial = Boolean(current());
  const root = picture.getChildByName(ROOT);
  if (root) root.active = isSpecial;
  if (!isSpecial) return;
  Invoke.Loader.loadPrefabSingle(PREFAB, picture, ROOT, ({ $itemIconSpecialPrefab }) => {
    const animation = current();
    if (animation) $itemIconSpecialPrefab.setData(animation);
  });
}
