import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Component } from '@/engine';

const closeOn = (dialog: Component, ...events: EventKeyEnum[]): void => {
  for (const event of events) Invoke.Event.on(event, () => dialog.node.destroy(), dialog);
};

/** For dialogs about a running battle: nobody wants to see them once it is over, or was left. */
export function closeWithBattle(dialog: Component): void {
  closeOn(dialog, EventKeyEnum.battle_end, EventKeyEnum.battleMain_destroy);
}

/** For those about who fights just now: the next team or wave brings others. */
export function closeWithFight(dialog: Component): void {
  closeWithBattle(dialog);
  closeOn(dialog, EventKeyEnum.newBattleReset);
}
