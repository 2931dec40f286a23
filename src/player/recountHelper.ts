import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { timers } from '@/engine';
import { onLoginEnd } from '@/net/loginSteps';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProxy } from './ReminderProxy';

/** Seconds after which the clock may have changed something: a day that has turned, a season that has ended. */
const LOOK = 60;

/*
 * Keeps all red dots right. What features tell of (`ReminderProxy.changeValue`) shows at once; but a counter may read
 * much of the player's data, and the time. After any news, and every minute, all are therefore counted again by turns.
 */
const recount = (): void => ReminderProxy.recountByTurns();

EventManager.Event.on(PlayerEvent.changed, recount);
EventManager.Event.on(EventKeyEnum.notify_updateTaskProgress, recount);

onLoginEnd(() => {
  // The login may follow a lost connection: nobody has told the open screens of what was pushed meanwhile.
  ReminderProxy.changeAllReminder();
  timers.schedule(null, recount, LOOK);
});
