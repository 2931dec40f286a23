import '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';

/** Shows an effect on a node with a skeleton, and hides the node when it is over. */
export function playOnce(node: Node, path: string, animation = 'run'): void {
  const hide = (): void => {
    if (node.isValid) node.active = false;
  };
  node.active = true;
  const play = (): void => {
    const entry = node.$Skeleton.setAnimation(0, animation, false);
    if (entry) entry.onComplete = hide;
    else hide();
  };
  Invoke.Loader.loadSpineSkeleton(path, node.$Skeleton, play, hide);
}
