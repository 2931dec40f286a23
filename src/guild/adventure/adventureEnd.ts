import { Invoke } from '@/core/services';
import { getActivityTime } from '@/core/Util';
import type { Node } from '@/engine';
import { countdown, OPENS_IN } from '@/ui/widgets/countdown';
import { guildAdventureHelper } from './guildAdventureHelper';

/** Shows how long the week's adventure still runs, or when the next one opens; `turned` hears of both moments. */
export function showTimeLeft(label: Node, turned?: () => void): void {
  const ended = () => {
    turned?.();
    showTimeLeft(label, turned);
  };
  if (guildAdventureHelper.isCalculateTime()) {
    countdown(label, guildAdventureHelper.getNextStart(), { keys: OPENS_IN, ended });
    return;
  }
  const words = (left: number) => {
    const { str, params } = getActivityTime(left);
    return { str: '9_guild_15', params: [Invoke.i18n._getLabel(str, params)] };
  };
  // At that very moment it still runs.
  countdown(label, guildAdventureHelper.getEndTime().valueOf() + 1, { words, ended });
}
