import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    event_simulate_arena_bot: { bot_id: number; bot_name: string };
  }
}

/** What an opponent of the simulated arena is called, a text key. */
export const simulatedName = (npcId: number): string =>
  Invoke.Config.getRowAttr('event_simulate_arena_bot', 'bot_id', npcId, 'bot_name') ?? '';
