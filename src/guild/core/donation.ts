import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { guildSetting } from './guildSettings';

declare module './guildSettings' {
  interface GuildSettings {
    donate_limit: readonly [number];
    donate_reward: readonly ItemAmount[];
    /** One price for each donation of a day. */
    donate_cost: readonly ItemAmount[];
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The donations of today. */
    guildGive: number;
  }
}

/** How far the player is with today's donations, and what the next one costs; the last price stays. */
export function donations(): { given: number; limit: number; cost: ItemAmount | undefined } {
  const given = Invoke.userData.getUserInfo().guildGive ?? 0;
  const costs = guildSetting('donate_cost');
  const [limit = 0] = guildSetting('donate_limit');
  return { given, limit, cost: costs[Math.min(given, costs.length - 1)] };
}

/** Nobody is reminded to pay. */
export function canDonateFree(): boolean {
  const { given, limit, cost } = donations();
  return given < limit && !cost?.num;
}
