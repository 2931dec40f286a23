/*
 * Plugs the duel into the shared live chat: it names the event and pushes to follow, and tells
 * from the match record in pvpDuelHelper whether bets are being taken.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { LiveChat } from '../live/LiveChat';
import { duelConfig } from './DuelTimes';
import { BETTING, pvpDuelHelper } from './pvpDuelHelper';

/** What spectators of the duel say flies across the match. */
@component('pvpDuelChat')
export class pvpDuelChat extends LiveChat {
  protected readonly event = EventKeyEnum.pvpDuelInteract_update;
  protected readonly pushes = { chat: 'on_arena_level_chat_change', status: 'on_arena_level_status_change' };
  protected readonly mark = 'pvpDuel_chatMaxTime';

  protected seconds(): number {
    // The first entry counts; without one it is 2.
    return duelConfig('sub_space')[0] ?? 2;
  }

  protected isBetting(): boolean {
    return pvpDuelHelper.getGussInfo()?.status === BETTING;
  }
}
