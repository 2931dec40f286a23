import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { Component, component, type Node, routeOf, TouchType } from '@/engine';
import type { Diza } from '@/ui/screens/Diza';
import { standOver } from './standOver';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** A box was touched. */
    [EventKeyEnum.PVEMF_CLOSE_REWARD]: [box: { index: number; obj: Node }];
  }
}

type Fill = (bubble: Node, index: number) => void;

/** On the panel with the boxes. */
@component('RewardBubble')
class RewardBubble extends Component {
  private bubble?: Node;
  private shown = -1;
  private isBox = false;

  /** In front of all that the screen around the panel has, such as its title bar. */
  open(path: string, fill: Fill): void {
    const { node } = this;
    const front = routeOf(node).findLast(({ __prefabPath }) => __prefabPath) ?? node;
    Invoke.Loader.loadPrefab(path, front, (bubble) => {
      if (!this.isValid) {
        bubble.destroy();
        return;
      }
      this.bubble = bubble;
      this.hide();
      bubble.on(TouchType.End, this.hide, this);
    });
    Invoke.Event.on(EventKeyEnum.PVEMF_CLOSE_REWARD, ({ index, obj }) => this.tell(index, obj, fill), this);
    node.on(TouchType.End, this.touched, this);
  }

  private tell(index: number, box: Node, fill: Fill): void {
    const { bubble } = this;
    // Those of other screens use the same event.
    if (!routeOf(box).includes(this.node)) return;
    this.isBox = true;
    if (!bubble) return;
    // Above the box, which stays in sight.
    standOver(bubble, box, { x: 50, y: 36 + bubble.height / 2 });
    this.show(index !== this.shown || !bubble.active);
    this.shown = index;
    fill(bubble, index);
  }

  private touched(): void {
    if (!this.isBox) this.hide();
    this.isBox = false;
  }

  private hide(): void {
    this.show(false);
  }

  /** A tap beside the boxes can be heard while it hides something. */
  private show(on: boolean): void {
    if (this.bubble?.isValid) this.bubble.active = on;
    this.node.click_sound = on ? undefined : '';
  }

  /** Other panels of the screen have no use for it. */
  onDisable(): void {
    this.hide();
  }

  onDestroy(): void {
    Invoke.Event.removeAll(this);
    this.bubble?.destroy();
  }
}

/**
 * Lets the closed boxes of a screen say what they hold: one bubble for all, which a second tap or one anywhere else
 * hides. The boxes tell of their taps with `PVEMF_CLOSE_REWARD`.
 *
 *     rewardBubble(this, BUBBLE, (bubble, index) => bubble.$pveMFHurtRewardPrefab.setData(boxes[index], 'guild'));
 */
export function rewardBubble(screen: Diza, path: string, fill: Fill): void {
  screen.node.addComponent(RewardBubble).open(path, fill);
}
