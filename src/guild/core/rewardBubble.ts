import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, type NodeTouchEvent, TouchType, view } from '@/engine';
import type { pveMFHurtRewardPrefab } from '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab';
import type { Diza } from '@/ui/Diza';
import { activeBoxes } from './activeBoxes';
import './guildBuildItemPrefab';

const BUBBLE = 'mainScene/prefabs/pveMobileFortressPrefab/pveMFHurtRewardPrefab';

/** Lets the closed boxes of a screen say what they hold: one bubble for all, which a second tap hides. */
export function rewardBubble(screen: Diza): void {
  let bubble: Node | undefined;
  let shown = -1;
  Invoke.Loader.loadPrefab(BUBBLE, screen.node, (node) => {
    bubble = node;
    node.active = false;
  });
  const tell = ({ index, obj }: { index: number; obj: Node }): void => {
    if (!bubble) return;
    const { x, y } = screen.node.toLocal(obj.worldPosition);
    const right = (view.width - bubble.width) / 2;
    bubble.setPosition(Math.min(x + 50, right), y + 80);
    bubble.active = index !== shown || !bubble.active;
    shown = index;
    const content = bubble.getComponent<pveMFHurtRewardPrefab>('pveMFHurtRewardPrefab')!;
    content.setData(activeBoxes()[index]!, 'guild');
  };
  Invoke.Event.on(Event.PVEMF_CLOSE_REWARD, tell, screen);
  // A tap anywhere else hides it too.
  screen.node.on(TouchType.End, ({ target }: NodeTouchEvent) => {
    if (bubble && !target?.$guildBuildItemPrefab) bubble.active = false;
  });
}
