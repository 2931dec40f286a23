import { Invoke } from '@/core/services';
import { getActivityTime } from '@/core/Util';
import type { Node } from '@/engine';
import { countdown } from '@/ui/widgets/countdown';
import { guildAdventureHelper } from './guildAdventureHelper';

/** Shows how long the week's adventure still runs; `ended` hears when it is settled. */
export function showTimeLeft(label: Node, ended?: () => void): void {
  const words = (left: number) => {
    const { str, params } = getActivityTime(left);
    return { str: '9_guild_15', params: [Invoke.i18n._getLabel(str, params)] };
  };
  // At that very moment it still runs.
  countdown(label, guildAdventureHelper.getEndTime().valueOf() + 1, { words, ended });
}
