import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, routeOf, TouchType } from '@/engine';
import type { Diza } from '@/ui/screens/Diza';
import { standOver } from './standOver';

/**
 * Lets the closed boxes of a screen say what they hold: one bubble for all, which a second tap or one anywhere else
 * hides. The boxes tell of their taps with `PVEMF_CLOSE_REWARD`.
 *
 *     rewardBubble(this, BUBBLE, (bubble, index) => bubble.$pveMFHurtRewardPrefab.setData(boxes[index], 'guild'));
 */
export function rewardBubble(screen: Diza, path: string, fill: (bubble: Node, index: number) => void): void {
  let bubble: Node | undefined;
  let shown = -1;
  let isBox = false;
  Invoke.Loader.loadPrefab(path, screen.node, (node) => {
    bubble = node;
    node.active = false;
  });
  const tell = ({ index, obj }: { index: number; obj: Node }): void => {
    // Those of other screens use the same event.
    if (!routeOf(obj).includes(screen.node)) return;
    isBox = true;
    if (!bubble) return;
    // Above the box, which stays in sight.
    standOver(bubble, obj, { x: 50, y: 36 + bubble.height / 2 });
    bubble.active = index !== shown || !bubble.active;
    shown = index;
    fill(bubble, index);
  };
  Invoke.Event.on(EventKeyEnum.PVEMF_CLOSE_REWARD, tell, screen);
  screen.node.on(TouchType.End, () => {
    if (bubble && !isBox) bubble.active = false;
    isBox = false;
  });
}
