import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Component, component, type Node, NodeEvent } from '@/engine';

/**
 * Shows something anew whenever the player has more or fewer of these items, as long as its node exists. Another call for
 * the node takes the place of the first.
 *
 *     followCount(label, [cost.id], () => this.showCost());
 */
export function followCount(node: Node, ids: readonly number[], show: () => void): void {
  (node.getComponent(CountFollower) ?? node.addComponent(CountFollower)).follow(ids, show);
}

@component('CountFollower')
class CountFollower extends Component {
  private ids: readonly string[] = [];
  private show: (() => void) | null = null;

  follow(ids: readonly number[], show: () => void): void {
    if (!this.show) this.listen();
    this.ids = ids.map(String);
    this.show = show;
  }

  /** Also on a node that is never shown. */
  private listen(): void {
    EventManager.Event.on(EventKeyEnum.change_bag_propertyList, this.hear, this);
    this.node.once(NodeEvent.Destroyed, () => EventManager.Event.removeAll(this));
  }

  private hear(changed: readonly string[]): void {
    if (changed.some((id) => this.ids.includes(id))) this.show?.();
  }
}
