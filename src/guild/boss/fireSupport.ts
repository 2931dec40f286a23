import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { guildHelper } from '../core/guildHelper';
import { guildSetting } from '../core/guildSettings';
import { askCost } from './bossTries';

declare module '../core/guildSettings' {
  interface GuildSettings {
    atk_buff_cost: readonly [ItemAmount];
    /** How long one purchase lasts, in the unit that its text names. */
    atk_buff_last: readonly [number];
    /** What each purchase adds to the attack, in hundredths of a percent. */
    atk_buff_effect: readonly [{ atk_per: number }];
    atk_buff_stack_limit: readonly [number];
  }
}

const percentOf = (count: number): number => Math.trunc((guildSetting('atk_buff_effect')[0].atk_per * count) / 100);

/** The support that helps all members now: until when, and by how many percent. */
export function runningSupport(): { end: number; percent: number } | null {
  const { endTimestamp = 0, count = 0 } = Invoke.guildData.getData()?.fireSupportMap ?? {};
  return endTimestamp > Invoke.userData.getServerTime() ? { end: endTimestamp, percent: percentOf(count) } : null;
}

/** Further support raises the bonus, or only makes the highest one last longer. */
export function buySupport(): void {
  const [cost] = guildSetting('atk_buff_cost');
  const [most] = guildSetting('atk_buff_stack_limit');
  const isHighest = runningSupport() !== null && Invoke.guildData.getData()!.fireSupportMap!.count >= most;
  const buy = () => guildHelper.fireSupport({ count: 1 }, () => TooltipText.i18nShow('4_WARORDER33'));
  const options = { size: { width: 700, height: 330 } };
  if (isHighest) askCost('7_guild220', cost, [percentOf(1) * most], options, buy);
  else askCost('7_guild54', cost, [percentOf(1), guildSetting('atk_buff_last')[0]], options, buy);
}
