import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Component } from '@/engine';

/** Buffs often change by the dozen: calls back once for all changes within some seconds. */
export function onBuffsChanged(view: Component, seconds: number, refresh: () => void): void {
  let isDue = false;
  const change = (): void => {
    if (isDue) return;
    isDue = true;
    view.scheduleOnce(() => {
      isDue = false;
      refresh();
    }, seconds);
  };
  Invoke.Event.on(EventKeyEnum.battle_buff_change, change, view);
}
