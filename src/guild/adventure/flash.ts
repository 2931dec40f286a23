import type { Node } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';

/** Shows a node at full strength and lets it fade; another flash takes the place of the first. */
export function flash(node: Node, seconds: number, faded = () => {}): void {
  stopTweens(node);
  node.active = true;
  node.opacity = 255;
  tween(node).to(seconds, { opacity: 0 }).call(faded).start();
}
