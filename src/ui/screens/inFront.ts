import { isCovered } from '@/core/loader/occlusion';
import type { Component } from '@/engine';

/**
 * Hears what is chosen on a page or panel only while that is in front: what is chosen on another one, which lies over it or is
 * shown in its place, is meant for that.
 *
 *     Invoke.Event.on(EventKeyEnum.PVEST_CLICK_ITEM, inFront(this, this.choose), this);
 */
export const inFront =
  <T extends Component, A extends unknown[]>(screen: T, act: (this: T, ...values: A) => void) =>
  (...values: A): void => {
    if (screen.node.activeInHierarchy && !isCovered(screen.node)) act.apply(screen, values);
  };
