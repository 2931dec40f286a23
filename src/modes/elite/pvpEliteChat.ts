import { EventKeyEnum } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { eliteConfig } from '@/ui/widgets/eliteConfig';
import { LiveChat } from '../live/LiveChat';
import { pvpEliteHelper } from './pvpEliteHelper';
import { BETTING } from './pvpEliteInteractBet';

/** The chat of the live room flies across it. */
@component('pvpEliteChat')
export class pvpEliteChat extends LiveChat {
  protected readonly event = EventKeyEnum.pvpEliteInteract_update;
  protected readonly pushes = { chat: 'on_pve_elite_chat_change', status: 'on_pve_elite_status_change' };
  protected readonly mark = 'pvpelite_chatMaxTime';

  protected seconds(): number {
    return eliteConfig('pveElite_time')[0] ?? 1;
  }

  protected isBetting(): boolean {
    return pvpEliteHelper.getGussInfo()?.status === BETTING;
  }
}
