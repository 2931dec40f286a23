import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { Component } from '@/engine';

/**
 * Calls back when the player gains or spends the item that a widget shows at that time; to be called once, in `start`.
 *
 *     followCount(this, () => this.data?.id, () => this.updateUI());
 */
export function followCount(widget: Component, id: () => number | undefined, redraw: () => void): void {
  const hear = (changed: readonly string[]): void => {
    if (changed.includes(String(id()))) redraw();
  };
  EventManager.Event.on(EventKeyEnum.change_bag_propertyList, hear, widget);
}
