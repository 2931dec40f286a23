import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Component } from '@/engine';

/** For dialogs about a running battle: nobody wants to see them once it is over, or was left. */
export function closeWithBattle(dialog: Component): void {
  const close = (): void => dialog.node.destroy();
  for (const event of [EventKeyEnum.battle_end, EventKeyEnum.battleMain_destroy]) Invoke.Event.on(event, close, dialog);
}
