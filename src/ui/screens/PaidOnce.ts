import { EventManager } from '@/core/EventManager';
import { Component, component, engine } from '@/engine';
import { PlayerEvent } from '@/net/PlayerEvent';

/**
 * On every dialog: closes it if something was bought or chosen there and the answer got lost, as the player would take it
 * for not done and pay again. Dialogs that an answer leaves open are `<Dialog stays>`, and show by themselves what was done.
 */
@component('PaidOnce')
export class PaidOnce extends Component {
  stays = false;
  readonly opened = Date.now();
}

EventManager.Event.on(PlayerEvent.missed, (done) => {
  const dialogs = engine.scene.getComponentsInChildren(PaidOnce);
  for (const asked of done) {
    // The one that was in front; a question over it has closed with the player's answer.
    const dialog = dialogs.findLast(({ opened }) => opened <= asked);
    if (dialog && !dialog.stays) dialog.node.destroy();
  }
});
