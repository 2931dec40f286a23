import '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';

/** Shows an effect on a node with a skeleton, and hides the node when it is over; `done` runs then. */
export function playOnce(node: Node, path: string, animation = 'run', done?: () => void): void {
  const hide = (): void => {
    if (node.isValid) node.active = false;
    done?.();
  };
  node.active = true;
  const play = (): void => {
    const entry = node.$Skeleton.setAnimation(0, animation, false);
    if (entry) entry.onComplete = hide;
    else hide();
  };
  Invoke.Loader.loadSpineSkeleton(path, node.$Skeleton, play, hide);
}
