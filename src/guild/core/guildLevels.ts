import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { showLevelBar } from '@/ui/widgets/levelBar';
import type { GuildLevel, GuildRecord } from './GuildRecord';

declare module '@/core/tables' {
  interface Tables {
    guildLevel: GuildLevel & { id: number };
  }
}

const BY_LEVEL = ['id', 'level_up_need', 'member_max', 'stats_bonus', 'daily_cost', 'daily_cost_storage'] as const;

/** What a guild with that much experience has, with its level as `id`; nothing without the table. */
export function guildLevelOf(exp: number): (GuildLevel & { id: number }) | null {
  const levels = Invoke.Config.get('guildLevel');
  if (!levels?.size()) return null;
  const needAt = (index: number): number => levels.getRow(index)!.getValFromColName('level_up_need');
  let index = 0;
  while (index < levels.size() - 1 && !(needAt(index) > exp)) index++;
  const level = levels.getRow(index)!.getObj(BY_LEVEL);
  // So that the bar of the last level has an end.
  if (!level.level_up_need) level.level_up_need = needAt(Math.max(0, index - 1));
  return level;
}

/** Shows how far the guild is to its next level; beyond the last there is none. */
export function showGuildExp(bar: Node, label: Node, { exp, level_up_need }: GuildRecord): void {
  showLevelBar(bar, label, exp, exp < level_up_need ? level_up_need : null);
}
